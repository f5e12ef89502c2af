import { execSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

// Installs the packages when they are missing or older than the lock file. The scripts import this
// first, and packages only after it.

export const root = fileURLToPath(new URL('..', import.meta.url));

const installed = `${root}node_modules/.package-lock.json`;
const wanted = `${root}package-lock.json`;

if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(wanted).mtimeMs) {
  console.log('Installing packages …');
  execSync('npm ci --no-audit --no-fund', { cwd: root, stdio: 'inherit' });
}
