import { StyleSheet, View } from 'react-native';
import type { Person } from '#/database/person';
import { Pulse } from '#/platform/pulse';
import { credentialType } from '#/utils/credentialType';

/** The moving colours behind a credential. They show at a counter that it is no photo of one. */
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
