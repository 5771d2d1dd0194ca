/*
 * Builds the messages shown around a first request for a credential. The answers of the employer
 * check are made by crossing three work situations with the verdicts on the company;
 * requestMessages then adds its own records under the COD_CREDENCIAMENTO prefix, and two single
 * messages close the list. The button lists and the company lines are shared constants, so
 * changing one changes each message that uses it.
 */
import { site } from '../../utils/site.ts';
import type { TextRecord } from '../records.ts';
import { requestMessages } from './requestMessages.ts';

/**
 * The dollar names are plain text, not interpolation: without braces they stay as they are even
 * inside the template strings below, to be filled in later.
 */
const company = 'Empresa: $NOME_EMPRESA<br/>CNPJ: $CNPJ_EMPRESA';
/**
 * Returns a list with a single default button. Without a target, rota is an empty string and url
 * is undefined. The cast on url widens its type; from undefined alone the compiler would refuse
 * the string addresses passed below.
 */
const button = (texto: string, { rota = '', url = undefined as string | undefined } = {}) => [
  { padrao: true, texto, rota, url },
];
/**
 * The path is joined directly to site, so site has to end with a slash.
 */
const talkToUs = button('Fale conosco', { url: `${site}fale-conosco/` });
const goOn = button('Prosseguir', { rota: '/fluxo-credenciamento-renovacao' });
const atTheDesk = button('Agendar atendimento', { rota: '/agendamentos' });

/** What the employer check says, by the verdict on the company. */
const verdicts: Record<string, Omit<TextRecord, 'cod'>> = {
  HABILITADA: {
    titulo: 'Empresa habilitada',
    conteudo: `Você pode fazer a credencial do Tolv por esta empresa.<br/><br/>${company}`,
    icone: 'SUCESSO',
    botoes: goOn,
  },
  TOLV: {
    titulo: 'Você trabalha no Tolv',
    conteudo: 'Funcionários do Tolv têm direito à credencial. Siga com o pedido.',
    icone: 'SUCESSO',
    botoes: goOn,
  },
  DESABILITADA: {
    titulo: 'Empresa não habilitada',
    conteudo: `Esta empresa não dá direito à credencial plena, mas você pode aproveitar boa parte da nossa programação.<br/><br/>${company}`,
    botoes: button('Ok, entendi', { rota: '/home' }),
  },
  MIS: {
    titulo: 'Credencial de matrícula',
    conteudo: 'Pela atividade da sua empresa, a credencial é feita na inscrição em um curso ou atividade.',
    icone: 'ALERTA',
    botoes: button('Ver cursos e atividades', { url: `${site}cursos` }),
  },
  RESSALVA: {
    titulo: 'Precisamos conferir a empresa',
    conteudo:
      'Leve a sua carteira de trabalho à Central de Atendimento de uma unidade para fazer a credencial.',
    icone: 'ALERTA',
    botoes: atTheDesk,
  },
  FALE_CONOSCO: {
    titulo: 'Fale com a gente',
    conteudo: `Não conseguimos confirmar os dados desta empresa. Envie uma mensagem e ajudamos você.<br/><br/>${company}`,
    icone: 'ALERTA',
    botoes: talkToUs,
  },
};

/** Whoever does not work there any more shows the papers at the desk. */
const atDesk: Omit<TextRecord, 'cod'> = {
  titulo: 'Faça a credencial na unidade',
  conteudo: `Esta empresa dá direito à credencial. Como você não trabalha mais nela, leve os documentos à Central de Atendimento de uma unidade.<br/><br/>${company}`,
  icone: 'ALERTA',
  botoes: atTheDesk,
};

/**
 * Three situations times six verdicts give 18 records. TRABALHADOR with MIS becomes
 * COD_TRABALHADOR_EMPRESA_MIS, while FALE_CONOSCO goes without the EMPRESA part, as in
 * COD_APOSENTADO_FALE_CONOSCO. For the unemployed and the retired, HABILITADA and TOLV take the
 * atDesk text; the other verdicts read the same in the three situations.
 */
const employerCheck = ['TRABALHADOR', 'DESEMPREGADO', 'APOSENTADO'].flatMap((situation) =>
  Object.entries(verdicts).map(([verdict, text]) => ({
    cod: `COD_${situation}_${verdict === 'FALE_CONOSCO' ? verdict : `EMPRESA_${verdict}`}`,
    ...(situation !== 'TRABALHADOR' && ['HABILITADA', 'TOLV'].includes(verdict) ? atDesk : text),
  })),
);

const selfAccreditationMessages: TextRecord[] = [
  ...employerCheck,
  ...requestMessages('COD_CREDENCIAMENTO', 'credencial', 'toque em "Faça a sua credencial"'),
  {
    cod: 'COD_CREDENCIAMENTO_VISITANTE_VIROU_CREDENCIADO',
    titulo: 'Sua credencial está pronta!',
    conteudo: 'Parabéns! A sua credencial do Tolv foi aprovada e já está no aplicativo.',
    botao: 'OK, ENTENDI',
  },
  {
    cod: 'COD_CREDENCIAMENTO_TIPO_USUARIO_INVALIDO',
    titulo: 'Atenção',
    conteudo: 'Não há termo para aceitar neste cadastro.',
    botao: 'OK, ENTENDI',
  },
];

export default selfAccreditationMessages;
