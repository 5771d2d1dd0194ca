import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onForeground } from '#/platform/appState';

type Read = { isEnabled?: boolean; refetch: (options: { cancelRefetch: boolean }) => Promise<unknown> };

/** Asks again whenever the screen or the app comes to the front; a question that is on its way already is enough. */
export function useReadOnFocus({ isEnabled = true, refetch }: Read) {
  useFocusEffect(
    useCallback(() => {
      const read = () => {
        if (isEnabled) refetch({ cancelRefetch: false });
      };
      read();
      return onForeground(read);
    }, [isEnabled, refetch]),
  );
}
