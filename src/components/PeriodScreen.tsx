/*
 * Edits a draft of the list's period and writes it to the query store only when it is applied.
 * Leaving by another way keeps the store's period as it was.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { PeriodPicker } from '#/components/PeriodPicker';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import type { ListQueryStore } from '#/contexts/listQuery';

/** A whole screen, over a list: the days that the list is narrowed to. */
export function PeriodScreen({ query }: { query: ListQueryStore }) {
  const navigation = useNavigation();
  // Read once, when the screen opens; later changes in the store don't touch the draft.
  const [period, setPeriod] = useState(() => query.getState().period);
  const apply = () => {
    query.setState({ period });
    navigation.goBack();
  };
  // "Limpar" empties only the draft, so the list keeps its period until "Aplicar" is pressed.
  return (
    <Screen
      title="Escolha o período"
      foot={
        <>
          <TolvButton title="Aplicar" onPress={apply} />
          <TolvButton look="secondary" title="Limpar" onPress={() => setPeriod({})} />
        </>
      }
    >
      <PeriodPicker period={period} onChange={setPeriod} />
    </Screen>
  );
}
