import { site } from '../../utils/site.ts';
import type { TextRecord } from '../records.ts';
import { requestMessages } from './requestMessages.ts';

const company = 'Empresa: $NOME_EMPRESA<br/>CNPJ: $CNPJ_EMPRESA';
const button = (texto: string, url: string | null = null) => [{ padrao: true, texto, rota: '', url }];
const talkToUs = button('Fale conosco', `${site}fale-conosco/`);

/** What the employer check says, by the verdict on the company. */
const verdicts: Record<string, Omit<TextRecord, 'cod'>> = {
  HABILITADA: {
    titulo: 'Empresa habilitada',
    conteudo: `Você pode fazer a credencial do Tolv por esta empresa.<br/><br/>${company}`,
    botoes: button('Prosseguir'),
  },
  TOLV: {
    titulo: 'Você trabalha no Tolv',
    conteudo: 'Funcionários do Tolv têm direito à credencial. Siga com o pedido.',
    botoes: button('Prosseguir'),
  },
  DESABILITADA: {
    titulo: 'Empresa não habilitada',
    conteudo: `Esta empresa não dá direito à credencial plena, mas você pode aproveitar boa parte da nossa programação.<br/><br/>${company}`,
    botoes: button('Ok, entendi'),
  },
  MIS: {
    titulo: 'Credencial de matrícula',
    conteudo: 'Pela atividade da sua empresa, a credencial é feita na inscrição em um curso ou atividade.',
    botoes: button('Ver cursos e atividades', `${site}cursos`),
  },
  RESSALVA: {
    titulo: 'Precisamos conferir a empresa',
    conteudo:
      'Leve a sua carteira de trabalho à Central de Atendimento de uma unidade para fazer a credencial.',
    botoes: button('Ok, entendi'),
  },
  FALE_CONOSCO: {
    titulo: 'Fale com a gente',
    conteudo: `Não conseguimos confirmar os dados desta empresa. Envie uma mensagem e ajudamos você.<br/><br/>${company}`,
    botoes: talkToUs,
  },
};

const employerCheck = ['TRABALHADOR', 'DESEMPREGADO', 'APOSENTADO'].flatMap((situation) =>
  Object.entries(verdicts).map(([verdict, text]) => ({
    cod: `COD_${situation}_${verdict === 'FALE_CONOSCO' ? verdict : `EMPRESA_${verdict}`}`,
    ...text,
  })),
);

const selfAccreditationMessages: TextRecord[] = [
  ...employerCheck,
  ...requestMessages('COD_CREDENCIAMENTO', 'credencial'),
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
