import { Alert } from 'react-native';

/** The system's own alert. Gives the button that was pressed, or null when it was dismissed. */
export const systemAlert = (title: string, message: string, buttons: string[]): Promise<string | null> =>
  new Promise((resolve) =>
    Alert.alert(
      title,
      message,
      buttons.map((text) => ({ text, onPress: () => resolve(text) })),
      { cancelable: true, onDismiss: () => resolve(null) },
    ),
  );
