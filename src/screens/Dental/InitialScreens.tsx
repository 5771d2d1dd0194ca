/*
 * Draws the home of the dental programme from three reads: access, inscription and programmes. The
 * outer component decides whether there is enough to show, and Programme then turns the access
 * data into a title, a reminder and up to two cards. The access code steers most of this: it picks
 * the text, tells whether the period is open and can shut the family out. The cards lead on to the
 * wizard or to the evaluations, or explain by a warning why they do not.
 */
import { Unanswered } from '#/components/Answered';
import { Card } from '#/components/Card';
import type { IconName } from '#/components/Icon';
import { LabelValues } from '#/components/LabelValues';
import { Outdated } from '#/components/Outdated';
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { warn } from '#/screens/Dental/askDental';
import { type Dental, NOT_ALLOWED, useDental } from '#/screens/Dental/dental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

const { getDateFormattedISO: day } = dateUtils;

/** The home of the dental programme. It leads to the family's inscription and to the evaluations. */
export default function InitialScreens() {
  const { access, inscription, programmes, saved, programme } = useDental();
  useReadOnFocus(access);
  useReadOnFocus(inscription);
  useReadOnFocus(programmes);
  const reads = [access, inscription, programmes];
  // Repeats all three reads together, whichever of them failed, so that the parts shown side by
  // side are renewed at the same time.
  const retry = () => Promise.all(reads.map(({ refetch }) => refetch()));
  // Right after a log-in the family's record may not be here yet, and with it who is the holder.
  const family = useFamilySync();
  const { mainUserLogged } = useRealm();
  // Three cases, in this order: without a logged user the family's sync is shown; with access data
  // and a fetched inscription the programme opens; otherwise the access error or the waiting is
  // shown. The inscription need only have been fetched, not hold data, so a failed read there
  // still opens the home, with the outdated hint above it.
  return (
    <Screen ground left="drawer" title="Odontologia">
      {!mainUserLogged ? (
        <Unanswered query={family} />
      ) : access.data && inscription.isFetched ? (
        <>
          {reads.some(({ error }) => error) && <Outdated retry={retry} />}
          <Programme access={access.data} saved={saved} programme={programme} />
        </>
      ) : (
        <Unanswered query={{ error: access.error, refetch: retry }} />
      )}
    </Screen>
  );
}

function Programme({ access, saved, programme }: Dental) {
  const navigation = dentalStack.useNavigation();
  const isHolder = !!useRealm().mainUserLogged?.ehTitular;
  const isOpen = access.cod?.endsWith('PERIODO_OK');
  // The text for "COD_INSCRICAO_…" has the code "INSCRICOES_…".
  const { title, text } = useScreenText(
    access.cod!.replace('COD_', '').replace('INSCRICAO', 'INSCRICOES'),
    'odonto',
  );
  // These two texts have fixed codes, whatever the access code is: the reminder and the
  // inscription's labels are needed even when the title comes from another code.
  const notice = useScreenText('INSCRICOES_ODONTO_PERIODO_OK', 'odonto');
  const mine = useScreenText('INSCRICOES_ODONTO_MINHA_INSCRICAO', 'odonto');
  // Holds the deadline only if confirming is allowed, nobody has confirmed yet and a deadline
  // exists. Otherwise it is some falsy value, hence the double negation where it is shown.
  const until =
    access.permiteReconfirmacaoInteresse && !saved?.tsReconfirmacao && access.prazoReconfirmacaoInteresse;

  // The order matters. NOT_ALLOWED stops even a family with an active inscription. Without an
  // active one, a closed period is explained first, and only in an open period does it count who
  // is the holder. With an active one a dependent gets through too, and MyInscription then limits
  // what they can do.
  const enrol = () => {
    if (access.cod === NOT_ALLOWED || (!access.possuiInscricaoAtiva && !isOpen)) return warn(text('texto1'));
    if (!access.possuiInscricaoAtiva && !isHolder) return warn('O titular da credencial inscreve a família.');
    return navigation.navigate('odontology');
  };
  // The details appear only for an active inscription. The programme's label is cut at the first
  // hyphen, so "12-Clínica" would show as "12", and the number falls back on the access data while
  // no saved inscription is there.
  const inscription = (
    <Card key="inscription" onPress={enrol}>
      <Way title="Inscrição" line="Credencial Tolv" />
      {access.possuiInscricaoAtiva && (
        <>
          <RichText>{mine.text('texto1')}</RichText>
          <LabelValues
            rows={[
              [mine.text('texto2'), programme?.identificacaoPrograma.split('-')[0]],
              [mine.text('texto3'), saved?.dtValidade && day(saved.dtValidade)],
              [mine.text('texto4'), saved?.numeroInscricao ?? access.numeroInscricao],
            ]}
          />
          {!!saved?.tsReconfirmacao && (
            <RichText style={theme.text.small}>
              {fill(mine.text('label-data-reconfirmacao'), {
                $DATA_RECONFIRMACAO: day(saved.tsReconfirmacao),
              })}
            </RichText>
          )}
        </>
      )}
    </Card>
  );
  // This is false when the family is not allowed or the card is not to be shown, and React then
  // draws nothing in its place. A visible card may still not allow booking; pressing it then
  // explains why.
  const evaluation = access.cod !== NOT_ALLOWED && access.exibeAgendamento && (
    <Card
      key="evaluation"
      onPress={
        access.permiteAgendamento
          ? () => navigation.navigate('odontologyHomeAgendamento')
          : () => warn(text('agendamento_indisponivel'))
      }
    >
      <Way icon="calendar-days" title="Agendamento" line="Selecionados para avaliação" />
    </Card>
  );
  // When the period to enrol is over, most people come for the evaluations.
  const isFirst = isOpen || access.possuiInscricaoAtiva || access.cod === NOT_ALLOWED;
  // The cards are drawn from an array so that their order can change, which is why each carries a
  // key.
  return (
    <>
      {!!until && (
        <RichText style={theme.text.strong}>
          {fill(notice.text(isHolder ? 'reconfirmacao-titular' : 'reconfirmacao-dependente'), {
            $PRAZO_RECONFIRMACAO: day(until),
          })}
        </RichText>
      )}
      <TolvText heading style={theme.text.title}>
        {title}
      </TolvText>
      {isFirst ? [inscription, evaluation] : [evaluation, inscription]}
    </>
  );
}

/**
 * The common face of both cards. The icon is optional: the inscription card leaves it out and the
 * evaluation card passes a calendar.
 */
const Way = ({ icon, title, line }: { icon?: IconName; title: string; line: string }) => (
  <Plate feature="dental" icon={icon}>
    <TolvText heading style={theme.text.heading}>
      {title}
    </TolvText>
    <TolvText>{line}</TolvText>
  </Plate>
);
