/*
 * Edits a copy of the shared history filter in a form and writes it back only when the dates are
 * valid. The form starts from `useHistoryFilter`, the store that the list reads too, so the list
 * follows once `apply` has run.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { type HistoryFilter, kinds, noFilter, useHistoryFilter } from '#/screens/Requests/tracking/history';
import { storedDay } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';
import { theme } from '#/utils/theme';

/**
 * An empty date passes, so either end of the period may be left open.
 */
const day = (text: string) => (!text || storedDay(text) ? undefined : 'Data inválida');

/** The filter of the history. It changes nothing before "FILTRAR". */
export default function HistoricFilter() {
  const navigation = useNavigation();
  const form = useForm<HistoryFilter>(useHistoryFilter(), { dtInicio: day, dtFim: day });
  // Goes by the keys of `noFilter`: a new filter field is cleared only if it has an entry there.
  const clear = () => {
    for (const name of Object.keys(noFilter) as (keyof HistoryFilter)[]) form.set(name, noFilter[name]);
  };
  const apply = () => {
    // A wrong date ends it here: the store keeps its old filter and the screen stays open.
    if (!form.check()) return;
    useHistoryFilter.setState(form.values);
    navigation.goBack();
  };
  const date = (name: 'dtInicio' | 'dtFim', label: string) => (
    <View style={styles.half}>
      <TextField {...form.field(name)} label={label} mask={masks.date} />
    </View>
  );
  return (
    <Screen
      left="close"
      title="Filtro"
      foot={
        <>
          <TolvButton title="FILTRAR" onPress={apply} />
          <TolvButton look="secondary" title="LIMPAR" onPress={clear} />
        </>
      }
    >
      <Section title="Período">
        <View style={styles.row}>
          {date('dtInicio', 'Inicio')}
          {date('dtFim', 'Término')}
        </View>
      </Section>
      <Section title="Tipo de solicitação">
        {(Object.keys(kinds) as (keyof typeof kinds)[]).map((kind) => (
          <CheckBox key={kind} {...form.tick(kind)} label={kinds[kind]} />
        ))}
      </Section>
    </Screen>
  );
}

/**
 * Two fields need 160 + 160 plus the gap to share a row. In a narrower one the second wraps, and
 * `flexGrow` lets each fill its own line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space.m },
  // Side by side where a whole date has room in each.
  half: { flexGrow: 1, flexBasis: 160 },
});
