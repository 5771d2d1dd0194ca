/*
 * Asks the programme's questions and keeps the answers in the wizard's draft, with no copy of its
 * own. Each field shows what given() finds in the draft, and each change rebuilds the whole list
 * of answers through record(). Going on checks for empty answers, records once more and moves to
 * the term.
 */
import { useState } from 'react';
import { RadioGroup } from '#/components/form/RadioGroup';
import { TextField } from '#/components/form/TextField';
import { Intro } from '#/components/Intro';
import { Section } from '#/components/Section';
import { TolvTextButton } from '#/components/TolvTextButton';
import { warn } from '#/screens/Dental/askDental';
import type { Dental } from '#/screens/Dental/dental';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { go, useWizard } from '#/screens/Dental/wizard';
import type { DentalQuestion } from '#/services/dental';
import { useScreenText } from '#/store/texts';
import { StringUtils } from '#/utils/StringUtils';

/**
 * The first entry of RESPOSTAS decides the kind of the whole question. A question without entries
 * is neither kind and isn't asked.
 */
const isNumber = ({ RESPOSTAS }: DentalQuestion) => RESPOSTAS[0]?.RES_TIPO === '2';
const isChoice = ({ RESPOSTAS }: DentalQuestion) => RESPOSTAS[0]?.RES_TIPO === '1';

/** The health team's questions, answered once for the whole family. */
export default function Questionnaire({ programme }: Dental) {
  const { draft } = useWizard();
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_FORMULARIO_DSS', 'odonto');
  // Answers to a question filtered out here aren't lost: they count among the others below and
  // stay in the draft.
  const questions = (programme?.questionario ?? []).filter((one) => isNumber(one) || isChoice(one));
  // Errors stay hidden until the family first tries to go on.
  const [left, setLeft] = useState(false);
  /** The number that was typed, or the code of the chosen option: the first one until another is chosen. */
  const given = (question: DentalQuestion) => {
    // Codes are compared as strings, so 5 and "5" are the same question.
    const known = draft.answers.find((one) => String(one.QUEST_CODIGO) === String(question.QUEST_CODIGO));
    if (isNumber(question)) return known?.RESP_TEXTO ?? '';
    const codes = question.RESPOSTAS.map(({ RES_CODIGO }) => String(RES_CODIGO));
    // A recorded code that is no longer among the options falls back to the first: with options 7
    // and 8, a recorded 9 shows 7. The assertion holds because a choice question has at least one
    // entry.
    return codes.find((one) => one === String(known?.RESP_CODIGO)) ?? codes[0]!;
  };
  // A typed number travels as text next to the code of the question's first entry; a choice is
  // just its code. Leaving out the value takes the one on display.
  const answerOf = (question: DentalQuestion, value = given(question)) =>
    isNumber(question)
      ? {
          QUEST_CODIGO: question.QUEST_CODIGO,
          RESP_CODIGO: question.RESPOSTAS[0]!.RES_CODIGO,
          RESP_TEXTO: value,
        }
      : { QUEST_CODIGO: question.QUEST_CODIGO, RESP_CODIGO: value };
  /** Answers to questions that are no longer asked. They are sent back as they are. */
  const others = draft.answers.filter(
    (one) => !questions.some(({ QUEST_CODIGO }) => String(QUEST_CODIGO) === String(one.QUEST_CODIGO)),
  );
  /** Each answer goes into the draft at once, so that going back loses nothing. */
  const record = (changed?: DentalQuestion, value?: string) =>
    useWizard.setState({
      draft: {
        ...draft,
        answers: [...others, ...questions.map((one) => answerOf(one, one === changed ? value : undefined))],
      },
    });

  const goOn = () => {
    setLeft(true);
    // Choices always have a value, so only an empty number field stops here. A typed 0 is a
    // non-empty string and passes, and so does an empty list of questions.
    if (!questions.every((one) => given(one))) return;
    // Needed even if nothing was touched: a preselected first option is on display but not in the
    // draft until it is recorded.
    record();
    go('term');
  };
  return (
    <WizardStep next={button('inscricao-termo-aceite') || 'Continuar'} onNext={goOn}>
      <Intro title={title} text={questions.length ? text('texto1') : 'Não há nada para responder agora.'} />
      {questions.map((question) => {
        const { QUEST_CODIGO: code, QUEST_PERGUNTA: words, RESPOSTAS: options } = question;
        // Clearing a field passes an empty string, which is recorded as such; only undefined makes
        // answerOf fall back to the earlier answer.
        const change = (value: string) => record(question, value);
        const error = left && !given(question) ? 'Campo obrigatório' : undefined;
        // Typed text is cut to three characters, so 1234 is kept as 123.
        if (isNumber(question)) {
          return (
            <TextField
              key={code}
              label={words}
              value={given(question)}
              onChangeText={(typed) => change(StringUtils.getNumbers(typed).slice(0, 3))}
              keyboard="number-pad"
              error={error}
            />
          );
        }
        return (
          <Section key={code}>
            <RadioGroup
              label={words}
              showLabel
              options={options.map((one) => ({
                value: String(one.RES_CODIGO),
                label: one.RES_DESCRICAO ?? '',
              }))}
              value={given(question)}
              onChange={change}
              error={error}
            />
            {options.map(
              ({ RES_CODIGO, RES_DESCRICAO, RES_EXPLICACAO }) =>
                !!RES_EXPLICACAO && (
                  <TolvTextButton
                    key={RES_CODIGO}
                    text={`O que é "${RES_DESCRICAO}"?`}
                    onPress={() => warn(RES_EXPLICACAO, 'Explicação')}
                  />
                ),
            )}
          </Section>
        );
      })}
    </WizardStep>
  );
}
