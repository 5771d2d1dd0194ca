/*
 * Takes the kinship and personal data of a dependent, and either changes an entry of the request
 * or adds one. The route's `id` gives the entry that the form starts from; without it the form is
 * blank. What is typed is compared with the people in the request, so that somebody already listed
 * is changed and not added twice. The step first checks the form, then fills a copy of the
 * request, and after saving goes on to the address page with the `id` found in the saved request.
 */
import { SelectPicker } from '#/components/form/SelectPicker';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { Section } from '#/components/Section';
import { useRealm } from '#/contexts/RealmContext';
import { addDependent, changeDependent, changeRequest } from '#/screens/Requests/changeRequest';
import { DependentHead } from '#/screens/Requests/dependents/DependentHead';
import { useDependent } from '#/screens/Requests/dependents/useDependent';
import { withoutOthers } from '#/screens/Requests/files/fileGroups';
import { lacksPapers } from '#/screens/Requests/files/readRefusal';
import { useFilling } from '#/screens/Requests/filling';
import { flows, messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { choices } from '#/screens/Requests/people/choices';
import { barrier, kinshipOf } from '#/screens/Requests/people/kinship';
import { PersonInputs } from '#/screens/Requests/people/PersonInputs';
import { fullName, recordOf } from '#/screens/Requests/people/person';
import { formToPerson, personToForm } from '#/screens/Requests/people/personForm';
import { missingBy, missingByDefault, personRules } from '#/screens/Requests/people/personRules';
import { fieldsToProve } from '#/screens/Requests/people/proof';
import { useFieldRules } from '#/screens/Requests/people/useFieldRules';
import { asOne, cpfOwner, whoIs } from '#/screens/Requests/people/whoIs';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { isBorn, isFilled } from '#/screens/Requests/steps/tellMissing';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import type { CredentialRequest } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

/** The first page of a dependent: what they are to the holder, who they are, and the documents for that. */
export default function DependentData() {
  const flow = useFlow();
  const { order, forms } = useFilling();
  const { id, dependent, goOn, remember } = useDependent();
  const { credentialList } = useRealm();
  const wanted = useFieldRules('DADOS_PESSOAIS', { ofDependent: true });
  // Whoever has a record in the credential list is treated as known: it settles `hasCPF`, which
  // text is shown, and whether documents are asked only for changed fields.
  const recorded = recordOf(credentialList, dependent);
  // That of a change of data is about what is known: of somebody new, the renewal's text fits.
  const isNew = flow.edits && !recorded;
  const { text } = useFlowText('DEPENDENTE_DADOS_PESSOAIS', isNew ? flows.RENOVACAO : undefined);
  const hasCPF = !!recorded?.user.cpf;
  const form = useForm(
    { kinship: dependent?.parentesco ?? '', ...personToForm(dependent ?? {}) },
    {
      kinship: (cod) => (cod ? undefined : 'Escolha o parentesco'),
      ...personRules(forms, flow.edits ? missingBy(wanted, 'dependent') : missingByDefault, {
        whom: 'dependent',
        hasCPF,
        future: flow.kind === 'RENOVACAO' ? 'Data inválida' : undefined,
      }),
    },
    useStepState('form', {}),
  );
  // The kinship is a field of this form but not of the person form, so it is split off before the
  // rest goes to the helpers for people.
  const { kinship: parentesco, ...person } = form.values;
  const rule = kinshipOf(forms, parentesco);
  const included = { form: person, dependent, hasCPF };
  const listed = whoIs(order, included);
  // What is typed may match another entry than the page's own. If the page is on entry 307 and the
  // match is 306, `known` joins the two, so that data and papers given under either are kept.
  const known = listed && dependent && listed !== dependent ? asOne(listed, dependent) : listed;

  // In a change of data, a member of the family needs documents only for what has changed.
  const isKnown = flow.edits && !!recorded && dependent?.parentesco === parentesco;
  // Gives true when nothing has to be proved, or else the fields that need documents. `dependent!`
  // holds because `fields` is filled only for a known member, and `isKnown` needs a dependent with
  // the same kinship as the form.
  const isProved = () => {
    const fields = isKnown
      ? fieldsToProve(dependent, { parentesco, ...formToPerson(person, dependent) })
      : [];
    if (!fields.length || !lacksPapers(forms, dependent!)) return true;
    return { asks: 'documents', of: dependent, fields } as const;
  };

  // The ids before the save. A new entry is sent without one, so the saved `id` that is not in
  // this list is theirs: with 11 and 12 before, and 11, 12 and 15 after, it is 15.
  const before = order.pedido.dependentes.map((one) => one.id);
  const idIn = ({ pedido }: CredentialRequest) =>
    listed?.id ?? pedido.dependentes.find((one) => !before.includes(one.id))?.id;

  // A new page on which nothing was changed. `fill` then gives the request back as it is, so that
  // leaving does not add a blank dependent.
  const isEmpty = !id && !Object.values(form.changed).some(Boolean);
  // Somebody new is asked for the papers of their kinship. For a known member the list is empty,
  // because `check` asks for documents by changed field.
  const ways = useStepSave({
    step: 'DEPENDENTE',
    of: { id: known?.id, anexos: known?.anexos },
    papers: isKnown ? [] : rule?.anexos,
    // The checks go from cheap to costly and the first that fails ends them: required fields, date
    // of birth, conflicts within the family, and last the documents.
    check: async () => {
      if (!(await isFilled(flow, form, 'DEPENDENTE_DADOS_PESSOAIS_CAMPOS_OBRIGATORIOS'))) return false;
      if (!(await isBorn(flow, person.birthdate))) return false;
      const reason = barrier(order, included, rule);
      if (!reason) return isProved();
      // There are no such messages for a change of data.
      const text = await messageOf(flow.edits ? flows.RENOVACAO : flow, reason);
      // The owner is named only when the number is in use; any other reason shows its message
      // unchanged.
      const owner = reason === 'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO' && cpfOwner(order, included);
      // It may be somebody who was taken out, and who is not in the list any more.
      const whose = owner ? `\n\nEle é de ${fullName(owner)}.` : '';
      await showRequestText({ ...text, messageDescription: `${text.messageDescription}${whose}` });
      return false;
    },
    fill: (held) => {
      if (isEmpty) return held;
      const { anexos: papers = [] } = known ?? {};
      // With the same kinship all papers stay. Another kinship has other document groups, so the
      // papers are sifted by its rule.
      const anexos = known?.parentesco === parentesco ? papers : withoutOthers(papers, rule?.anexos);
      // Somebody who was there before keeps what was not typed again.
      const typed = formToPerson({ ...personToForm(known ?? {}), ...form.changed }, known);
      // The later spread wins: values of `known` come first, then only the fields changed here.
      // Using all of `form.values` would let blanks of this page wipe what the joined entry holds.
      // `excluir: false` brings back somebody who was marked to leave.
      const change = { ...known, parentesco, ...typed, excluir: false, anexos };
      if (!listed) return addDependent(held, change);
      // Somebody who was taken out gets their old place back, and the new entry goes.
      const dependentes = held.pedido.dependentes.filter((one) => one.id !== id || one.id === listed.id);
      // With the page on 307 and a match on 306, the filter drops 307 and the change goes to 306.
      // If both are the same entry, nothing is dropped.
      return changeDependent(changeRequest(held, { dependentes }), listed.id, change);
    },
    // Puts the new `id` into the route, so that a later save from this page changes that entry and
    // does not add a second one.
    onKept: (kept) => {
      const whom = idIn(kept);
      if (whom) remember(whom);
    },
    onSaved: (saved) => goOn('dependentsAddress', idIn(saved)!),
  });
  return (
    <RequestStep
      title={dependent ? StringUtils.formatFullSocialName(dependent) : 'Incluir dependente'}
      {...ways}
    >
      <DependentHead
        page={1}
        kinship={parentesco}
        leave={ways.leave}
        picker={
          <SelectPicker
            {...form.choice('kinship')}
            label="Parentesco"
            options={choices(forms.parentescoDependente)}
          />
        }
      />
      <Section title="Dados pessoais do dependente">
        <RichText>{text('texto1')}</RichText>
        <PersonInputs
          whom="dependent"
          form={form as never}
          hasCPF={hasCPF}
          canBeAffective={parentesco === 'TUTELADO'}
        />
      </Section>
    </RequestStep>
  );
}
