/*
 * Joins the messages written for a data change with the general ones that `requestMessages` makes
 * for the same 'COD_EDICAO' prefix. The own texts come first, and a general one is kept only if
 * its code is not among them.
 */
import type { TextRecord } from '../records.ts';
import { requestMessages } from './requestMessages.ts';

/**
 * Marks such as $PROTOCOLO and $DATA_ENVIO are plain text here and have to be kept letter for
 * letter when the wording changes. The 7 days promised for an answer are also stated in the edit
 * screens.
 */
const own: TextRecord[] = [
  {
    cod: 'COD_EDICAO_VINCULO_EMPREGATICO_VERIFICACAO',
    titulo: 'Vínculo empregatício',
    conteudo: 'Confira os dados da sua empresa. Para mudar de empresa, faça uma renovação.',
  },
  {
    cod: 'COD_EDICAO_CONTATO_CAMPOS_OBRIGATORIOS',
    titulo: 'Atenção',
    conteudo: 'Preencha os campos obrigatórios indicados na tela.',
  },
  {
    cod: 'COD_EDICAO_DEPENDENTE_CAMPOS_OBRIGATORIOS',
    titulo: 'Atenção',
    conteudo: 'Faltam dados ou a foto. Toque em "Atualizar" para completar.',
  },
  {
    cod: 'COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO',
    titulo: 'Atenção',
    conteudo: 'Anexe o documento que comprova a alteração para continuar.',
  },
  {
    cod: 'COD_EDICAO_DATA_NASCIMENTO_MAIOR_DATA_ATUAL',
    titulo: 'Atenção',
    conteudo: 'Data de nascimento inválida',
  },
  {
    cod: 'COD_EDICAO_DADOS_TERMO_CIENCIA_CONFIRMACAO',
    titulo: 'Atenção',
    conteudo:
      'Depois de enviada, a solicitação não pode ser alterada até a resposta. Deseja enviar a sua solicitação agora?',
    botao1: 'Não',
    botao2: 'SIM',
  },
  {
    cod: 'COD_EDICAO_EM_ANALISE',
    titulo: 'Solicitação enviada',
    conteudo:
      '<b>Recebemos a sua solicitação de número $PROTOCOLO em $DATA_ENVIO.</b><br/><br/>A resposta chega em até 7 dias. Acompanhe em "Dados do credenciado", "Solicitações".',
  },
  {
    cod: 'COD_EDICAO_SUCESSO',
    titulo: 'Solicitação aprovada',
    conteudo:
      '<b>A sua solicitação de número $PROTOCOLO, enviada em $DATA_ENVIO, foi aprovada.</b><br/><br/>Os novos dados já valem. Veja os detalhes em "Dados do credenciado", "Solicitações".',
  },
  {
    cod: 'COD_EDICAO_FOTO_TIRAR_FOTO',
    titulo: 'Tirar foto',
    conteudo: 'Centralize o rosto na moldura.',
    botao: 'CAPTURAR',
  },
  {
    cod: 'COD_EDICAO_FOTO_CARREGAR_FOTO_ORIENTACAO',
    titulo: 'Atenção para a foto',
    conteudo:
      'Escolha uma foto recente, de frente e com boa luz. O rosto deve aparecer inteiro, sem óculos escuros, boné ou outra pessoa.',
    botao: 'CONTINUAR',
  },
];

/**
 * Taken from `own` itself, so a record added there replaces the general one of the same code with
 * no second list to update.
 */
const ownCodes = new Set(own.map(({ cod }) => cod));

/**
 * Without the filter, a code present in both sources would stand in the list twice, with two
 * different texts.
 */
const editMessages: TextRecord[] = [
  ...own,
  ...requestMessages('COD_EDICAO', 'alteração de dados').filter(({ cod }) => !ownCodes.has(cod)),
];

export default editMessages;
