import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';

/** The parameters with which the screen of this route was opened; none gives an empty record. */
export function useParams<Name extends keyof ReactNavigation.RootParamList>(_route: Name) {
  return (useRoute().params ?? {}) as NonNullable<ReactNavigation.RootParamList[Name]>;
}

/**
 * The names of a nested stack with what its screens are opened with. A feature makes one and uses it in place of
 * `useParams` and `useNavigation`: `export const meals = stackOf<{ times: { unit: number } }>();`
 */
export const stackOf = <Screens extends object>() => ({
  useParams: <Name extends keyof Screens>(_route: Name) =>
    (useRoute().params ?? {}) as NonNullable<Screens[Name]>,
  useNavigation: () => useNavigation<NavigationProp<Screens & ReactNavigation.RootParamList>>(),
});
