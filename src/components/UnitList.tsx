import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BackLock } from '#/components/BackLock';
import { Icon } from '#/components/Icon';
import { RichText } from '#/components/RichText';
import { Touch } from '#/components/Touch';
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
        <View key={`${i}${unit.nome}`} style={[styles.unit, i > 0 && styles.line]}>
          <Name name={unit.nome} barred={!!unit.barred} onPress={() => onChoose(unit)} />
          <RichText>{unit.descricao}</RichText>
        </View>
      ))}
    </View>
  );
}

type NameProps = { name: string; barred: boolean; onPress: () => unknown };

function Name({ name, barred, onPress }: NameProps) {
  const { busy, press } = useLonePress(onPress);
  return (
    <Touch aria-busy={busy} onPress={press} style={styles.name}>
      <TolvText style={styles.label}>{name}</TolvText>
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
    </Touch>
  );
}

const styles = StyleSheet.create({
  unit: { paddingBottom: theme.gap },
  line: { paddingTop: theme.space.xs, borderTopWidth: 1, borderColor: theme.colors.line },
  name: { flexDirection: 'row', alignItems: 'center', minHeight: theme.touch, gap: theme.space.s },
  label: { ...theme.text.name, flex: 1 },
});
