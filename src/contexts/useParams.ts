import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';

/** The parameters with which the screen of this route was opened; none gives an empty record. */
export function useParams<Name extends keyof ReactNavigation.RootParamList>(_route: Name) {
  return (useRoute().params ?? {}) as NonNullable<ReactNavigation.RootParamList[Name]>;
}

/**
 * The names of a nested stack with what its screens are opened with. A feature makes one and uses it in place of
 * `useParams` and `useNavigation`: `export const meals = stackOf<{ times: { unit: number } }>();`. The flow's table does
 * not compile without a row for each (`nestedStack<typeof meals>`), nor does what opens the flow without what its screens need
 * (`interface RootParamList { mealsNavigator: Opens<typeof meals> }`).
 */
export const stackOf = <Screens extends object>() => ({
  /** Only its type is of use. */
  screens: undefined as Screens | undefined,
  useParams: <Name extends keyof Screens>(_route: Name) =>
    (useRoute().params ?? {}) as NonNullable<Screens[Name]>,
  useNavigation: () => useNavigation<NavigationProp<Screens & ReactNavigation.RootParamList>>(),
});

export type Stack = { screens: object | undefined };

export type NamesOf<S extends Stack> = keyof NonNullable<S['screens']> & string;

/** A screen of a flow, with the parameters that it needs. */
type Way<Name, Params> = { screen: Name; initial?: boolean; pop?: boolean } & (undefined extends Params
  ? { params?: Params }
  : { params: Params });

/** What a flow is opened with: what its first screen takes, or another of its screens. */
export type Opens<S extends Stack, First extends NamesOf<S>, Screens = NonNullable<S['screens']>> =
  Screens[First & keyof Screens] | { [Name in keyof Screens]: Way<Name, Screens[Name]> }[keyof Screens];
