import { useIsFocused } from '@react-navigation/native';
import { usePress } from '#/components/usePress';
import { useBackKey } from '#/platform/backKey';

/** Handles the back key while its screen is in front. */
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
