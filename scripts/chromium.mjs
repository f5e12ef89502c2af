import { execSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

/** Debian's Chromium without a window, which runs the journeys in two thirds of the time. */
const shell = 'chromium-headless-shell';
const whole = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = (name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim();

/**
 * The path of a Chromium: from CHROMIUM_PATH, else an installed one; if there is none, it is
 * installed. `isWhole`: it must be the browser that people use.
 */
export async function findChromium({ isWhole = false } = {}) {
  const installed = () => (isWhole ? whole : [shell, ...whole]).map(onPath).find(Boolean);
  const known = process.env.CHROMIUM_PATH || installed();
  if (known) return known;

  const { chromium } = await import('@playwright/test');
  const own = chromium.executablePath();
  if (existsSync(own)) return own;

  console.log('Installing Chromium …');
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    // Not every system with apt-get has the shell.
    const packages = isWhole ? ['chromium'] : [shell, 'chromium'];
    const install = packages.map((name) => `apt-get install -y ${name}`).join(' || ');
    execSync(`apt-get update && (${install})`, { stdio: 'ignore' });
    return installed();
  }
  execSync('npx playwright install chromium', { stdio: 'inherit' });
  return own;
}
