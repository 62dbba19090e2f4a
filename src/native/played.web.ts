// Imported at the start, so that `phone` has all its functions before any screen needs them.
import './nearby/doorLock';
import './notices/notices';
import './nearby/phoneLocation';
import './nearby/wifi';
import './playedMicrophone.web';

export {};
