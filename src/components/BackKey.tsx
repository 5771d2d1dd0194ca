import { useIsFocused } from '@react-navigation/native';
import { usePress } from '#/components/usePress';
import { useBackKey } from '#/platform/backKey';

/** Where the back key leads, while the screen that it stands in is in front. */
export function BackKey({ onBack }: { onBack: () => unknown }) {
  return useIsFocused() && <Handler onBack={onBack} />;
}

function Handler({ onBack }: { onBack: () => unknown }) {
  const { press } = usePress(onBack);
  useBackKey(() => {
    press();
    return true;
  });
  return null;
}
