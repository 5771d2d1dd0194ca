import { useRoute } from '@react-navigation/native';

/** The parameters with which the screen of this route was opened; none gives an empty record. */
export function useParams<Name extends keyof ReactNavigation.RootParamList>(_route: Name) {
  return (useRoute().params ?? {}) as NonNullable<ReactNavigation.RootParamList[Name]>;
}
