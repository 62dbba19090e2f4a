/*
 * Merges the handlers of every area into one table from request path to handler. The table is
 * built once, when the module loads. Where two groups hold the same path, the one spread later
 * wins without an error, so paths must be unique across groups.
 */
import type { CloudApi } from '../../src/contract';
import type { AnyHandler, HandlersOf } from './handler';
import { account } from './account';
import { afterServiceHandlers } from './afterService/afterService';
import { debugGrantHandlers } from './afterService/debugGrants';
import { visitHandlers } from './afterService/visits';
import { connectWifi } from './connectWifi';
import { device } from './device';
import { gateway } from './gateway';
import { house } from './house';
import { message } from './message';
import { protocoler } from './protocoler';
import { report } from './report';
import { smart } from './smart';
import { switchPanel } from './switchPanel';
import { placesHandlers } from './places';
import { smartSpeakerHandlers } from './voice/smartSpeaker';
import { speechHandlers } from './voice/speech';
import { televisionHandlers } from './voice/television';

/** Fails to compile if a request of the contract has no handler. */
const answered: HandlersOf<CloudApi> = {
  ...account,
  ...afterServiceHandlers,
  ...debugGrantHandlers,
  ...visitHandlers,
  ...connectWifi,
  ...device,
  ...gateway,
  ...house,
  ...message,
  ...protocoler,
  ...report,
  ...smart,
  ...switchPanel,
  ...placesHandlers,
  ...smartSpeakerHandlers,
  ...speechHandlers,
  ...televisionHandlers,
};

/**
 * The wider type allows a lookup by any text, and its `undefined` makes callers deal with a path
 * that has no handler.
 */
export const allHandlers: Record<string, AnyHandler | undefined> = answered;
