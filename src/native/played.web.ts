// What can be played on this phone is there from the start, whichever screen uses it first.
import './nearby/doorLock';
import './notices/notices';
import './nearby/phoneLocation';
import './nearby/wifi';
import './playedMicrophone.web';

export {};
