/** Gradle merges the app's manifest with those of its packages, and stops where two name different values. */
import { execSync } from 'node:child_process';

const COLOR = 'com.google.firebase.messaging.default_notification_color';

const config = JSON.parse(
  execSync('npx expo config --type introspect --json', {
    encoding: 'utf8',
    maxBuffer: 64 * 1024 * 1024,
    // Without them the app has to build as well.
    env: { ...process.env, GOOGLE_SERVICES_JSON: '', GOOGLE_SERVICES_PLIST: '' },
  }),
);
const [application] = config._internal.modResults.android.manifest.manifest.application;
const colors = application['meta-data'].filter(({ $ }) => $['android:name'] === COLOR);
if (colors.length !== 1 || colors[0].$['tools:replace'] !== 'android:resource') {
  console.error(`"${COLOR}" must replace the push library's own value: ${JSON.stringify(colors)}`);
  process.exitCode = 1;
}
