import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** A part of a screen or of a form, under its heading. */
export function Section({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      {!!title && (
        <TolvText heading style={theme.text.heading}>
          {title}
        </TolvText>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: theme.space.m } });
