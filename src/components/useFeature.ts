import { useRealm } from '#/contexts/RealmContext';
import { credentialType } from '#/utils/credentialType';
import { type FeatureName, features } from '#/utils/features';

/** A feature's colours and icon; the credential's are the member's own. */
export function useFeature(name: FeatureName) {
  const { mainUserLogged } = useRealm();
  if (name !== 'credential') return features[name];
  return { ...features.credential, soft: credentialType.getColorCredential(mainUserLogged, false) };
}
