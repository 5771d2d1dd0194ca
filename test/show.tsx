/** Pieces of the design system on a page of their own, with what they need around them. */
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { render } from 'vitest-browser-react';
import { DialogHost } from '#/components/DialogHost';
import { PickerFileDialog } from '#/components/PickerFileDialog';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

export const show = (content: ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      {content}
      <PickerFileDialog />
      <DialogHost />
    </SafeAreaProvider>,
  );
