import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { BackLock } from '#/components/BackLock';
import { Icon } from '#/components/Icon';
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import { useLonePress } from '#/components/usePress';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Unit = {
  nome: string;
  /** HTML; its links open by themselves. */
  descricao?: string;
  /** It can't be chosen; a touch tells why. */
  barred?: unknown;
};

type Props<Of extends Unit> = {
  units: Of[];
  /** While the promise that it returned is open, no other unit can be chosen. */
  onChoose: (unit: Of) => unknown;
};

/** The units among which one chooses where to go. */
export function UnitList<Of extends Unit>({ units, onChoose }: Props<Of>) {
  return (
    <View>
      {units.map((unit, i) => (
        <View key={`${i}${unit.nome}`} style={i > 0 && styles.line}>
          <UnitRow unit={unit} onPress={() => onChoose(unit)} />
        </View>
      ))}
    </View>
  );
}

type RowProps = { unit: Unit; onPress: () => unknown };

function UnitRow({ unit: { nome, descricao, barred }, onPress }: RowProps) {
  const { busy, press } = useLonePress(onPress);
  const [pressed, setPressed] = useState(false);
  const touch = {
    onPress: press,
    onPressIn: () => setPressed(true),
    onPressOut: () => setPressed(false),
  };
  return (
    <View style={pressed && styles.pressed}>
      <Pressable role="button" aria-busy={busy} {...touch} style={styles.name}>
        <TolvText style={styles.label}>{nome}</TolvText>
        {busy && <BackLock />}
        {busy ? (
          <ActivityIndicator aria-label="Aguarde" color={theme.colors.ink} />
        ) : (
          <Icon
            name={barred ? 'triangle-alert' : 'chevron-right'}
            color={barred ? colors.kumeraBrown : undefined}
            size={barred ? 28 : undefined}
          />
        )}
      </Pressable>
      {/* No second button for screen readers and the keyboard, and no button around its links. */}
      <Pressable
        {...touch}
        accessible={false}
        importantForAccessibility="no"
        tabIndex={-1}
        style={styles.description}
      >
        <RichText>{descricao}</RichText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { paddingTop: theme.space.xs, borderTopWidth: 1, borderColor: theme.colors.line },
  name: { flexDirection: 'row', alignItems: 'center', minHeight: theme.touch, gap: theme.space.s },
  label: { ...theme.text.name, flex: 1 },
  description: { paddingBottom: theme.gap },
  pressed: { opacity: 0.6 },
});
