import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { rootRoutes } from '#/navigation/rootRoutes';
import { screenLayout } from '#/navigation/screenLayout';
import { routesName } from '#/utils/routesName';

const Stack = createNativeStackNavigator();

export function RootNavigation() {
  return (
    <Stack.Navigator
      initialRouteName={routesName.splash}
      screenOptions={{ headerShown: false }}
      screenLayout={screenLayout}
    >
      {rootRoutes.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}
