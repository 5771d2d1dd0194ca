import { MessageBar } from '#/components/MessageBar';
import { setShowSnackbarData } from '#/store/actions';
import { dispatch, useStore } from '#/store/store';

/** The app's short notice; today it only says that the device is offline. */
export function GlobalSnackbar() {
  const { isVisible, content } = useStore((state) => state.snackbar);
  return (
    <MessageBar
      visible={isVisible}
      text={content}
      action="OK"
      onHide={() => dispatch(setShowSnackbarData(false))}
    />
  );
}
