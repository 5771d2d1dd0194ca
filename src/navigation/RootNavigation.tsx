import { rootRoutes } from '#/navigation/rootRoutes';
import { screenLayout } from '#/navigation/screenLayout';
import { Stack } from '#/navigation/stack';

export function RootNavigation({ start }: { start: string }) {
  return (
    <Stack.Navigator initialRouteName={start} screenLayout={screenLayout}>
      {rootRoutes.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}
