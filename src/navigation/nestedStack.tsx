import type { Route } from '#/navigation/route';
import { screenLayout } from '#/navigation/screenLayout';
import { Stack } from '#/navigation/stack';

/**
 * A flow of screens, as a module of ./flows and one row of a route table. It begins with its first row, which gets
 * what the flow was opened with, and is gone, with all that was chosen in it, once it has been left. Its screens are
 * imported as usual: whoever has begun a flow can end it, however the connection is.
 */
export function nestedStack<Name extends string>(routes: Route<Name>[]) {
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each flow
  return function Nested({ route }: { route: { params?: { state?: object } } }) {
    // What the whole flow is opened again with is none of the first screen's.
    const first = route.params;
    return (
      <Stack.Navigator initialRouteName={routes[0]![0]} screenLayout={screenLayout}>
        {routes.map(([name, component], i) => (
          <Stack.Screen key={name} name={name} component={component} initialParams={i ? undefined : first} />
        ))}
      </Stack.Navigator>
    );
  };
}
