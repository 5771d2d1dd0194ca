import type { CoursePreRequisite } from '#/services/onlineSubscriptions';
import { received } from '#/utils/received';

export type Question = {
  id: string | number;
  titulo?: string;
  /** In the title's place. */
  placeholder?: string;
  tipo: string;
  obrigatorio?: boolean;
  /** What stands there at first. */
  valor?: unknown;
  mensagemValidacao?: string;
  maxCaracteres?: number;
  mascara?: string;
  tooltip?: string;
  opcoes?: { texto?: string; selecionado?: boolean; tooltip?: string }[];
  cod?: string;
  maximoArquivos?: number;
  tiposDeUploads?: ('foto' | 'arquivo')[];
  /** Days before today can be chosen. */
  dataPassada?: boolean;
  minDate?: string;
  maxDate?: string;
};

export type Section = {
  titulo?: string;
  descricao?: string;
  tipo?: string;
  validacao?: string;
  perguntas?: Question[];
};

export type Questionnaire = { id: CoursePreRequisite['id']; sections: Section[] };

/** Some texts hold escape codes for letters, such as "u00e7", whose backslash has got lost. */
const repairs: [RegExp, string | ((whole: string, code: string) => string)][] = [
  [/\uFFFD/g, ' '],
  [/\\/g, ''],
  [/&#65533;/g, ''],
  [/u201[cd]/g, "'"],
  [/u0026/g, '&'],
  [/u003E/g, '>'],
  [/u003C/g, ''],
  [/u00([c-f][\da-f])/g, (_whole, code) => String.fromCharCode(Number.parseInt(code, 16))],
];

/** A text of a class as people should read it. */
export const cleanText = (text = '') =>
  repairs.reduce((clean, [from, to]) => clean.replace(from, to as string), text);

function parse(text: string): unknown {
  try {
    return JSON.parse(text, (_name, value) => (typeof value === 'string' ? cleanText(value) : value));
  } catch {
    return undefined;
  }
}

/** Gives nothing if the text can't be read. HTML becomes one section without questions. */
export function readQuestionnaire({ id, tipo, conteudo }: CoursePreRequisite): Questionnaire | undefined {
  const text = cleanText(conteudo);
  if (tipo === 'html') return { id, sections: [{ descricao: text }] };
  const found = parse(conteudo ?? '') ?? parse(text);
  return Array.isArray(found) ? { id, sections: received(found) } : undefined;
}

/** A question's name in the form, which holds all questionnaires of a class. */
export const keyOf = (questionnaire: Questionnaire, question: Question) =>
  `${questionnaire.id}/${question.id}`;

const isFollowUp = ({ validacao }: Section) => validacao === 'COD_VALIDA_PERGUNTA_SIM';
const questionsIn = ({ tipo, perguntas = [] }: Section) => (tipo === 'formulario' ? perguntas : []);

const firstSections = ({ sections }: Questionnaire) => sections.filter((section) => !isFollowUp(section));

/** The sections to show. Some appear only after a "Sim" to any question of the `page`. */
export function sectionsShown(
  questionnaire: Questionnaire,
  values: Record<string, unknown>,
  page = [questionnaire],
) {
  const saysYes = page.some((one) =>
    firstSections(one)
      .flatMap(questionsIn)
      .some((question) => question.tipo === 'RADIO_BUTTON' && values[keyOf(one, question)] === 'Sim'),
  );
  return saysYes ? questionnaire.sections : firstSections(questionnaire);
}

/** Every question that may be asked, or with `values` those that are. */
export const questionsOf = (
  questionnaire: Questionnaire,
  values?: Record<string, unknown>,
  page?: Questionnaire[],
) => (values ? sectionsShown(questionnaire, values, page) : questionnaire.sections).flatMap(questionsIn);
