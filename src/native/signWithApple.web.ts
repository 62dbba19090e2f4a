import { UMShareModule } from './umShareModule';

export const signWithApple = () => UMShareModule.auth(3);
