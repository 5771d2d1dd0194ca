import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';

/** The parameters with which the screen of this route was opened; none gives an empty record. */
export function useParams<Name extends keyof ReactNavigation.RootParamList>(_route: Name) {
  return (useRoute().params ?? {}) as NonNullable<ReactNavigation.RootParamList[Name]>;
}

/**
 * The names of a nested stack with what its screens are opened with. A feature makes one and uses it in place of
 * `useParams` and `useNavigation`: `export const meals = stackOf<{ times: { unit: number } }>();`. The flow's table takes
 * no other names (`nestedStack<NamesOf<typeof meals>>`), nor does what opens the flow (`interface RootParamList
 * { mealsNavigator: Opens<typeof meals> }`).
 */
export const stackOf = <Screens extends object>() => ({
  /** Only its type is of use. */
  screens: undefined as Screens | undefined,
  useParams: <Name extends keyof Screens>(_route: Name) =>
    (useRoute().params ?? {}) as NonNullable<Screens[Name]>,
  useNavigation: () => useNavigation<NavigationProp<Screens & ReactNavigation.RootParamList>>(),
});

type Stack = { screens: object | undefined };

export type NamesOf<S extends Stack> = keyof NonNullable<S['screens']> & string;

/** What a flow is opened with: one of its screens, or what its first screen takes. */
export type Opens<S extends Stack> =
  | ({ screen?: NamesOf<S>; params?: object; initial?: boolean; pop?: boolean } & Record<string, unknown>)
  | undefined;
