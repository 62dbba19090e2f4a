/*
 * Asks the browser's sign-in sheet for platform 3, which is Apple there.
 */
import { UMShareModule } from './umShareModule.web';

export const signWithApple = () => UMShareModule.auth(3);
