/*
 * Draws a navigator's screens in a browser. The router's state says which routes are open, and
 * each is laid over the whole area with its key kept, so a hidden screen stays mounted with its
 * state.
 */
import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Stack as Native } from './stack';

/** The screens below the last one stay as they were left. */
function StackNavigator(options: any) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, options);
  const { routes, index } = state as StackNavigationState<ParamListBase>;
  return (
    <NavigationContent>
      {routes.map((route, i) => (
        <View
          key={route.key}
          style={[StyleSheet.absoluteFill, i !== index && styles.hidden]}
          aria-hidden={i !== index}
        >
          {descriptors[route.key]!.render()}
        </View>
      ))}
    </NavigationContent>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });

/**
 * The factory's result carries `Navigator` and `Screen` together, as the phone's stack does.
 */
export const Stack: typeof Native = createNavigatorFactory(StackNavigator)() as any;
