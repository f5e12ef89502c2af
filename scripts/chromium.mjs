import { execSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = (name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim();

/**
 * The path of a Chromium: from CHROMIUM_PATH, else an installed one; if there is none, it is
 * installed.
 */
export async function findChromium() {
  const known = process.env.CHROMIUM_PATH || names.map(onPath).find(Boolean);
  if (known) return known;

  const { chromium } = await import('@playwright/test');
  const own = chromium.executablePath();
  if (existsSync(own)) return own;

  console.log('Installing Chromium …');
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    execSync('apt-get update && apt-get install -y chromium', { stdio: 'ignore' });
    return onPath('chromium');
  }
  execSync('npx playwright install chromium', { stdio: 'inherit' });
  return own;
}
