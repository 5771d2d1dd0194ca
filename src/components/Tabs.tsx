/*
 * Draws a row of tabs that scrolls sideways and leaves the choice to the caller. A press hands the
 * option's value to `onChange`, and the mark moves only once a new `value` comes back in.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { Option } from '#/components/form/RadioGroup';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { useWideRow } from '#/platform/wideRow';
import { theme } from '#/utils/theme';

type Props<Value extends string | number> = {
  /** What they choose among, for those who listen. */
  label: string;
  /**
   * Each value is also the React key of its tab, so no two options may share one.
   */
  options: Option<Value>[];
  value: Value;
  onChange: (value: Value) => void;
};

/** Parts of a list, as wide as their words; more than fit are reached by swiping, or with the wheel. */
export function Tabs<Value extends string | number>({ label, options, value, onChange }: Props<Value>) {
  return (
    <ScrollView
      {...useWideRow(value)}
      horizontal
      role="tablist"
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {options.map((option) => {
        // Compared strictly: 1 does not match '1', and a value that is not among the options
        // leaves every tab unmarked.
        const chosen = option.value === value;
        return (
          <Touch
            key={option.value}
            role="tab"
            aria-selected={chosen}
            onPress={() => onChange(option.value)}
            style={[styles.tab, chosen && styles.chosen]}
          >
            <TolvText style={chosen && theme.text.strong}>{option.label}</TolvText>
          </Touch>
        );
      })}
    </ScrollView>
  );
}

/**
 * Every tab carries the 4 point border, transparent until chosen, so choosing changes a colour and
 * shifts no words.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  tabs: { paddingHorizontal: theme.space.xs },
  tab: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: theme.gap,
    borderBottomWidth: 4,
    borderColor: 'transparent',
  },
  chosen: { borderColor: theme.colors.ink },
});
