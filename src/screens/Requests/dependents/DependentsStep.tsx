/*
 * Lists the dependents of the request, and opens, adds or removes them. Opening goes through
 * `ways.leave` and pushes the first of a dependent's pages, with an `id` for somebody listed and
 * without one for somebody new. Removing asks first and is then saved at once, apart from the
 * step's own save. Going on is held back by `check`, which looks at unfinished dependents and at
 * an empty list.
 */
import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components/IconButton';
import { RichText } from '#/components/RichText';
import { Rows } from '#/components/Rows';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useRealm } from '#/contexts/RealmContext';
import { DependentRow } from '#/screens/Requests/dependents/DependentRow';
import { removeDependent } from '#/screens/Requests/dependents/removeDependent';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { dependentsOf, fullName, recordOf } from '#/screens/Requests/people/person';
import { requestStack } from '#/screens/Requests/requestStack';
import { inRequest, showRequestText, yesOrNo } from '#/screens/Requests/showRequestText';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { tellFailure } from '#/screens/Requests/tellFailure';
import type { Dependent } from '#/services/requestRecords';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

const step = 'DEPENDENTE';

/**
 * `whose` brings its own preposition, as in "do dependente", because it ends the sentence.
 */
const tellIncomplete = (whose: string) =>
  showDialog({
    title: 'Atenção',
    messageDescription: `Para prosseguir é necessário completar o cadastro ${whose}`,
  });

/** The step that lists the dependents. Each has three pages of their own. */
export default function DependentsStep() {
  const flow = useFlow();
  const { order, forms } = useFilling();
  const { credentialList } = useRealm();
  const navigation = requestStack.useNavigation();
  const { text } = useFlowText(step);
  // Removing runs outside `useStepSave`, so it needs a flag of its own; the two are joined in
  // `busy`.
  const [removing, setRemoving] = useState(false);
  // A member who is to leave stays in `pedido.dependentes` but not in this list, so the list can
  // be empty while the request still holds people.
  const dependents = dependentsOf(order);

  // `ways` is declared further down, which works because `open` runs only on a press, after the
  // render is done. Pushing gives each visit a new page with its own params.
  const open = (id?: number) =>
    ways.leave(() => navigation.dispatch(StackActions.push('dependentsPersonalData', { id })));

  const remove = async (dependent: Dependent) => {
    // Somebody with a record leaves the family, not only this request: the question says so.
    const whom = recordOf(credentialList, dependent) ? 'DEPENDENTE_DA_FAMILIA' : 'DEPENDENTE';
    // The question depends on the flow and on whether the person has a record, so it is fetched at
    // the press.
    const question = await messageOf(flow, `${whom}_CONFIRMACAO_EXCLUIR`);
    // The kinship has no title when no rule matches. The brackets around it can then be left
    // empty, which is why " ()" is cut out before the text is shown.
    const text = inRequest(question, order, {
      $NOME_DEPENDENTE: fullName(dependent),
      $PARENTESCO: kinshipOf(forms, dependent.parentesco)?.titulo,
    });
    // `question` is spread after `yesOrNo`, so its own fields win over the default ones.
    const choice = await showRequestText({ ...yesOrNo, ...question }, order, {
      messageDescription: text.replace(' ()', ''),
    });
    // Closing the dialog counts as a no, since only "action" goes on.
    if (choice !== 'action') return;
    setRemoving(true);
    // Gives a refusal only when the removal was not done; with `undefined` there is nothing to
    // tell.
    const refusal = await removeDependent(order, dependent);
    setRemoving(false);
    if (refusal) await tellFailure(refusal, 'Não foi possível excluir o dependente. Tente novamente.');
  };

  const ways = useStepSave({
    step,
    // True lets the step go on, false keeps the page.
    check: async () => {
      // In a change of data the server says what is missing, and of whom.
      if (!flow.edits && dependents.some(({ completo }) => completo === false)) {
        // Only a `completo` that is exactly false stops the step. One that is not set passes,
        // though its row shows the warning icon.
        await tellIncomplete('de todos os dependentes');
        return false;
      }
      // An empty list is allowed, but only after a confirmation: any choice other than "action"
      // keeps the page.
      if (dependents.length) return true;
      const question = await messageOf(flow, 'NAO_HA_DEPENDENTES');
      return (await showRequestText({ ...yesOrNo, ...question })) === 'action';
    },
  });
  return (
    <RequestStep title="Dependentes" step={step} {...ways} busy={ways.busy || removing}>
      <RichText>{text('conteudo1')}</RichText>
      <TolvButton look="secondary" title="Incluir dependente" onPress={() => open()} />
      {!dependents.length && <TolvText>Ainda não há dependentes incluídos.</TolvText>}
      <Rows>
        {dependents.map((dependent) => (
          <View key={dependent.id} style={styles.row}>
            <View style={styles.person}>
              <DependentRow dependent={dependent}>
                <View style={styles.buttons}>
                  <TolvTextButton
                    text={flow.edits ? 'Atualizar' : 'Editar'}
                    onPress={() => open(dependent.id)}
                  />
                  <TolvTextButton text="Excluir" onPress={() => remove(dependent)} />
                </View>
              </DependentRow>
            </View>
            {!dependent.completo && (
              <IconButton
                icon="triangle-alert"
                label="Faltam dados"
                color={colors.kumeraBrown}
                onPress={() => tellIncomplete('do dependente')}
              />
            )}
          </View>
        ))}
      </Rows>
    </RequestStep>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  person: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space.l },
});
