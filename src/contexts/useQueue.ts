import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'zustand';
import type { QueuePlace, QueueState } from '#/contexts/queuePlace';
import { onAppState } from '#/platform/appState';

/** How a place stands. While the screen is in front, the server is asked. */
export function useQueue<Data>(place: QueuePlace<Data>): QueueState<Data> {
  useFocusEffect(
    useCallback(() => {
      let stop = place.watch();
      const stopListening = onAppState((active) => {
        stop();
        if (active) stop = place.watch();
      });
      return () => {
        stopListening();
        stop();
      };
    }, [place]),
  );
  return useStore(place.store);
}
