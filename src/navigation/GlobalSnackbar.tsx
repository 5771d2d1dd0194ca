import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MessageBar } from '#/components/MessageBar';
import { setShowSnackbarData } from '#/store/actions';
import { dispatch, useStore } from '#/store/store';
import { theme } from '#/utils/theme';

/** The app's short notice; today it only says that the device is offline. */
export function GlobalSnackbar() {
  const { isVisible, content } = useStore((state) => state.snackbar);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.place, { bottom: bottom + theme.space.m }]}>
      <MessageBar
        visible={isVisible}
        text={content}
        action="OK"
        onHide={() => dispatch(setShowSnackbarData(false))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: theme.space.m, right: theme.space.m, zIndex: 50 },
});
