import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MessageBar } from '#/components/MessageBar';
import { setShowSnackbarData } from '#/store/actions';
import { dispatch, useStore } from '#/store/store';
import { theme } from '#/utils/theme';

/** The app's short notice; today it only says that the device is offline. It stands below the screen, which makes room. */
export function GlobalSnackbar() {
  const { isVisible, content } = useStore((state) => state.snackbar);
  const { bottom } = useSafeAreaInsets();
  if (!isVisible) return null;
  return (
    <View style={[styles.place, { paddingBottom: bottom + theme.space.s }]}>
      <MessageBar visible text={content} action="OK" onHide={() => dispatch(setShowSnackbarData(false))} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { padding: theme.space.s } });
