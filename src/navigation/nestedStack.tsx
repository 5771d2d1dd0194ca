import type { ComponentType } from 'react';
import type { Stack as Names, NamesOf } from '#/contexts/useParams';
import { rowsOf } from '#/navigation/route';
import { screenLayout } from '#/navigation/screenLayout';
import { Stack } from '#/navigation/stack';

/**
 * A flow of screens, as a module of ./flows and one row of a route table. It begins with its `first` row, which gets
 * what the flow was opened with, and is gone, with all that was chosen in it, once it has been left. Its screens are
 * imported as usual: whoever has begun a flow can end it, however the connection is.
 */
export function nestedStack<S extends Names>(
  routes: Record<NamesOf<S>, ComponentType>,
  first = Object.keys(routes)[0]!,
) {
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each flow
  return function Nested({ route }: { route: { params?: { state?: object } } }) {
    return (
      <Stack.Navigator initialRouteName={first} screenLayout={screenLayout}>
        {rowsOf(routes).map((row) => (
          // What the whole flow is opened again with is none of the first screen's.
          <Stack.Screen
            key={row.name}
            {...row}
            initialParams={row.name === first ? route.params : undefined}
          />
        ))}
      </Stack.Navigator>
    );
  };
}
