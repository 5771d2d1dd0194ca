/*
 * Draws what the three pages of a dependent have in common: the way back to the list, the page
 * number, the name and the kinship with its description. The dependent comes from the route, but
 * the kinship and the way of leaving come from the page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelValues } from '#/components/LabelValues';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { useDependent } from '#/screens/Requests/dependents/useDependent';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { fullName } from '#/screens/Requests/people/person';
import { theme } from '#/utils/theme';

type Props = {
  page: 1 | 2 | 3;
  /**
   * Given by the page, since on the first page it is the one chosen in the form, which the saved
   * dependent may not have yet.
   */
  kinship: string | undefined;
  /** On the first page the kinship can be chosen. */
  picker?: ReactNode;
  /**
   * Gets the navigation as a function and decides when to run it, so the page's save step comes
   * before the way to the list.
   */
  leave: (go: () => unknown) => unknown;
};

/** The head of a dependent's three pages: who it is, and which page this is. */
export function DependentHead({ page, kinship, picker, leave }: Props) {
  const { about } = useFlow();
  const { forms } = useFilling();
  const { dependent, toList } = useDependent();
  // Without a matching rule the title stays empty and the description is left out.
  const rule = kinshipOf(forms, kinship);
  return (
    <>
      <View style={styles.end}>
        <TolvTextButton text="IR PARA A PÁGINA DE DEPENDENTES" onPress={() => leave(toList)} />
      </View>
      <View style={styles.box}>
        <TolvText style={theme.text.strong}>{`Passo ${page} de 3`}</TolvText>
        {dependent && <TolvText style={theme.text.name}>{`${about} ${fullName(dependent)}`}</TolvText>}
        {picker ?? <LabelValues rows={[['Parentesco', rule?.titulo]]} />}
        {!!rule?.descricao && <TolvText>{rule.descricao}</TolvText>}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end' },
  box: {
    gap: theme.space.s,
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.ground,
  },
});
