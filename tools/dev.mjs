// @ts-check
// The app with reload on every change, and beside it the demo house, which starts again when its own code changes.
import { spawn } from 'node:child_process';
import { claimPort, environment, installPackages, root } from './setup.js';

const port = await claimPort(process.env.PORT ?? 8080);
await installPackages();

/** @param {string[]} command @param {Record<string, string>} env */
function start([program, ...args], env) {
  const child = spawn(program, args, { cwd: root, env: environment(env), stdio: 'inherit' });
  child.on('exit', () => process.exit());
  process.on('exit', () => child.kill());
}

process.on('SIGTERM', () => process.exit());
process.on('SIGINT', () => process.exit());
start(['tsx', 'watch', '--clear-screen=false', 'cloud/main.ts', '--controls'], { PORT: String(port) });
start(['expo', 'start'], { EXPO_PUBLIC_HOST: process.env.EXPO_PUBLIC_HOST ?? `http://localhost:${port}` });
