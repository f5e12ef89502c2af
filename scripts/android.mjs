import { execSync } from 'node:child_process';
import {
  appendFileSync,
  copyFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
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
const art = `${root}src/images/launcher`;
const firebaseSettings = `${root}google-services.json`;
const { env, define } = await resolveConfig({ root }, 'build', 'production');

const permissions = ['ACCESS_NETWORK_STATE', 'CAMERA', 'POST_NOTIFICATIONS', 'VIBRATE'];

rmSync(project, { recursive: true, force: true });
addProject();
writeManifest();
keepUpright();
keepOutOfBackups();
writeVersion();
writeJava();
whitenWindow();
await drawLauncher();
if (existsSync(firebaseSettings)) setUpFirebase();
else leaveOutFirebase();
console.log('The Android project is ready in android/.');
if (!env.VITE_SITE_ORIGIN) {
  console.log("It has the sandbox's settings, so on a phone it finds no shop: see the README.");
}

/**
 * Capacitor's tool has the version of the Android part that is installed. It wants a newer Node than
 * the rest of the project, so it brings one along.
 */
function addProject() {
  const android = readFileSync(`${root}node_modules/@capacitor/android/package.json`, 'utf8');
  const tool = `@capacitor/cli@${JSON.parse(android).version}`;
  execSync(`npx --yes --loglevel error -p node@22 -p ${tool} -c "cap add android"`, {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

/** Replaces a text in a generated file, and stops if the template no longer has that text. */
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
  // Older phones verify no link at all if one host is empty.
  const hosts = [...siteHosts(), env.VITE_ATTRIBUTION_LINK_HOST].filter(Boolean);
  edit(manifest, activityEnd, `${linkFilter(hosts)}\n${activityEnd}`);
  const lines = permissions.map(
    (name) => `    <uses-permission android:name="android.permission.${name}" />`,
  );
  // The store would otherwise hide the app from devices without a camera.
  lines.push(
    '    <uses-feature android:name="android.hardware.camera" android:required="false" />',
  );
  edit(manifest, '</manifest>', `${lines.join('\n')}\n</manifest>`);
}

/** Tablets with Android 16 would turn the app all the same, if it didn't have this property. */
function keepUpright() {
  const name = 'android:name=".MainActivity"';
  edit(manifest, name, `${name}\n            android:screenOrientation="portrait"`);
  const property = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
  const end = '        </activity>';
  edit(
    manifest,
    end,
    `            <property android:name="${property}" android:value="true" />\n${end}`,
  );
}

/**
 * The shopper's session lies in the web view's database, which a backup can't leave out by itself.
 * So nothing is backed up. Android has separate rules for a move to another phone: these exclude
 * everything, too.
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

/** The site's host, with and without "www.". The sandbox has no host that a phone could reach. */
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

function writeJava() {
  const { appId } = JSON.parse(readFileSync(`${root}capacitor.config.json`, 'utf8'));
  for (const file of ['MainActivity.java', 'WebPagePlugin.java']) {
    const code = readFileSync(`${root}src/platform/${file}`, 'utf8');
    writeFileSync(
      `${main}/java/${appId.replaceAll('.', '/')}/${file}`,
      code.replace(/^package .*;/, `package ${appId};`),
    );
  }
}

/**
 * A dark phone would darken the system's splash, and the window that shows behind the system's bars
 * and the keyboard.
 */
function whitenWindow() {
  const whiten = (name, item) => {
    const white = `<item name="${name}">@android:color/white</item>`;
    edit(`${main}/res/values/styles.xml`, item, `${item}\n        ${white}`);
  };
  whiten('windowSplashScreenBackground', '<item name="android:background">@drawable/splash</item>');
  whiten('android:windowBackground', '<item name="windowNoTitle">true</item>');
}

/**
 * Crash reports need an id that a Gradle plugin gives to each build. Firebase's plugin for
 * performance is left out: it would report the whole address of every request, gift cards' numbers
 * and PINs included.
 */
function setUpFirebase() {
  copyFileSync(firebaseSettings, `${project}/app/google-services.json`);
  const heading = '    dependencies {\n';
  const crashlytics = 'com.google.firebase:firebase-crashlytics-gradle:3.0.3';
  edit(`${project}/build.gradle`, heading, `${heading}        classpath '${crashlytics}'\n`);
  appendFileSync(
    `${project}/app/build.gradle`,
    "\napply plugin: 'com.google.firebase.crashlytics'\n",
  );
  drawMessageIcon();
}

/** Without its settings file Firebase crashes the app at the first call. */
function leaveOutFirebase() {
  for (const file of ['capacitor.settings.gradle', 'app/capacitor.build.gradle']) {
    const lines = readFileSync(`${project}/${file}`, 'utf8').split('\n');
    const others = lines.filter((line) => !line.includes(':capacitor-firebase-'));
    writeFileSync(`${project}/${file}`, others.join('\n'));
  }
  const list = `${main}/assets/capacitor.plugins.json`;
  const plugins = JSON.parse(readFileSync(list, 'utf8'));
  const others = plugins.filter(({ pkg }) => !pkg.startsWith('@capacitor-firebase/'));
  writeFileSync(list, JSON.stringify(others, null, 2));
  console.log('There is no google-services.json, so the app has no Firebase: see the README.');
}

/** The status bar shows only the outline of a message's icon. */
function drawMessageIcon() {
  const [, outline] = / d="([^"]+)"/.exec(readFileSync(`${art}/icon_foreground.svg`, 'utf8'));
  writeFileSync(
    `${main}/res/drawable/ic_message.xml`,
    `<?xml version="1.0" encoding="utf-8"?>
<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="24dp" android:height="24dp"
    android:viewportWidth="120" android:viewportHeight="120">
    <group android:translateX="12" android:translateY="10">
        <path android:fillColor="#FFFFFF" android:pathData="${outline}" />
    </group>
</vector>
`,
  );
  const name = 'com.google.firebase.messaging.default_notification';
  const end = '    </application>';
  edit(
    manifest,
    end,
    `        <meta-data android:name="${name}_icon" android:resource="@drawable/ic_message" />
        <meta-data android:name="${name}_color" android:resource="@color/ic_launcher_background" />
${end}`,
  );
}

async function drawLauncher() {
  edit(`${main}/res/values/ic_launcher_background.xml`, '#FFFFFF', '#BC3D19');
  for (const folder of readdirSync(`${main}/res`)) {
    for (const file of readdirSync(`${main}/res/${folder}`)) {
      const source = { 'ic_launcher_foreground.png': 'icon_foreground', 'splash.png': 'splash' };
      const name = source[file] ?? (/^ic_launcher(_round)?\.png$/.test(file) ? 'icon' : undefined);
      if (name) await redraw(`${art}/${name}.svg`, `${main}/res/${folder}/${file}`);
    }
  }
}

/** Replaces a picture of the template by one of the same size. */
async function redraw(source, target) {
  const { width, height } = await sharp(target).metadata();
  const picture = await sharp(source, { density: 300 })
    .resize(width, height, { fit: 'contain', background: '#ffffff00' })
    .png()
    .toBuffer();
  writeFileSync(target, picture);
}
