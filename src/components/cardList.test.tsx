/*
 * Browser tests of how the card lists scroll: one hides a list while it is drawing and then wants
 * its last card, the other switches queries and wants each result shown from its top. Both fill a
 * window 600 high with thirty tall cards, so that most of them start out of sight. They share a
 * switch that holds back the browser's idle callbacks, which each test sets for itself.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CardList } from '#/components/CardList';
import { FilteredList } from '#/components/FilteredList';
import { TolvText } from '#/components/tolvText';
import { type ListQuery, listQuery } from '#/contexts/listQuery';
import { listing } from '#/services/pages';
import { queryClient } from '#/services/query';

// The rest of the module stays real. Only the focus hook is replaced, since no navigator stands
// around the lists here.
vi.mock('@react-navigation/native', async (load) => ({ ...(await load()), useIsFocused: () => true }));

/**
 * Hoisted, so that the replacement is in place before the imported modules run and could keep the
 * browser's own function. While `isBusy` is set, a callback is dropped, not put off: it gets the
 * handle 0 and never runs. The real function is called on `window`, without which browsers refuse
 * it.
 */
const phone = vi.hoisted(() => {
  const now = { isBusy: false };
  const { requestIdleCallback } = window;
  window.requestIdleCallback = (then) => (now.isBusy ? 0 : requestIdleCallback.call(window, then));
  return now;
});

/** Until the list has measured what shows. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 300));

const card = (name: string) => (
  <View style={{ height: 310 }}>
    <TolvText>{name}</TolvText>
  </View>
);
const numbered = (kind: string) => Array.from({ length: 30 }, (_, i) => `${kind} ${i + 1}`);

test('a list that was hidden while it drew its first cards can be scrolled to its end', async () => {
  const list = (here: boolean) => (
    <View style={{ height: 600, display: here ? 'flex' : 'none' }}>
      <CardList items={numbered('Evento')} keyOf={(name) => name} refetch={async () => {}} empty={<View />}>
        {card}
      </CardList>
    </View>
  );
  const { rerender } = await render(list(true));
  await expect.element(page.getByText('Evento 8')).toBeInTheDocument();
  await rerender(list(false));
  await aMoment();
  // Set while the list is hidden, so that once it shows again it has to get on without idle time.
  phone.isBusy = true;
  await rerender(list(true));
  await aMoment();
  // Without `exact`, "Evento 1" would also match "Evento 10" and its like.
  const scrolled = page.getByText('Evento 1', { exact: true }).element().closest('[tabindex="0"]')!;
  // Each try scrolls to the end anew, because the height grows as further cards are drawn.
  await vi.waitFor(() => {
    scrolled.scrollTop = scrolled.scrollHeight;
    expect(scrolled.textContent).toContain('Evento 30');
  }, 5000);
});

test('what another query gives begins at its top, also when it was there before', async () => {
  // The switch outlives the test before, which leaves it on.
  phone.isBusy = false;
  const query = listQuery();
  const found = listing('found', async ({ search }: ListQuery) => ({
    kind: 'accepted',
    status: 200,
    data: { items: numbered(search) },
  }));
  await render(
    <QueryClientProvider client={queryClient}>
      <View style={{ height: 600 }}>
        <FilteredList query={query} of={found} keyOf={(name) => name} empty={<View />}>
          {card}
        </FilteredList>
      </View>
    </QueryClientProvider>,
  );
  // "Curso" comes twice: the last round returns to a result that was fetched already. Each round
  // ends scrolled down by 900, well past the first card's 310, so the next one starts from a list
  // that is not at its top.
  for (const search of ['Curso', 'Evento', 'Curso']) {
    query.setState({ search });
    const first = page.getByText(`${search} 1`, { exact: true });
    await expect.element(first).toBeInViewport();
    first.element().closest('[tabindex="0"]')!.scrollTop = 900;
    await expect.element(first).not.toBeInViewport();
  }
});
