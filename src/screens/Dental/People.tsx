/*
 * Lets the family tick who takes part and turns the ticks into the draft's people. The service's
 * rules decide who is listed and who is barred, and the remote messages give the reason for a bar.
 * Ticks stay in form state until the button is pressed; goOn then merges them with what the draft
 * and the saved inscription already know of each person, and moves on to the periods.
 */
import { Answered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { PeopleChoice } from '#/components/PeopleChoice';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { warn } from '#/screens/Dental/askDental';
import type { Dental } from '#/screens/Dental/dental';
import { isIn } from '#/screens/Dental/inscription';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { copyOf, go, useFormState, useWizard } from '#/screens/Dental/wizard';
import { dentalService, type Patient } from '#/services/dental';
import { useAnswer } from '#/services/query';
import { findText, useScreenText } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';

/**
 * Starts a patient without periods and units, which is what makes the period summary ask for them.
 */
const newPatient = ({ credencial = 0, nomeDoCredenciado, credenciadoEmail, telefones }: Person): Patient => ({
  credencial,
  name: nomeDoCredenciado,
  email: credenciadoEmail ?? '',
  telefones: telefones ?? [],
  aceitaSms: false,
  periodos: [],
  unidades: [],
});

/** The family chooses who takes part. */
export default function People({ saved }: Dental) {
  const { credentialList } = useRealm();
  const eligible = useAnswer(dentalService.eligible);
  const reasons = useRemoteFile('odontoMessages');
  const { draft } = useWizard();
  const { title, text, button, record } = useScreenText(
    'INSCRICOES_ODONTO_SELECAO_NUCLEO_FAMILIAR',
    'odonto',
  );
  // Undefined until the first tick, and meanwhile the choice follows the draft. An empty array is
  // a real choice: everybody was unticked.
  const [changed, setChanged] = useFormState<number[] | undefined>('people', undefined);

  // Gives undefined both while the rules are unread and for a person the service doesn't list.
  const ruleOf = (credencial = 0) => eligible.data?.find((one) => one.credencial === credencial);
  // Having no rule isn't a bar here, but the choice below drops such a person unless already
  // enrolled. The reason INSCRICAO ATIVA doesn't bar either, so those with an active inscription
  // stay selectable.
  const isBarred = (credencial?: number) => {
    const rule = ruleOf(credencial);
    return !!rule && !rule.permiteInscricao && rule.motivo !== 'INSCRICAO ATIVA';
  };
  const family = credentialList ?? [];
  const isEnrolled = (credencial: number) =>
    saved?.inscritos.some((one) => isIn(one) && one.credencial === credencial);
  // The draft may begin with people who were cancelled and can't enrol again now.
  const chosen = (changed ?? draft.people.map(({ credencial }) => credencial)).filter(
    (one) => isEnrolled(one) || (ruleOf(one) && !isBarred(one)),
  );

  // Gives nothing for those who may be chosen; for the others, the message for the rule's reason,
  // or a general one.
  const why = ({ credencial }: Person) => {
    if (!isBarred(credencial)) return;
    const reason = findText(reasons, ruleOf(credencial)?.motivo ?? '');
    return {
      title: reason?.titulo ?? 'Atenção',
      messageDescription: reason?.conteudo ?? 'Esta pessoa não pode ser inscrita agora.',
    };
  };
  const goOn = () => {
    if (!chosen.length) return warn('Selecione, ao menos, um inscrito.');
    // The draft comes first because find takes the first match: periods or contacts changed in
    // this session win over the saved ones.
    const known = [...draft.people, ...(saved?.inscritos ?? []).map(copyOf)];
    // The result follows the order of the family list, not the order of ticking. The name comes
    // last in the spread, so the family list's name replaces an older one.
    const people = family
      .filter(({ user }) => chosen.includes(user.credencial ?? 0))
      .map(({ user }) => ({
        ...(known.find(({ credencial }) => credencial === user.credencial) ?? newPatient(user)),
        name: user.nomeDoCredenciado,
      }));
    // Somebody may be enrolled who is not in this phone's record of the family. They must not lose their place.
    const others = draft.people.filter(
      ({ credencial }) =>
        chosen.includes(credencial) && !family.some(({ user }) => user.credencial === credencial),
    );
    useWizard.setState({ draft: { ...draft, people: [...people, ...others] } });
    go('periods');
  };
  // No handler is given until the rules are there: without them the choice would shrink to those
  // already enrolled.
  return (
    <WizardStep
      next={button('continuar') || 'Continuar'}
      onNext={eligible.data && goOn}
      right={[{ icon: 'info', label: 'Saiba mais', onPress: () => warn(text('tela-info'), title, record) }]}
    >
      <Intro title={title} text={text('texto1')} />
      <Answered query={eligible}>
        {() => (
          <PeopleChoice
            people={family.filter(({ user }) => ruleOf(user.credencial))}
            chosen={chosen}
            onChange={setChanged}
            barred={why}
          />
        )}
      </Answered>
    </WizardStep>
  );
}
