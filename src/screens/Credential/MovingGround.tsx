import { StyleSheet, View } from 'react-native';
import type { Person } from '#/database/person';
import { Pulse } from '#/platform/pulse';
import { credentialType } from '#/utils/credentialType';

/** The colours of a credential, always on the move: a photo of somebody's card stands still. */
export function MovingGround({ user }: { user: Person }) {
  const accent = credentialType.getColorCredential(user, false);
  const light = credentialType.getColorCredentialLight(user);
  const falling = (degrees: number) => ({
    backgroundImage: `linear-gradient(${degrees}deg, ${accent}, ${light})`,
  });
  return (
    <View style={[StyleSheet.absoluteFill, falling(105)]}>
      <Pulse style={falling(285)} />
    </View>
  );
}
