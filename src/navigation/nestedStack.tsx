import type { Route } from '#/navigation/route';
import { screenLayout } from '#/navigation/screenLayout';
import { Stack } from '#/navigation/stack';

/**
 * A flow of screens as one entry of a route table. It begins with its first row and is gone, with all that was
 * chosen in it, once it has been left.
 */
export function nestedStack(routes: Route[]): Route[1] {
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each row of the route tables
  const Nested = () => (
    <Stack.Navigator initialRouteName={routes[0]![0]} screenLayout={screenLayout}>
      {routes.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
  const load = async () => {
    await Promise.all(routes.map(([, component]) => component.load()));
    return { default: Nested };
  };
  return Object.assign(Nested, { load });
}
