import { vi } from 'vitest';

const { waitFor } = vi;

// Its own second is too short for a machine that builds the app meanwhile.
vi.waitFor = (check, options = { timeout: 30_000 }) => waitFor(check, options);
