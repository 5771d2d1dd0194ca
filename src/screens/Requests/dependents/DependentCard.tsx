/*
 * Draws a dependent as a card: the row with the photo and name stays in view, and the children are
 * rendered only while the card is open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { TolvText } from '#/components/tolvText';
import { DependentRow } from '#/screens/Requests/dependents/DependentRow';
import type { Dependent } from '#/services/requestRecords';
import { theme } from '#/utils/theme';

/** A dependent in the review. The details are folded: those of a whole family would fill many screens. */
export function DependentCard({ dependent, children }: { dependent: Dependent; children: ReactNode }) {
  // Each card holds its own state, so opening one leaves the others as they are, and a card that
  // is mounted anew starts folded.
  const [open, setOpen] = useState(false);
  // A `completo` that is not set counts like false, so the note on missing data shows for it too.
  return (
    <Rows card>
      <DependentRow dependent={dependent}>
        {!dependent.completo && <TolvText style={styles.missing}>Faltam dados</TolvText>}
      </DependentRow>
      <Row text="VER MAIS" expanded={open} onPress={() => setOpen(!open)} />
      {open && <View style={styles.opened}>{children}</View>}
    </Rows>
  );
}

const styles = StyleSheet.create({
  missing: { ...theme.text.strong, color: theme.colors.bad },
  opened: { gap: theme.space.m, paddingVertical: theme.space.m },
});
