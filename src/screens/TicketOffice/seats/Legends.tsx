/*
 * Draws the key to the seat map, one disc with an icon and one coloured pill for each kind of
 * seat. Its seatColors are shared with HallMap, which paints free and held seats with them, so a
 * change there alters map and key together.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

/** The map uses them too. */
export const seatColors = { free: colors.sushiGreen, taken: colors.placeholder, held: colors.spicyMixBrown };

const { ink, white } = theme.colors;

/**
 * The last entry is the colour of the words on the pill, ink or white, and has to stand out from
 * the colour before it. The first entry is also the React key, so no two rows may share a text.
 */
const legends: [text: string, icon: IconName, color: string, words: string][] = [
  ['Disponível', 'armchair', seatColors.free, ink],
  ['Indisponível', 'x', seatColors.taken, ink],
  ['Selecionado', 'check', seatColors.held, white],
  ['Cadeirante', 'accessibility', colors.havelockBlue, ink],
  ['Acompanhante', 'users', colors.astronautBlue, white],
  ['Obeso', 'user-round', colors.flamePeaOrange, ink],
  ['Mobilidade reduzida', 'footprints', colors.rouge, white],
];

/** What the colours on the seat map mean. */
export function Legends() {
  return (
    <View style={styles.legends}>
      {legends.map(([text, icon, color, words]) => (
        <View key={text} style={styles.legend}>
          <View style={[styles.disc, { borderColor: color }]}>
            <Icon name={icon} size={20} />
          </View>
          <View style={[styles.pill, { backgroundColor: color }]}>
            <TolvText style={[styles.text, { color: words }]}>{text}</TolvText>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The disc is 34 wide, and the pill's margin of -17 slides its start under the disc's middle.
 * zIndex keeps the disc on top, and the left padding of 24 leaves 7 between disc and words.
 */
const styles = StyleSheet.create({
  legends: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space.s },
  legend: { flexDirection: 'row', alignItems: 'center' },
  disc: {
    zIndex: 1,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 17,
    backgroundColor: white,
  },
  pill: {
    flexShrink: 1,
    marginLeft: -17,
    paddingLeft: 24,
    paddingRight: theme.gap,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: ink,
  },
  text: { ...theme.text.small, fontFamily: theme.text.strong.fontFamily },
});
