/*
 * Builds the outer stack from `rootRoutes`; `start` names the screen it begins with, and a later
 * change of it moves nothing.
 */
import { rootRoutes } from '#/navigation/rootRoutes';
import { rowsOf } from '#/navigation/route';
import { screenLayout } from '#/navigation/screenLayout';
import { Stack } from '#/navigation/stack';

export function RootNavigation({ start }: { start: string }) {
  return (
    <Stack.Navigator initialRouteName={start} screenLayout={screenLayout}>
      {rowsOf(rootRoutes).map((row) => (
        <Stack.Screen key={row.name} {...row} />
      ))}
    </Stack.Navigator>
  );
}
