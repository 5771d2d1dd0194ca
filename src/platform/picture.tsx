import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';

type Props = { uri: string; label?: string };

/** A picture that fills its parent, cut where the shape differs. Without a label it is decoration. */
export function Picture({ uri, label }: Props): ReactNode {
  return <Image source={{ uri }} style={styles.picture} resizeMode="cover" alt={label} />;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
