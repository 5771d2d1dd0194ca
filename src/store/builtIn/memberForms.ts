/*
 * Builds a complete set of forms for one of two flows, whose name is placed inside the codes. With
 * 'RENOVACAO', the employee's attachment becomes ANEXO_RENOVACAO_EMPREGADO_CTPS both in the
 * attachment list and in the kind of client that refers to it, and the shared forms are asked for
 * with COD_RENOVACAO. The internship question is the exception: its code has no flow in it, so it
 * is the same in both flows. Each call creates new outer lists, and the shared forms are spread
 * last, so they win on equal keys.
 */
import type { Forms } from '../records.ts';
import { internship } from './renewalTags.ts';
import { attachment, commonForms, dependentAttachments, pdfOnly } from './requestForms.ts';

/**
 * Shown as the placeholder of the employee's work card. The thirty days are only wording here;
 * this module sets no rule on the age of the file.
 */
const digitalCard = 'Anexe PDF da Carteira de Trabalho digital emitido em até 30 dias';
/**
 * Tooltip that goes with the placeholder above; it describes getting a PDF, in line with the
 * pdfOnly settings spread into the same attachment.
 */
const cardHelp =
  'Abra o aplicativo Carteira de Trabalho Digital, toque em "Enviar" e salve o PDF. Depois, toque aqui e escolha o arquivo na pasta Downloads do celular.';
/**
 * Returns a new empty anexos array on each call, so attachments do not share one through this
 * helper. In the employee's attachment the result is spread after pdfOnly and the file limit, so
 * its three fields would win over equal names there.
 */
const box = (placeholder: string, tooltip: string) => ({ anexos: [], placeholder, tooltip });

/** The forms by which a member renews the credential or changes the registered data. */
export const memberForms = (flow: 'EDICAO' | 'RENOVACAO'): Forms => ({
  anexo: [
    attachment(
      `ANEXO_${flow}_DOCUMENTO_PESSOAL`,
      box('Documento pessoal (Frente e verso)', 'Anexe a imagem do RG, da CNH ou do RNE, frente e verso.'),
    ),
    attachment(`ANEXO_${flow}_EMPREGADO_CTPS`, {
      ...pdfOnly,
      maximoArquivos: 1,
      ...box(digitalCard, cardHelp),
    }),
    attachment(
      `ANEXO_${flow}_ESTAGIARIO_CTPS`,
      box(
        internship,
        'Anexe todas as páginas do contrato de estágio ou o PDF da Carteira de Trabalho digital.',
      ),
    ),
    attachment(
      `ANEXO_${flow}_ESTAGIARIO_DECLARACAO`,
      box('Declaração de matrícula', 'Anexe a declaração de matrícula da sua escola ou faculdade.'),
    ),
    attachment(`ANEXO_${flow}_TEMPORARIO_CTPS`, pdfOnly),
    attachment(`ANEXO_${flow}_FOTO_ORIGINAL`, { maximoArquivos: 1 }),
    attachment(`ANEXO_${flow}_FOTO_CROPADA`, { maximoArquivos: 1 }),
    ...dependentAttachments,
  ],
  pergunta: [
    {
      cod: `PERGUNTA_${flow}_EMPREGADO_CTPS`,
      conteudo: 'Escolha a sua Carteira de Trabalho (CTPS)',
      descricao:
        'CTPS Física: páginas da foto, dos dados e do contrato atual.<br/>CTPS Digital: o PDF do aplicativo.',
      opcoes: [
        { cod: 'CTPS_FISICA', titulo: 'CTPS Física' },
        { cod: 'CTPS_DIGITAL', titulo: 'CTPS Digital' },
      ],
      obrigatorio: true,
    },
    {
      cod: 'PERGUNTA_ESTAGIARIO_EMPREGADO_CTPS',
      conteudo: 'Anexar documento',
      descricao:
        'Contrato de estágio: todas as páginas.<br/>Carteira Profissional: as páginas em que consta o estágio.',
      opcoes: [
        { cod: 'ESTAGIO_CONTRATO', titulo: 'Contrato de estágio' },
        { cod: 'ESTAGIO_CTPS', titulo: 'Contrato de estágio na Carteira Profissional' },
      ],
      obrigatorio: true,
    },
    {
      cod: `PERGUNTA_${flow}_TEMPORARIO_CTPS`,
      conteudo: 'Anexar documento',
      descricao: 'CTPS Digital: o PDF do aplicativo.',
      opcoes: [{ cod: 'CTPS_DIGITAL', titulo: 'CTPS Digital' }],
      obrigatorio: true,
    },
  ],
  tipoCliente: [
    {
      cod: 'TRABALHADOR_EMPREGADO',
      titulo: 'Sou empregado(a)',
      descricao: '',
      textoAnexos: 'Carteira de Trabalho (CTPS)',
      anexos: [`ANEXO_${flow}_EMPREGADO_CTPS`],
    },
    {
      cod: 'TRABALHADOR_ESTAGIARIO',
      titulo: 'Sou estagiário(a)',
      descricao: '',
      textoAnexos: 'Comprovação do estágio',
      perguntas: ['PERGUNTA_ESTAGIARIO_EMPREGADO_CTPS'],
      anexos: [`ANEXO_${flow}_ESTAGIARIO_CTPS`, `ANEXO_${flow}_ESTAGIARIO_DECLARACAO`],
    },
    {
      cod: 'TRABALHADOR_TEMPORARIO',
      titulo: 'Sou temporário(a)',
      descricao: '',
      textoAnexos: 'Carteira de Trabalho (CTPS)',
      anexos: [`ANEXO_${flow}_TEMPORARIO_CTPS`],
    },
  ],
  ...commonForms(`COD_${flow}`),
});
