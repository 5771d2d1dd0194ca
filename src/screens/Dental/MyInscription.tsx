/*
 * Shows the inscription as saved, person by person, with the actions the user may take on it.
 * Cancelling one person is done here and goes through changeDental. Editing the family or
 * confirming interest starts a new draft from a fresh read and hands over to the wizard's steps. A
 * dependent can look at everything, but gets no links on the people and a warning instead of a
 * draft. The access data decides whether the edit button and the confirmation box work at all.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/Loading';
import { Outdated } from '#/components/Outdated';
import { RichText } from '#/components/RichText';
import { Rows } from '#/components/Rows';
import { StateStrip } from '#/components/StateStrip';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { tell } from '#/contexts/tell';
import { askDental, warn } from '#/screens/Dental/askDental';
import { changeDental, tellUndone } from '#/screens/Dental/changeDental';
import { type Dental, markCancelled, refreshDental, useDental } from '#/screens/Dental/dental';
import { isIn } from '#/screens/Dental/inscription';
import { PatientCell } from '#/screens/Dental/PatientCell';
import { useNameOf } from '#/screens/Dental/useNameOf';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { beginDraft, go, type Step } from '#/screens/Dental/wizard';
import { periodsInWords, unitsInWords } from '#/screens/Dental/words';
import { dentalService, type Patient } from '#/services/dental';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

const { getDateFormattedISO: day } = dateUtils;

/** The family's inscription, as the server has it. */
export default function MyInscription({ access, saved }: Dental) {
  const { mainUserLogged: user } = useRealm();
  // True only for a known user who is not the holder; while no user is known, nobody is treated as
  // a dependent.
  const isDependent = !!user && !user.ehTitular;
  const { inscription: query } = useDental();
  const nameOf = useNameOf();
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_MINHA_INSCRICAO', 'odonto');
  const [busy, setBusy] = useState(false);

  const cancel = async ({ credencial, codigoInscrito }: Patient) => {
    if (!(await askDental('INSCRICOES_ODONTO_CANCELAR_INSCRICAO', { who: nameOf(credencial) }))) return;
    setBusy(true);
    const outcome = await changeDental(query, {
      kind: 'inscription',
      wish: { cancelled: credencial },
      // The server call names the person by codigoInscrito, while the draft, the question and the
      // check afterwards go by credencial.
      send: () => dentalService.cancel({ path: { id: saved?.numeroInscricao, person: codigoInscrito } }),
      codes: ['COD_INSCRICAO_ODONTO_CANCELAMENTO_OK'],
      // A cancelled person may stay in the list, so being listed is not enough to count: the entry
      // must still be in. If 12 is listed but no longer in, the cancellation is made.
      isMade: (now) => !now?.inscritos.some((one) => one.credencial === credencial && isIn(one)),
    });
    setBusy(false);
    if (outcome.step !== 'made') return tellUndone(outcome, 'Não foi possível cancelar a inscrição.');
    // The local mark comes first and the refresh is not awaited, so the list need not wait for the
    // server to show the cancellation.
    markCancelled(credencial);
    refreshDental();
  };
  /** Reads the inscription again first: a change made on another device must not be undone. */
  const begin = (step: Step, forOthers: string) => async () => {
    // Checked before the read, so a dependent gets the explanation at once and no draft is begun.
    if (isDependent) return warn(forOthers);
    const { data, error } = await query.refetch();
    if (error) return tell(error);
    // Only people still in enter the draft, so someone cancelled earlier is not enrolled again by
    // an edit. With 11 in and 12 cancelled, the draft starts with 11 alone. No inscription gives
    // an empty draft.
    beginDraft(data?.inscritos.filter(isIn) ?? [], data?.questionarioRespostas);
    // Comes after the draft is begun, because the step reads its people from it.
    go(step);
  };
  const edit = begin('people', 'Só o titular da credencial pode mudar a inscrição da família.');
  const reconfirm = begin('interest', 'Só o titular da credencial pode confirmar o interesse da família.');
  // Both the inscription and the access data must allow it. Otherwise onNext stays undefined and
  // the edit cannot be started.
  const mayEdit = saved?.editavel && access.permiteAlterarInscricao;
  // Switches the box between two looks: without a time it offers a first confirmation as the
  // primary button; with one it shows the date and offers to edit. Both start the same draft.
  const confirmedAt = saved?.tsReconfirmacao;
  // After a failed read the saved people stay visible under the outdated hint. The loading sign
  // appears only when there is nothing saved to show yet.
  return (
    <WizardStep
      title={title || 'Inscrição odontologia'}
      busy={busy}
      next={button('editar-inscricao-geral') || 'Editar inscrição'}
      onNext={mayEdit ? edit : undefined}
    >
      {query.error && <Outdated retry={query.refetch} />}
      {!saved && query.isFetching && <Loading />}
      {saved && access.permiteReconfirmacaoInteresse && (
        <View style={styles.box}>
          <RichText>
            {fill(text('reconfirmacao-interesse-titular'), {
              $PRAZO_RECONFIRMACAO:
                access.prazoReconfirmacaoInteresse && day(access.prazoReconfirmacaoInteresse),
            })}
          </RichText>
          {!!confirmedAt && (
            <RichText>{fill(text('data-reconfirmacao'), { $DATA_RECONFIRMACAO: day(confirmedAt) })}</RichText>
          )}
          <TolvButton
            look={confirmedAt ? 'secondary' : 'primary'}
            title={
              confirmedAt
                ? button('editar-reconfirmacao-curta') || 'Editar'
                : button('reconfirmar-interesse') || 'Confirmar interesse'
            }
            onPress={reconfirm}
          />
        </View>
      )}
      <Rows>
        {saved?.inscritos.map((person) => (
          <PatientCell
            key={person.credencial}
            patient={person}
            state={<StateStrip state={isIn(person) ? 'done' : 'off'} text={person.situacao || 'Cancelado'} />}
            links={
              isIn(person) && !isDependent
                ? [
                    {
                      text: button('cancelar-inscricao-credenciado') || 'Cancelar',
                      // Both links need a person still in and a user who is not a dependent. A
                      // cancelled person gets an empty list and, if its time is known, a line
                      // saying when.
                      onPress: () => cancel(person),
                    },
                    {
                      text: button('editar-contatos-credenciado') || 'Editar contatos',
                      // Editing contacts goes straight to its step with the credential and, unlike
                      // the other edits, begins no draft here.
                      onPress: () => go('contactEdit', person.credencial),
                    },
                  ]
                : []
            }
            rows={[
              [text('texto5'), periodsInWords(person)],
              [text('texto6'), unitsInWords(person)],
            ]}
          >
            {!isIn(person) && !!person.tsCancelamento && (
              <TolvText>
                {`Cancelamento feito em ${dateUtils.getDateStringFormatted(person.tsCancelamento, "dd/MM/yyyy 'às' HH:mm")}`}
              </TolvText>
            )}
          </PatientCell>
        ))}
      </Rows>
    </WizardStep>
  );
}

/**
 * The box that sets the confirmation of interest apart from the list of people.
 */
const styles = StyleSheet.create({
  box: {
    gap: theme.gap,
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.ground,
  },
});
