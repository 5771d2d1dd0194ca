import type { ComponentType } from 'react';
import type { Stack as Names, NamesOf } from '#/contexts/useParams';
import { rowsOf } from '#/navigation/route';
import { screenLayout } from '#/navigation/screenLayout';
import { Stack } from '#/navigation/stack';

/**
 * Makes a flow of several screens, for a module of ./flows, which is one row of a route table. It opens with the screen
 * `first`, which gets the flow's parameters. When the flow is left, its screens and what was chosen in them are gone. All
 * its screens are loaded together, so that nobody gets stuck halfway on a poor connection.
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
          // Only the first screen gets the parameters with which the flow was opened.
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
