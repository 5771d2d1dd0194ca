import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Announced } from '#/components/ScrollBody';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** Around every form field: what it is called above, what is wrong below. */
export function FieldFrame({
  label,
  error,
  children,
}: {
  label?: string;
  error?: string;
  children: ReactNode;
}) {
  return (
    <View style={styles.field}>
      {!!label && <TolvText style={styles.label}>{label}</TolvText>}
      {children}
      {!!error && (
        <Announced>
          <TolvText live style={styles.error}>
            {error}
          </TolvText>
        </Announced>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: theme.space.xs },
  label: theme.text.body,
  error: { ...theme.text.body, color: theme.colors.error },
});
