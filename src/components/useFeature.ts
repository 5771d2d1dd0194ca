import { useMemberColor } from '#/components/useMemberColor';
import { type FeatureName, features } from '#/utils/features';

/** A feature's colours and icon; the credential's are the member's own. */
export function useFeature(name: FeatureName) {
  const accent = useMemberColor({ real: true });
  return name === 'credential' ? { ...features.credential, soft: accent } : features[name];
}
