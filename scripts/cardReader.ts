import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/** The phone fetches what reads the text on a bank card with the app, not when the first card is read. */
const withCardReader: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const app = getMainApplicationOrThrow(manifest.modResults);
    addMetaDataItemToMainApplication(app, 'com.google.mlkit.vision.DEPENDENCIES', 'ocr');
    return manifest;
  });

export default withCardReader;
