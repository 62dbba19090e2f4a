import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './src/native/played';
import './src/native/sharedCode';
import { AppRoot } from './src/app/AppRoot';

registerRootComponent(AppRoot);
// The Android and iOS projects start the app by this name.
AppRegistry.registerComponent('TevoSmartHome', () => AppRoot);
