/*
 * Holds what each class asks for before a subscription, and turns it into questions against which
 * answers can be checked. The title of a class picks its requirements, whose content is text
 * serialised once, when the module loads. questionsOf does not parse that text: it takes the same
 * sections by the requirement's id, so what is shown and what is checked agree as long as both
 * tables use the same ids.
 */
import type { Plan } from './plans.ts';

export type Question = {
  id: string;
  titulo: string;
  tipo: string;
  obrigatorio?: true;
  opcoes?: { id: string; texto: string }[];
  mensagemValidacao?: string;
  [more: string]: unknown;
};

type Section = {
  titulo: string;
  descricao: string;
  tipo?: string;
  /**
   * questionsOf only looks at whether this is set: a section that has it is conditional, whatever
   * the text says.
   */
  validacao?: string;
  perguntas: Question[];
};

/** One of the things that a class asks for: a questionnaire, a text to read, or the term. */
type Requirement = {
  id: number;
  codigo: string;
  tipo: 'json' | 'html';
  conteudo: string;
  textoAceite?: string;
};

/**
 * The const assertion keeps obrigatorio as the literal true that Question wants; a plain boolean
 * would not fit.
 */
const needed = { obrigatorio: true, mensagemValidacao: 'Responda para continuar.' } as const;
const yesOrNo = (id: string, titulo: string): Question => ({
  id,
  titulo,
  tipo: 'RADIO_BUTTON',
  opcoes: [],
  ...needed,
});

/** Writes letters with accents as escape codes, as older texts of the organisation do. */
const numbered = (text: string) =>
  text.replace(/[^\x20-\x7e]/g, (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`);

/**
 * With "Sim" for esforco or remedio, detalhes and consulta are required; otherwise they are still
 * returned, but as optional. ligar is optional either way.
 */
const health: Section[] = [
  {
    titulo: 'Sua saúde',
    descricao: numbered('Responda com atenção: as respostas ficam com a equipe da piscina.'),
    tipo: 'formulario',
    perguntas: [
      yesOrNo('esforco', 'Um médico já pediu para você fazer só exercícios "leves"?'),
      yesOrNo('remedio', 'Você toma algum remédio todos os dias?'),
    ],
  },
  {
    titulo: 'Conte um pouco mais',
    descricao: 'Assim a equipe sabe como ajudar.',
    tipo: 'formulario',
    validacao: 'COD_VALIDA_PERGUNTA_SIM',
    perguntas: [
      {
        id: 'detalhes',
        titulo: 'Qual é o cuidado ou o remédio?',
        tipo: 'ENTRADA_TEXTO_LONGO',
        maxCaracteres: 200,
        ...needed,
      },
      {
        id: 'consulta',
        titulo: 'Quando foi a última consulta?',
        tipo: 'DATA_CALENDARIO',
        dataPassada: true,
        ...needed,
      },
      {
        id: 'ligar',
        titulo: 'A que horas podemos ligar para você?',
        tipo: 'DATA_CALENDARIO_HORARIO',
      },
    ],
  },
];

/**
 * No section here is conditional, so the answer to touca changes nothing. The options are numbered
 * by position: "Boiar" gets "1" and "Ainda nada" gets "4", so a new one in the middle shifts the
 * ids after it.
 */
const swimming: Section[] = [
  {
    titulo: 'Na água',
    descricao: 'Para escolher a raia certa.',
    tipo: 'formulario',
    perguntas: [
      {
        id: 'nado',
        titulo: 'O que você já sabe fazer?',
        tipo: 'CHECK_BOX',
        opcoes: ['Boiar', 'Mergulhar', 'Nadar crawl', 'Ainda nada'].map((texto, i) => ({
          id: String(i + 1),
          texto,
        })),
        ...needed,
      },
      yesOrNo('touca', 'Você já tem touca?'),
      {
        id: 'emergencia',
        titulo: 'Telefone para emergências',
        tipo: 'ENTRADA_NUMERICO',
        mascara: '(99) 99999-9999',
        tooltip: 'De alguém que não esteja na piscina com você.',
      },
      {
        id: 'atestado',
        titulo: 'Atestado médico',
        tipo: 'ANEXAR_ARQUIVO',
        cod: 'ATESTADO',
        maximoArquivos: 2,
        tipos: ['pdf', 'jpg', 'jpeg', 'png'],
        tiposDeUploads: ['foto', 'arquivo'],
        anexos: [],
        ...needed,
      },
    ],
  },
];

/**
 * Kept unescaped, because termOf gives it out as it is; the list of requirements takes a copy
 * through numbered.
 */
const term =
  '<div style="font-family: Verdana,Geneva,sans-serif;"><h3>Termo de adesão</h3><p>A vaga é pessoal e não pode ser passada a outra pessoa.</p><p>Na piscina são obrigatórios a touca e o exame dermatológico em dia.</p><p>Três faltas seguidas sem aviso encerram a inscrição.</p></div>';

/** What somebody must answer, by class. The second questionnaire comes escaped as a whole. */
const requirements: Record<string, Requirement[]> = {
  Natação: [
    { id: 31, codigo: 'SAUDE', tipo: 'json', conteudo: JSON.stringify(health) },
    {
      id: 32,
      codigo: 'PISCINA',
      tipo: 'json',
      conteudo: numbered(JSON.stringify(swimming)).replaceAll('"', '\\"'),
    },
    {
      id: 33,
      codigo: 'TERMO_ADESAO',
      tipo: 'html',
      conteudo: numbered(term),
      textoAceite: numbered('Li e aceito o termo de adesão'),
    },
  ],
  Judô: [
    {
      id: 34,
      codigo: 'UNIFORME',
      tipo: 'html',
      conteudo: '<p>Nas duas primeiras aulas, venha com roupa de ginástica. Depois, traga o quimono.</p>',
    },
  ],
};

/**
 * Keyed by requirement id. An id that is absent here gets a single acceptance box from
 * questionsOf, so a new questionnaire needs an entry.
 */
const questionnaires: Record<number, Section[]> = { 31: health, 32: swimming };

/**
 * Matches the title exactly, accents included; a class without an entry asks for nothing.
 */
export const requirementsOf = ({ titulo }: Plan) => requirements[titulo] ?? [];

export const isTerm = ({ codigo }: Requirement) => codigo === 'TERMO_ADESAO';

/** The term of a class as a page of its own. */
export const termOf = (plan: Plan) => (requirementsOf(plan).some(isTerm) ? term : undefined);

/** What must be answered before a subscription: all but texts to read. */
export const isAsked = (requirement: Requirement) => isTerm(requirement) || requirement.tipo === 'json';

/** All questions. Those of some sections must only be answered after a "Sim". */
export function questionsOf({ id }: Requirement, given: Record<string, unknown> = {}): Question[] {
  const sections = questionnaires[id];
  if (!sections) return [{ id: 'aceite', titulo: '', tipo: 'CHECK_BOX_UNICO', obrigatorio: true }];
  // Only unconditional sections count, so an answer inside a conditional section cannot make that
  // section required.
  const saysYes = sections
    .filter(({ validacao }) => !validacao)
    .flatMap(({ perguntas }) => perguntas)
    .some((one) => one.tipo === 'RADIO_BUTTON' && given[one.id] === 'Sim');
  // The relaxed questions are copies, as the sections are shared by all calls and must keep their
  // own obrigatorio.
  return sections.flatMap(({ validacao, perguntas }) =>
    validacao && !saysYes ? perguntas.map((one) => ({ ...one, obrigatorio: undefined })) : perguntas,
  );
}
