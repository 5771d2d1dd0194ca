/*
 * Holds the labels and hints of the request form as one list of tags. Tags for attachments are
 * built by attachment, which adds a common prefix and the accepted formats, and the other tags by
 * label, which takes the code whole.
 */
import type { Tags } from '../records.ts';

/**
 * Shown at the end of each attachment hint. It is only text and checks no file.
 */
const formats = 'São aceitos arquivos nos formatos JPG, JPEG, PNG ou PDF.';
/**
 * Expects the code without its prefix: EMPREGADO_CTPS becomes ANEXO_CREDENCIAMENTO_EMPREGADO_CTPS.
 * The formats follow the description after an empty line made with HTML breaks.
 */
const attachment = (code: string, titulo: string, descricao: string) => ({
  cod: `ANEXO_CREDENCIAMENTO_${code}`,
  titulo,
  descricao: `${descricao}<br/><br/>${formats}`,
});
/**
 * Without a description the title serves for both, as in the three consents to receive messages,
 * whose sentence is the whole label.
 */
const label = (cod: string, titulo: string, descricao = titulo) => ({ cod, titulo, descricao });

const tagsMessages: Tags = {
  etiquetas: [
    attachment('DOCUMENTO_PESSOAL', 'Documento pessoal (Frente e verso)', 'Anexe RG, CNH ou RNE com foto.'),
    attachment(
      'EMPREGADO_CTPS',
      'Carteira de Trabalho',
      'Anexe o PDF da Carteira de Trabalho digital ou as páginas da foto, dos dados e do contrato atual.',
    ),
    attachment(
      'ESTAGIARIO_CTPS',
      'Carteira de Trabalho do estágio',
      'Anexe as páginas da Carteira de Trabalho em que consta o estágio.',
    ),
    attachment(
      'ESTAGIARIO_DECLARACAO',
      'Declaração de matrícula',
      'Anexe a declaração de matrícula da sua escola ou faculdade.',
    ),
    attachment(
      'ESTAGIARIO_CONTRATO',
      'Contrato de estágio',
      'Anexe todas as páginas do contrato de estágio.',
    ),
    attachment(
      'TEMPORARIO_CTPS',
      'Carteira de Trabalho ou contrato temporário',
      'Anexe a Carteira de Trabalho ou o contrato de trabalho temporário.',
    ),
    label('LABEL_CREDENCIAMENTO_FAIXA_SALARIAL', 'Faixa salarial', 'O seu salário bruto por mês.'),
    label(
      'LABEL_CREDENCIAMENTO_RENDA_FAMILIAR',
      'Renda familiar',
      'A soma do que todos da casa ganham por mês.',
    ),
    label('LABEL_AUTORIZACAO_ENVIO_SMS', 'Autorizo receber SMS com informações do Tolv.'),
    label(
      'LABEL_AUTORIZACAO_ENVIO_NOTIFICACAO',
      'Autorizo receber Notificações pelo aplicativo Credencial Tolv com informações do Tolv',
    ),
    label('LABEL_AUTORIZACAO_ENVIO_EMAIL', 'Autorizo receber email com informações do Tolv.'),
  ],
};

export default tagsMessages;
