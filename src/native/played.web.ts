// What can be played on this phone is there from the start, whichever screen uses it first.
import './doorLock';
import './notices';
import './phoneLocation';
import './wifi';

export {};
