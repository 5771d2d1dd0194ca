/*
 * Maps each question type to a set of functions that give its first value, draw its input, judge
 * whether a value is an answer and, where needed, reshape it for the server. `kindOf` picks the
 * set by the question's `tipo`. The form keeps a value in the shape its input works with, such as
 * a list of ticked texts, and `sent` is applied only when the answers are collected, after
 * `isAnswer` has agreed.
 */
import type { ReactElement } from 'react';
import { type Attachment, FileAttachedForm } from '#/components/FileAttachedForm';
import { CheckBox } from '#/components/form/CheckBox';
import { DateField } from '#/components/form/DateField';
import { LongText, withinLimit } from '#/components/form/LongText';
import { RadioGroup } from '#/components/form/RadioGroup';
import { TextField } from '#/components/form/TextField';
import type { useForm } from '#/components/form/useForm';
import { ChoiceBoxes } from '#/screens/Courses/enrolment/ChoiceBoxes';
import type { Question } from '#/screens/Courses/enrolment/questionnaire';
import { formatDateSendApi } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';

export type QuestionForm = ReturnType<typeof useForm<Record<string, any>>>;

export type QuestionField = {
  form: QuestionForm;
  name: string;
  question: Question;
  label: string;
  /** Tells which question a photo is being taken for. */
  askFor: (name: string) => void;
};

type Kind = {
  /** The value before anybody has answered. */
  first: (question: Question) => unknown;
  draw: (field: QuestionField) => ReactElement;
  /** Whether a value is an answer; blanks are none. */
  isAnswer: (value: any, question: Question) => boolean;
  /** Turns the value into what the server is sent. */
  sent?: (value: any) => unknown;
};

/**
 * Spread first into the text, day and time kinds, so whatever follows it there takes precedence. A
 * `valor` that is no string, such as the number 5, starts as an empty text. Trimming serves only
 * the check: " a " is sent with its spaces.
 */
const written = {
  first: ({ valor }: Question) => (typeof valor === 'string' ? valor : ''),
  isAnswer: (value: string) => !!value.trim(),
};

const shortText = (keyboard?: 'number-pad', usualMask?: string): Kind => ({
  ...written,
  // An empty `mascara` falls back to the usual mask as well. `onChangeText` has to come after the
  // spread field, or the field's own handler would replace the one that applies the limit.
  draw: ({ form, name, question: { mascara, maxCaracteres }, label }) => {
    const field = form.field(name);
    return (
      <TextField
        {...field}
        label={label}
        keyboard={keyboard}
        mask={mascara || usualMask}
        onChangeText={withinLimit(maxCaracteres, field.onChangeText)}
      />
    );
  },
});

/** The questionnaire holds days as "05/03/2015", `DateField` as "2015-03-05". */
const asDay = (valor: unknown) =>
  /^\d\d\/\d\d\/\d{4}$/.test(String(valor)) ? String(valor).split('/').reverse().join('-') : '';

/**
 * "2025-03-07T10:00:00" gives "2025-03-07". An empty text becomes undefined, so that the defaults
 * in `isAnswer` of the calendar apply to it.
 */
const dayIn = (date: string | undefined) => date?.slice(0, 10) || undefined;

/** The first and the last day that answer a question. */
const daysFor = ({ dataPassada, minDate, maxDate }: Question) => ({
  min: dataPassada ? dayIn(minDate) : formatDateSendApi(new Date()),
  max: dayIn(maxDate),
});

/**
 * "laudo médico.pdf" becomes "laudo-medico.pdf". The upload and the answer both take the name from
 * here, so they agree, and no name can contain the ", " that separates them in the answer.
 */
export const plainName = ({ filename, name = filename ?? '' }: Attachment) =>
  StringUtils.withoutAccents(name).replace(/[^\w.-]+/g, '-');

const kinds: Record<string, Kind> = {
  ENTRADA_TEXTO_CURTO: shortText(),
  ENTRADA_NUMERICO: shortText('number-pad'),
  DATA_NUMERICO: shortText('number-pad', masks.date),
  ENTRADA_TEXTO_LONGO: {
    ...written,
    draw: ({ form, name, question, label }) => (
      <LongText {...form.field(name)} label={label} mostLetters={question.maxCaracteres} />
    ),
  },
  DATA_CALENDARIO: {
    ...written,
    first: ({ valor }) => asDay(valor),
    sent: StringUtils.dateBRFormat,
    // In a browser one can also type a day that the picker does not offer.
    isAnswer: (value: string, question) => {
      // Days written year first compare as texts in the order of time. Without limits, "" comes
      // before "2025-03-07" and "9" after it. The earliest day is worked out anew at each check,
      // so today's date can stop being an answer after midnight.
      const { min = '', max = '9' } = daysFor(question);
      return !!value && value >= min && value <= max;
    },
    draw: ({ form, name, question, label }) => (
      <DateField {...form.choice(name)} {...daysFor(question)} label={label} />
    ),
  },
  DATA_CALENDARIO_HORARIO: {
    ...written,
    draw: ({ form, name, label }) => <DateField {...form.choice(name)} mode="time" label={label} />,
  },
  RADIO_BUTTON: {
    // Exactly "Sim" or "Não", as these are the two options and `sectionsShown` compares with
    // "Sim". Anything else, "sim" included, starts as no choice.
    first: ({ valor }) => (valor === 'Sim' || valor === 'Não' ? valor : null),
    isAnswer: (value) => !!value,
    draw: ({ form, name, label }) => (
      <RadioGroup
        {...form.choice(name)}
        label={label}
        showLabel
        inline
        options={['Sim', 'Não'].map((value) => ({ value, label: value }))}
      />
    ),
  },
  CHECK_BOX: {
    first: ({ opcoes = [] }) =>
      opcoes.filter(({ selecionado }) => selecionado).map(({ texto = '' }) => texto),
    isAnswer: (value: string[]) => value.length > 0,
    sent: (value: string[]) => value.join(', '),
    draw: ({ form, name, question: { opcoes = [] }, label }) => (
      <ChoiceBoxes {...form.choice(name)} label={label} options={opcoes} />
    ),
  },
  CHECK_BOX_UNICO: {
    first: ({ valor }) => valor === true,
    // An unticked box counts as unanswered, so it is left out instead of being sent as false.
    isAnswer: (value) => value === true,
    draw: ({ form, name, label }) => <CheckBox {...form.tick(name)} label={label} />,
  },
  ANEXAR_ARQUIVO: {
    first: () => [],
    isAnswer: (value: Attachment[]) => value.length > 0,
    // Only the names go into the answer; `sendFiles` uploads the files themselves.
    sent: (value: Attachment[]) => value.map(plainName).join(', '),
    draw: ({ form, name, question, label, askFor }) => (
      <FileAttachedForm
        {...form.choice(name)}
        onAsking={(asking) => askFor(asking ? name : '')}
        item={{ ...question, cod: question.cod ?? '', titulo: label }}
      />
    ),
  },
};

/** How a question is asked and answered, by its type. Questions of an unknown type are not asked. */
export const kindOf = ({ tipo }: Question): Kind | undefined => kinds[tipo];
