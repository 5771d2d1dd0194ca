/*
 * Builds the titles, help texts and tooltips that go with the attachments and labels of a member's
 * request. `memberTags` writes the flow's name into the codes that differ between editing and
 * renewing, and leaves the consent labels and the dependents' documents with the same code in
 * both. Three small builders shape the entries from shared text pieces, so a change to one piece
 * reaches several tags. The default export is the renewal's set.
 */
import type { Tags } from '../records.ts';

type Tag = Tags['etiquetas'][number];

/**
 * Ends in two breaks because the instruction is appended directly after it. The personal document
 * tag spells out its own formats sentence, so a change here doesn't reach it.
 */
const formats = 'São aceitos arquivos nos formatos de JPG, JPEG, PNG ou PDF.<br/><br/>';
const digitalCard = 'Anexe PDF da Carteira de Trabalho digital emitido em até 30 dias';
export const internship = 'Anexe o contrato de estágio ou o PDF da Carteira de Trabalho digital';
/**
 * Stands apart from `cardHelp` because the employee's description puts the same steps between
 * sentences of its own.
 */
const steps =
  'No aplicativo Carteira de Trabalho Digital:<br/>1. Toque em "Enviar";<br/>2. Escolha os dados pessoais e os contratos de trabalho;<br/>3. Toque em "Enviar carteira de trabalho" e salve o PDF.';
const cardHelp = `${steps}<br/><br/>Depois, anexe o PDF aqui. Ele fica na pasta Downloads do celular.`;

/**
 * Without a fourth argument the tooltip repeats the description. The employee and intern card tags
 * pass `cardHelp`, so their tooltip explains how to get the PDF while the description says what it
 * proves.
 */
const attachment = (cod: string, titulo: string, descricao: string, tooltip = descricao): Tag => ({
  cod,
  titulo,
  descricao,
  tooltip,
  botao: 'OK, ENTENDI',
});
/**
 * The suffix must match one in `dependentAttachments` and in the kinships of requestForms.ts:
 * 'TUTELADO' gives ANEXO_DEPENDENTE_DOCUMENTO_TUTELADO in all three places.
 */
const dependent = (code: string, titulo: string, descricao: string) =>
  attachment(`ANEXO_DEPENDENTE_DOCUMENTO_${code}`, titulo, formats + descricao);
/**
 * Repeats the title as description and sets neither tooltip nor button.
 */
const label = (cod: string, titulo: string): Tag => ({ cod, titulo, descricao: titulo });

/**
 * With 'RENOVACAO' the first code becomes ANEXO_RENOVACAO_DOCUMENTO_PESSOAL, with 'EDICAO'
 * ANEXO_EDICAO_DOCUMENTO_PESSOAL. Each call returns a new object.
 */
export const memberTags = (flow: 'EDICAO' | 'RENOVACAO'): Tags => ({
  etiquetas: [
    attachment(
      `ANEXO_${flow}_DOCUMENTO_PESSOAL`,
      'Documento pessoal (Frente e verso)',
      'Anexe a imagem do documento pessoal com foto, frente e verso (RG, CNH ou RNE).<br/><br/>São aceitos arquivos nos formatos: JPG, JPEG, PNG ou PDF.',
    ),
    attachment(
      `ANEXO_${flow}_EMPREGADO_CTPS`,
      digitalCard,
      `O vínculo é comprovado pelo PDF da Carteira de Trabalho digital, emitido em até 30 dias.<br/><br/>${steps}<br/><br/>Depois, anexe o PDF aqui.`,
      cardHelp,
    ),
    attachment(
      `ANEXO_${flow}_ESTAGIARIO_CTPS`,
      internship,
      'Anexe todas as páginas do contrato de estágio ou, se o estágio está registrado na carteira, o PDF da Carteira de Trabalho digital.',
      cardHelp,
    ),
    attachment(
      `ANEXO_${flow}_ESTAGIARIO_DECLARACAO`,
      'Declaração de matrícula',
      `${formats}Anexe a declaração de matrícula da sua escola ou faculdade.`,
    ),
    attachment(`ANEXO_${flow}_TEMPORARIO_CTPS`, digitalCard, cardHelp),
    label(`LABEL_${flow}_FAIXA_SALARIAL`, 'Faixa salarial'),
    label(`LABEL_${flow}_RENDA_FAMILIAR`, 'Renda familiar'),
    label('LABEL_AUTORIZACAO_ENVIO_SMS', 'Autorizo receber SMS com informações do Tolv.'),
    label(
      'LABEL_AUTORIZACAO_ENVIO_NOTIFICACAO',
      'Autorizo receber Notificações pelo aplicativo Credencial Tolv com informações do Tolv',
    ),
    label('LABEL_AUTORIZACAO_ENVIO_EMAIL', 'Autorizo receber email com informações do Tolv.'),
    dependent(
      'PESSOAL',
      'Documento pessoal do dependente (Frente e verso)',
      'Anexe o documento de identidade do dependente: RG ou CNH.',
    ),
    dependent(
      'PESSOAL_MENOR_IDADE',
      'Documento pessoal do dependente (Frente e verso)',
      'Anexe o documento de identidade do dependente: RG ou certidão de nascimento.',
    ),
    dependent(
      'MATRICULA',
      'Comprovante de matrícula',
      'Anexe o comprovante de matrícula, ou de uma mensalidade recente, em curso superior, técnico, de pós-graduação (lato sensu, stricto sensu ou residência médica), pré-vestibular ou de educação de jovens e adultos.',
    ),
    dependent(
      'CASAMENTO',
      'Certidão de casamento ou declaração de união estável',
      'Anexe a certidão de casamento ou a declaração de união estável. A declaração deve ter o nome, o número do documento e a assinatura dos dois.',
    ),
    dependent(
      'VINCULO_NETO',
      'Documento de vínculo dos neto(a)',
      'Anexe um documento que comprove o parentesco com o titular.',
    ),
    dependent(
      'VINCULO_AVOS',
      'Documento de vínculo dos avó(ô)',
      'Anexe um documento que comprove o parentesco: RG, CNH ou certidão de nascimento.',
    ),
    dependent(
      'PADRASTO_MADRASTA',
      'Comprovante união',
      'Anexe o comprovante da união com o pai ou a mãe do titular.',
    ),
    dependent('TUTELADO', 'Comprovante de tutela', 'Anexe o termo de tutela.'),
    dependent('CURATELADO', 'Comprovante de curatela', 'Anexe o termo de curatela.'),
  ],
});

export default memberTags('RENOVACAO');
