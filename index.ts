import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './src/native/played';
import './src/native/sharedCode';
import { AppRoot } from './src/app/AppRoot';

registerRootComponent(AppRoot);
// The name under which the phones' own side starts it.
AppRegistry.registerComponent('TevoSmartHome', () => AppRoot);
