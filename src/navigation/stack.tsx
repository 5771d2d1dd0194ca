import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';

type Props = { children: ReactNode; initialRouteName: string; screenLayout: any };

type Stack = {
  Navigator: (props: Props) => ReactNode;
  Screen: (props: { name: string; component: ComponentType<any>; initialParams?: object }) => ReactNode;
};

const native = createNativeStackNavigator();

function Navigator(props: Props) {
  return <native.Navigator {...props} screenOptions={{ headerShown: false }} />;
}

/** Screens that lie on one another, each with a header of its own. */
export const Stack: Stack = { Navigator, Screen: native.Screen };
