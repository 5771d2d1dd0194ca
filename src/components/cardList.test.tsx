import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CardList } from '#/components/CardList';
import { TolvText } from '#/components/tolvText';

const phone = vi.hoisted(() => {
  const now = { isBusy: false };
  const { requestIdleCallback } = window;
  window.requestIdleCallback = (then) => (now.isBusy ? 0 : requestIdleCallback.call(window, then));
  return now;
});

/** Until the list has measured what shows. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 300));

test('a list that was hidden while it drew its first cards can be scrolled to its end', async () => {
  const cards = Array.from({ length: 30 }, (_, i) => `Evento ${i + 1}`);
  const list = (here: boolean) => (
    <View style={{ height: 600, display: here ? 'flex' : 'none' }}>
      <CardList items={cards} keyOf={(name) => name} refetch={async () => {}} empty={<View />}>
        {(name) => (
          <View style={{ height: 310 }}>
            <TolvText>{name}</TolvText>
          </View>
        )}
      </CardList>
    </View>
  );
  const { rerender } = await render(list(true));
  await expect.element(page.getByText('Evento 8')).toBeInTheDocument();
  await rerender(list(false));
  await aMoment();
  phone.isBusy = true;
  await rerender(list(true));
  await aMoment();
  const scrolled = page.getByText('Evento 1', { exact: true }).element().closest('[tabindex="0"]')!;
  await vi.waitFor(() => {
    scrolled.scrollTop = scrolled.scrollHeight;
    expect(scrolled.textContent).toContain('Evento 30');
  }, 5000);
});
