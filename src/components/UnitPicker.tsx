import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { CheckBox } from '#/components/form/CheckBox';
import { TolvTextButton } from '#/components/TolvTextButton';
import type { Id, ListQueryStore } from '#/contexts/listQuery';
import { theme } from '#/utils/theme';

type Unit = { id: Id; nome: string };
export type Region = { nome: string; unidades?: Unit[] };

const ALL = 'Todas as unidades';

const unitsOf = (regions: Region[]) => regions.flatMap(({ unidades = [] }) => unidades);
export const idsOf = (regions: Region[]) => unitsOf(regions).map(({ id }) => id);

export const isChosen = (chosen: Id[], id: Id) => chosen.some((one) => String(one) === String(id));

/** Whether these units are chosen, and they are some. */
export const areChosen = (chosen: Id[], ids: Id[]) => !!ids.length && ids.every((id) => isChosen(chosen, id));

/** What a list is narrowed to: "Alto da Colina, Vila Aurora, + 3 unidades". */
export function unitsInWords(regions: Region[], chosen: Id[]) {
  const names = unitsOf(regions)
    .filter(({ id }) => isChosen(chosen, id))
    .map(({ nome }) => nome)
    .sort((one, other) => one.localeCompare(other, 'pt-BR'));
  if (!names.length || areChosen(chosen, idsOf(regions))) return ALL;
  const more = names.length - 2;
  const others = more > 0 ? [`+ ${more} unidade${more > 1 ? 's' : ''}`] : [];
  return [...names.slice(0, 2), ...others].join(', ');
}

type Props = {
  regions: Region[];
  /** The list's query, whose units are chosen here. */
  query: ListQueryStore;
  /** After each touch, for whoever keeps the units as favourites. */
  onChange?: (units: Id[], before: Id[]) => void;
  /** Stands at the end of a unit's line. */
  children?: (unit: Unit) => ReactNode;
};

/** Units by region, as the content of a screen. Only units are stored as chosen: a region's box ticks all of its units. */
export function UnitPicker({ regions, query, onChange, children }: Props) {
  const { units: chosen } = useStore(query);
  const choose = (units: Id[]) => {
    query.setState({ units });
    onChange?.(units, chosen);
  };
  /** A box that stands for some units. */
  const box = (label: string, ids: Id[], strong?: boolean) => {
    const others = chosen.filter((id) => !isChosen(ids, id));
    return (
      <CheckBox
        label={label}
        strong={strong}
        checked={areChosen(chosen, ids)}
        onChange={(checked) => choose(checked ? [...others, ...ids] : others)}
      />
    );
  };
  return (
    <>
      <View style={styles.clear}>
        <TolvTextButton text="Limpar seleção" onPress={() => choose([])} />
      </View>
      {box(ALL, idsOf(regions), true)}
      {regions.map(({ nome, unidades = [] }) => (
        <View key={nome}>
          {box(nome, idsOf([{ nome, unidades }]), true)}
          <View style={styles.units}>
            {unidades.map((unit) => (
              <View key={unit.id} style={styles.unit}>
                <View style={styles.fill}>{box(unit.nome, [unit.id])}</View>
                {children?.(unit)}
              </View>
            ))}
          </View>
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  clear: { alignItems: 'flex-end' },
  units: { paddingLeft: theme.space.xl },
  unit: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
