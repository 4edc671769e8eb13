/**
 * Generates the native projects and checks what they ask of people, since libraries add permissions without a word,
 * and what a build or the first start would fail at.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { IOSConfig } from 'expo/config-plugins';
import app from '../app.json';
import { dependencies } from '../package.json';

const androidPermissions = [
  // Punching by position, Wi-Fi and beacon
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_WIFI_STATE',
  'BLUETOOTH',
  'BLUETOOTH_ADMIN',
  'BLUETOOTH_SCAN',
  // Photos, codes and attachments
  'CAMERA',
  'READ_EXTERNAL_STORAGE',
  'RECORD_AUDIO',
  'WRITE_EXTERNAL_STORAGE',
  // Shifts in the calendar
  'READ_CALENDAR',
  'WRITE_CALENDAR',
  // Notices
  'POST_NOTIFICATIONS',
  'RECEIVE_BOOT_COMPLETED',
  'VIBRATE',
  // Signing in without a password
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  // Feedback after a screenshot
  'DETECT_SCREEN_CAPTURE',
  'ACCESS_NETWORK_STATE',
  'INTERNET',
];

const root = join(__dirname, '..');
const expo = require.resolve('expo/bin/cli');
const read = (...path: string[]) => readFileSync(join(...path), 'utf8');

/** What Gradle merges: the app's manifest and those of its libraries. */
function androidManifests(project: string): string[] {
  const libraries = [
    ...Object.keys(dependencies).map((name) => join(root, 'node_modules', name, 'android')),
    ...readdirSync(join(root, 'modules')).map((name) => join(root, 'modules', name, 'android')),
  ];
  return [join(project, 'android/app'), ...libraries]
    .map((folder) => join(folder, 'src/main/AndroidManifest.xml'))
    .filter(existsSync)
    .map((file) => read(file));
}

/** Less what the app removes. */
function mergedPermissions(manifests: readonly string[]): string[] {
  const tags = manifests.flatMap((manifest) => manifest.match(/<uses-permission[^>]*>/g) ?? []);
  const nameOf = (tag: string) => /android:name="(?:android\.permission\.)?([^"]+)"/.exec(tag)![1]!;
  const removed = tags.filter((tag) => tag.includes('tools:node="remove"')).map(nameOf);
  return [...new Set(tags.map(nameOf))].filter((name) => !removed.includes(name));
}

/** What Gradle will have the app create when it starts. */
function linkedPackages(project: string): string[] {
  const command = [require.resolve('expo/bin/autolinking'), 'resolve', '--platform', 'android', '--json'];
  const { modules } = JSON.parse(execFileSync(process.execPath, command, { cwd: project, encoding: 'utf8' }));
  return modules.flatMap(({ projects = [] }: { projects?: { packages: string[] }[] }) =>
    projects.flatMap(({ packages }) => packages),
  );
}

/** An install without its scripts leaves the libraries as their makers wrote them. */
function checkPatches(): void {
  const patches = readdirSync(join(root, 'patches')).map((name) => `patches/${name}`);
  execFileSync('git', ['apply', '--reverse', '--check', ...patches], { cwd: root });
}

function checkAndroid(project: string): void {
  const manifests = androidManifests(project);
  assert.deepEqual(mergedPermissions(manifests).sort(), androidPermissions.sort());
  // Of providers with the same name Android keeps one, and the other library can hand over no files.
  const providers = manifests.flatMap((manifest) => manifest.match(/android:authorities="[^"]+"/g) ?? []);
  assert.deepEqual(providers, [...new Set(providers)]);
  const textNames = (suffix = ''): string[] =>
    read(project, `android/app/src/main/res/values${suffix}/strings.xml`).match(
      /name="\w+"(?! translatable="false")/g,
    ) ?? [];
  // The release build stops at a translated text that has no default, and may at one that a language lacks.
  for (const language of Object.keys(app.expo.locales)) {
    const names = textNames(`-b+${language.replaceAll('-', '+')}`);
    assert.ok(names.includes('name="expo_notifications_fallback_channel_name"'), language);
    assert.deepEqual(names, textNames());
  }
  // It lets no request be sent twice, if it is there before the first one.
  assert.ok(linkedPackages(project).includes('app.zarn.http.HttpPackage'));
  const code = join(project, 'android/app/src/main/java', ...app.expo.android.package.split('.'));
  const application = read(code, 'MainApplication.kt');
  assert.match(application, /ApplicationLifecycleDispatcher\.onApplicationCreate\(this\)/);
  const activity = read(code, 'MainActivity.kt');
  assert.match(activity, /^import android\.os\.Build$/m);
  const [, start] = /fun onCreate\(.*\n([^}]+)/.exec(activity)!;
  assert.deepEqual(start!.match(/^ +\w.*/gm), [
    '    SplashScreenManager.registerOnActivity(this)',
    // A notice that started the app earlier would keep back the one that has just been tapped.
    '    if (savedInstanceState != null) intent.removeExtra("google.message_id")',
    '    super.onCreate(null)',
    // The start picture could stay over the app for good.
    '    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()',
  ]);
  // Android 15 would cut off last words, and some makers' dark modes turn the colours around.
  const styles = read(project, 'android/app/src/main/res/values/styles.xml');
  const [theme] = /<style name="AppTheme"[\s\S]*?<\/style>/.exec(styles)!;
  for (const name of ['useBoundsForWidth', 'forceDarkAllowed']) {
    assert.equal(theme.split(`<item name="android:${name}">false</item>`).length, 2, name);
  }
  // The face detector needs it.
  assert.match(read(project, 'android/gradle.properties'), /^android\.minSdkVersion=26$/m);
}

function checkIos(project: string): void {
  const target = join(project, 'ios', IOSConfig.XcodeUtils.getProjectName(project));
  const plist = read(target, 'Info.plist');
  // An app built with Xcode 27 ends at once without scenes. Their delegate asks the app's for the root component.
  assert.match(plist, /<key>UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate</);
  const delegate = read(target, 'AppDelegate.swift');
  assert.match(delegate, /ExpoReactNativeFactoryProvider \{[^}]*reactNativeFactoryModuleName = "PXLB"/);
  assert.equal(delegate.match(/let reactNativeFactoryModuleName/g)?.length, 1);
  const texts = [...plist.matchAll(/<key>(\w+UsageDescription)<\/key>\s*<string>([^<]*)/g)];
  for (const [, key, text] of texts) {
    assert.ok(JSON.stringify(app).includes(JSON.stringify(text)), `${key} has a library's text: ${text}`);
  }
  // Apple refuses an app whose libraries could read movements or the disk's space, unless it says why.
  assert.match(plist, /<key>NSMotionUsageDescription</);
  const reasons = read(target, 'PrivacyInfo.xcprivacy');
  assert.match(reasons, /NSPrivacyAccessedAPICategoryDiskSpace/);
  // Every language has each of them, and so lists those that we mean. English stands in Info.plist itself.
  for (const language of Object.keys(app.expo.locales).filter((one) => one !== 'en')) {
    const strings = read(target, 'Supporting', `${language}.lproj/InfoPlist.strings`);
    assert.deepEqual(
      strings.match(/\w+UsageDescription/g)?.sort(),
      texts.map(([, key]) => key).sort(),
      language,
    );
  }
}

checkPatches();
const project = mkdtempSync(join(tmpdir(), 'zarn-prebuild-'));
try {
  for (const name of [
    '.env',
    'app.config.js',
    'app.json',
    'assets',
    'index.ts',
    'modules',
    'package.json',
    'plugins',
  ]) {
    cpSync(join(root, name), join(project, name), { recursive: true });
  }
  // Windows lets everybody make junctions, but not symbolic links.
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'), 'junction');
  // The second time over the projects that are there, as after an update of the libraries.
  for (const options of [[], ['--no-clean']]) {
    execFileSync(process.execPath, [expo, 'prebuild', '--no-install', ...options], {
      cwd: project,
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    });
    checkAndroid(project);
    // On Windows Expo writes no iOS project.
    if (process.platform !== 'win32') checkIos(project);
  }
  console.log('The native projects hold what they need, and ask only for what we mean.');
} finally {
  rmSync(project, { recursive: true });
}
