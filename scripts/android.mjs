import { execSync } from 'node:child_process';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { root } from './install.mjs';

/**
 * Makes the Android project in android/ from the built app and the settings. It is made anew each
 * time and never edited by hand.
 */

const { resolveConfig } = await import('vite');
const { default: sharp } = await import('sharp');

const project = `${root}android`;
const main = `${project}/app/src/main`;
const manifest = `${main}/AndroidManifest.xml`;
const { env, define } = await resolveConfig({ root }, 'build', 'production');

const permissions = ['ACCESS_NETWORK_STATE', 'CAMERA', 'POST_NOTIFICATIONS', 'VIBRATE'];

rmSync(project, { recursive: true, force: true });
execSync('npx cap add android', { cwd: root, stdio: ['ignore', 'ignore', 'inherit'] });
writeManifest();
keepUpright();
keepOutOfBackups();
writeVersion();
writeActivity();
await drawLauncher();
console.log('The Android project is ready in android/.');
if (!env.VITE_SITE_ORIGIN) {
  console.log("It has the sandbox's settings, so on a phone it finds no shop: see the README.");
}

/** Replaces one place of a generated file; a template that has changed must not go unnoticed. */
function edit(path, place, text) {
  const before = readFileSync(path, 'utf8');
  if (!before.includes(place)) throw new Error(`${path} has no ${place.trim()}`);
  writeFileSync(
    path,
    before.replace(place, () => text),
  );
}

function writeManifest() {
  const activityEnd = '        </activity>';
  edit(
    manifest,
    activityEnd,
    `${linkFilter([...siteHosts(), env.VITE_ATTRIBUTION_LINK_HOST])}\n${activityEnd}`,
  );
  const lines = permissions.map(
    (name) => `    <uses-permission android:name="android.permission.${name}" />`,
  );
  // The store would otherwise hide the app from devices without a camera.
  lines.push(
    '    <uses-feature android:name="android.hardware.camera" android:required="false" />',
  );
  edit(manifest, '</manifest>', `${lines.join('\n')}\n</manifest>`);
}

function keepUpright() {
  const name = 'android:name=".MainActivity"';
  edit(manifest, name, `${name}\n            android:screenOrientation="portrait"`);
}

/**
 * The session lies in the web view's own database, which can't be told apart in a backup. A move to
 * another phone is no backup to Android and has rules of its own.
 */
function keepOutOfBackups() {
  const rules = 'android:dataExtractionRules="@xml/data_extraction_rules"';
  edit(manifest, 'android:allowBackup="true"', `android:allowBackup="false"\n        ${rules}`);
  const domains = ['root', 'file', 'database', 'sharedpref', 'external'];
  const excluded = domains.map((domain) => `        <exclude domain="${domain}" path="." />`);
  writeFileSync(
    `${main}/res/xml/data_extraction_rules.xml`,
    `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <device-transfer>
${excluded.join('\n')}
    </device-transfer>
</data-extraction-rules>
`,
  );
}

/** The site in its two written forms; the sandbox has no host that a phone could reach. */
function siteHosts() {
  const site = env.VITE_SITE_ORIGIN ? new URL(env.VITE_SITE_ORIGIN).host : 'vemrastyle.example';
  const bare = site.replace(/^www\./, '');
  return [bare, `www.${bare}`];
}

function linkFilter(hosts) {
  const data = hosts.map((host) => `                <data android:host="${host}" />`);
  return `            <intent-filter android:autoVerify="true">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="https" />
${data.join('\n')}
            </intent-filter>`;
}

function writeVersion() {
  const gradle = `${project}/app/build.gradle`;
  edit(gradle, 'versionCode 1', `versionCode ${JSON.parse(define.__APP_BUILD__)}`);
  edit(gradle, 'versionName "1.0"', `versionName ${define.__APP_VERSION__}`);
}

/** The pages are laid out for their own text size, whatever the system's font setting. */
function writeActivity() {
  const { appId } = JSON.parse(readFileSync(`${root}capacitor.config.json`, 'utf8'));
  const folder = `${main}/java/${appId.replaceAll('.', '/')}`;
  edit(`${folder}/MainActivity.java`, 'import com', 'import android.os.Bundle;\nimport com');
  edit(
    `${folder}/MainActivity.java`,
    'public class MainActivity extends BridgeActivity {}',
    `public class MainActivity extends BridgeActivity {
    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(WebPagePlugin.class);
        super.onCreate(savedInstanceState);
    }

    @Override
    public void onStart() {
        super.onStart();
        getBridge().getWebView().getSettings().setTextZoom(100);
    }
}`,
  );
  const plugin = readFileSync(`${root}src/platform/WebPagePlugin.java`, 'utf8');
  writeFileSync(
    `${folder}/WebPagePlugin.java`,
    plugin.replace(/^package .*;/, `package ${appId};`),
  );
}

async function drawLauncher() {
  const art = `${root}src/images/launcher`;
  edit(`${main}/res/values/ic_launcher_background.xml`, '#FFFFFF', '#BC3D19');
  for (const folder of readdirSync(`${main}/res`)) {
    for (const file of readdirSync(`${main}/res/${folder}`)) {
      const source = { 'ic_launcher_foreground.png': 'icon_foreground', 'splash.png': 'splash' };
      const name = source[file] ?? (/^ic_launcher(_round)?\.png$/.test(file) ? 'icon' : undefined);
      if (name) await redraw(`${art}/${name}.svg`, `${main}/res/${folder}/${file}`);
    }
  }
}

/** Draws a picture in the size of the template's. */
async function redraw(source, target) {
  const { width, height } = await sharp(target).metadata();
  const picture = await sharp(source, { density: 300 })
    .resize(width, height, { fit: 'contain', background: '#ffffff00' })
    .png()
    .toBuffer();
  writeFileSync(target, picture);
}
