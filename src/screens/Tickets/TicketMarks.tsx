import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { PageDots } from '#/components/PageDots';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = { count: number; page: number; onSelect: (page: number) => void };

/** "2 de 3", with the ways to the other tickets. A single ticket needs none. */
export function TicketMarks({ count, page, onSelect }: Props) {
  if (count < 2) return null;
  const arrow = (icon: IconName, label: string, to: number) => (
    <View style={styles.side}>
      {to >= 0 && to < count && (
        <IconButton icon={icon} size={40} label={label} onPress={() => onSelect(to)} />
      )}
    </View>
  );
  return (
    <View style={styles.row}>
      {arrow('chevron-left', 'Ingresso anterior', page - 1)}
      <View style={styles.place}>
        <TolvText live style={theme.text.strong}>{`${page + 1} de ${count}`}</TolvText>
        <PageDots count={count} selected={page} onSelect={onSelect} />
      </View>
      {arrow('chevron-right', 'Próximo ingresso', page + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  place: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: theme.space.s,
  },
  side: { width: theme.touch },
});
