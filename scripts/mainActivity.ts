import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withMainActivity,
} from 'expo/config-plugins';

/** What a member changes on the phone without leaving what is open in the app. */
const CHANGES = ['fontScale', 'density', 'locale', 'layoutDirection', 'fontWeightAdjustment'];

/** The size of letters, the language and the like: without this Android would make all screens anew. */
const withLastingScreens: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const changes = activity['android:configChanges']?.split('|');
    activity['android:configChanges'] = [...new Set(changes).union(new Set(CHANGES))].join('|');
    return manifest;
  });

const forgetLink = `    // Android starts an activity that it has ended, or that comes from the recent apps, with its first intent again.
    val isRecent = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isRecent) intent.data = null`;

const keepLink = `  // A link that comes while React Native still starts is asked for later.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** Each link that opens the app is followed once, and it is the newest. */
const withLinksOnce: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const add = (tag: string, newSrc: string, anchor: RegExp, offset: number) => {
      const src = activity.modResults.contents;
      const merged = CodeGenerator.mergeContents({ src, tag, newSrc, anchor, offset, comment: '  //' });
      activity.modResults.contents = merged.contents;
    };
    add('forget-link', forgetLink, /super\.onCreate\(/, 0);
    add('keep-link', keepLink, /^class MainActivity/, 1);
    return activity;
  });

/** How the app's only activity differs from Expo's usual one. */
const withOwnActivity: ConfigPlugin = (config) => withLinksOnce(withLastingScreens(config));

export default withOwnActivity;
