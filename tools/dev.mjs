// Runs the app, which reloads with every change, and the demo house on the next port, which restarts when its code
// changes.
import { spawn } from 'node:child_process';
import { claimPort, environment, installPackages, root } from './setup.js';

const port = await claimPort(process.env.PORT ?? 8080);
const cloudPort = await claimPort(port + 1);
await installPackages();

process.on('SIGTERM', () => process.exit());
process.on('SIGINT', () => process.exit());

/** @param {string[]} command @param {Record<string, string>} env */
function start([program, ...args], env) {
  const child = spawn(program, args, { cwd: root, env: environment(env), stdio: 'inherit' });
  child.on('exit', () => process.exit());
  process.on('exit', () => child.kill());
}

start(['tsx', 'watch', '--clear-screen=false', 'cloud/main.ts', '--controls'], {
  PORT: String(cloudPort),
  PAGE: `http://localhost:${port}`,
});
start(['expo', 'start', '--port', String(port)], {
  EXPO_PUBLIC_HOST: process.env.EXPO_PUBLIC_HOST ?? `http://localhost:${cloudPort}`,
});
