/*
 * Collects the holder's kind of employment, the two incomes and the answer to the question that
 * the kind may bring. The form starts from the stored request, and the chosen kind decides at each
 * render which question is shown and which papers useStepSave is given. On saving, check validates
 * the form and fill writes its values into the holder's record. Incomes live in the form as titles
 * and are turned back into codes in fill.
 */
import { RadioGroup } from '#/components/form/RadioGroup';
import { SelectPicker } from '#/components/form/SelectPicker';
import { useForm } from '#/components/form/useForm';
import { LabelValues } from '#/components/LabelValues';
import { RichText } from '#/components/RichText';
import { Section } from '#/components/Section';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { changeHolder } from '#/screens/Requests/changeRequest';
import { isSameGroup, withoutOthers } from '#/screens/Requests/files/fileGroups';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow, useFlowText } from '#/screens/Requests/flows';
import { choices } from '#/screens/Requests/people/choices';
import { generalKind } from '#/screens/Requests/start/newRequest';
import { employmentRules, kindOf, questionOf } from '#/screens/Requests/steps/employment';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { isFilled } from '#/screens/Requests/steps/tellMissing';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { StringUtils } from '#/utils/StringUtils';

const step = 'VINCULO_EMPREGATICIO';

/**
 * The title serves as both value and label, so the form holds titles. Two entries with the same
 * title could not be told apart: the code of the first would be saved.
 */
const titles = (list: { titulo: string }[]) => list.map(({ titulo }) => ({ value: titulo, label: titulo }));

/** Where the holder works, what the family earns, and the papers that prove it. */
export default function EmploymentStep() {
  const flow = useFlow();
  const { order, forms, tags } = useFilling();
  const { mainUserLogged } = useRealm();
  const { titular } = order.pedido;
  // The comparison is exact after trimming, capitals and accents included. When it holds, the
  // income pickers are hidden and employmentRules lets both incomes pass; a missing description
  // counts as not being an employee.
  const isEmployee = mainUserLogged?.descricaoDaCredencial?.trim() === 'Titular - Funcionário Tolv';

  const intro = useFlowText(step);
  const check = useScreenText(`${flow.codes}_VINCULO_EMPREGATICO_VERIFICACAO`, flow.messages);
  const tooLow = useScreenText(`${flow.codes}_RENDA_FAMILIAR_MENOR_FAIXA_SALARIAL`, flow.messages);
  const company = {
    $NOME_EMPRESA: order.razaoSocial,
    $CNPJ_EMPRESA: StringUtils.cnpjFormat(order.cnpj),
  };

  const { infoSocioeconomica: income, perguntas = [] } = titular;
  // A stored kind that forms does not list starts as an empty string, so the person has to choose
  // again. For ctps the first answer that is not empty is taken, whichever question it belonged
  // to: answers of '' and then 'S' start the field as 'S'.
  const form = useForm(
    {
      employee: kindOf(forms, titular.tipo ?? '')?.cod ?? '',
      salaryrange: income?.faixaSalarial?.titulo ?? '',
      familyincome: income?.rendaFamiliar?.titulo ?? '',
      ctps: perguntas.find(({ resposta }) => resposta)?.resposta ?? '',
    },
    employmentRules(forms, isEmployee, tooLow.text('texto1')),
    useStepState('form', {}),
  );
  const { employee, salaryrange, familyincome, ctps } = form.values;
  // Kind and question follow the value in the form, not the stored one, so the papers, the
  // question and the section title change with the choice before anything is saved.
  const kind = kindOf(forms, employee);
  const question = questionOf(forms, employee);

  // Picking the same kind again keeps the answer. Another kind clears ctps, because the answer
  // belongs to the question of the kind before and could otherwise be saved under the new one.
  const choose = (cod: string) => {
    if (cod === employee) return;
    form.set('employee', cod);
    form.set('ctps', '');
  };
  const ways = useStepSave({
    step,
    // Documents that the organisation has dropped, or given no name, are not asked for.
    papers: kind?.anexos.filter((cod) =>
      [forms.anexo, tags].every((list) => list.some((one) => isSameGroup(one.cod, cod))),
    ),
    check: () => isFilled(flow, form, `${step}_CAMPOS_OBRIGATORIOS`),
    fill: (held) => {
      // Turns a title back into the pair that the request stores. A title that the list lacks
      // keeps its text and gets an undefined cod, as can happen with the empty titles of an
      // employee, whose pickers are hidden.
      const chosen = (list: { cod: string; titulo: string }[], titulo: string) => ({
        titulo,
        cod: list.find((one) => one.titulo === titulo)?.cod,
      });
      // With no question, or an empty answer, the last spread adds nothing, so changeHolder gets
      // no perguntas key at all rather than an empty list.
      const changed = changeHolder(held, {
        tipo: employee,
        anexos: withoutOthers(held.pedido.titular.anexos, kind?.anexos),
        infoSocioeconomica: {
          faixaSalarial: chosen(forms.faixaSalarial, salaryrange),
          rendaFamiliar: chosen(forms.rendaFamiliar, familyincome),
        },
        ...(question && ctps && { perguntas: [{ cod: question.cod, resposta: ctps }] }),
      });
      // The exact kind goes to the holder through changeHolder, while the request's own tipo gets
      // what generalKind makes of it.
      return { ...changed, tipo: generalKind(employee) };
    },
  });
  return (
    <RequestStep title="Vínculo empregatício" step={step} {...ways}>
      <RichText>{intro.text('texto1')}</RichText>
      <RichText>{fill(check.text('texto1'), company)}</RichText>
      <RadioGroup
        {...form.choice('employee')}
        label="Vínculo empregatício"
        options={choices(forms.tipoCliente)}
        onChange={choose}
      />
      <LabelValues
        rows={[
          ['Nome da empresa', order.razaoSocial],
          ['CNPJ', company.$CNPJ_EMPRESA],
        ]}
      />
      {!isEmployee && (
        <>
          <SelectPicker
            {...form.choice('salaryrange')}
            label="Faixa salarial"
            options={titles(forms.faixaSalarial)}
          />
          <SelectPicker
            {...form.choice('familyincome')}
            label="Renda familiar"
            options={titles(forms.rendaFamiliar)}
          />
        </>
      )}
      {(kind?.textoAnexos || question) && (
        <Section title={kind?.textoAnexos}>
          {question && (
            <>
              <TolvText>{question.conteudo}</TolvText>
              <RadioGroup
                {...form.choice('ctps')}
                label={question.conteudo}
                options={choices(question.opcoes)}
              />
            </>
          )}
        </Section>
      )}
    </RequestStep>
  );
}
