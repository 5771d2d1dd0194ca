/*
 * Assembles one flat list of general texts: the records of the first list, then the internal
 * error, the home and credential notices, and the payment results. Plain notices go through a
 * helper that gives them a button, and card results and refused payment methods are generated from
 * short tables of code parts. Records that need other fields are written out as objects and get no
 * default button. Codes are put together from strings, so searching for a full code may find
 * nothing here.
 */
import type { TextRecord } from '../records.ts';
import firstGeneral from './firstGeneral.ts';

/**
 * Label that the helper below puts in the botao field unless the extra fields replace it.
 */
const OK = 'Ok, entendi';
/**
 * The extra fields are spread last, so they win over the four set here. A record that passes only
 * botao1 and botao2, such as the one for deleting a saved card, therefore still carries botao with
 * the default label, whereas passing botao itself would replace it.
 */
const message = (cod: string, titulo: string, conteudo: string, more: object = {}): TextRecord => ({
  cod,
  titulo,
  conteudo,
  botao: OK,
  ...more,
});

/** How a card payment ended; credit and debit cards have texts of their own. */
const cardPayment = (code: string, titulo: string, conteudo: string) =>
  ['', '_CREDITO', '_DEBITO'].map((kind) => message(`COD_PAGAMENTO_CARTAO_${code}${kind}`, titulo, conteudo));

/** Said when one of the chosen items can't be paid in the way that was touched. */
const notAllowed = [
  ['CREDITO', 'cartão de crédito'],
  ['DEBITO', 'cartão de débito'],
  ['BOLETO', 'boleto'],
].map(([method, name]) =>
  message(
    `COD_PAGAMENTO_${method}_NAO_PERMITIDO`,
    'Escolha outra forma de pagamento',
    `Um dos itens escolhidos não pode ser pago com ${name}.`,
  ),
);

/**
 * The order is kept as written, with the first list ahead of everything else. Each cardPayment
 * call adds three records with the same title and text: 'NEGADO' gives COD_PAGAMENTO_CARTAO_NEGADO
 * and the same code ending in _CREDITO and _DEBITO, so the four calls add twelve. The refused
 * methods add three more, whose codes have no CARTAO part, as in
 * COD_PAGAMENTO_CREDITO_NAO_PERMITIDO. The invalid file text ends in a colon, so it reads as
 * unfinished unless something follows it.
 */
const general: TextRecord[] = [
  ...firstGeneral,
  message('500', 'Erro interno', 'Infelizmente ocorreu um erro interno em nossos serviços.'),

  // Home and credential
  {
    cod: 'COD_MENSAGEM_INICIAL_APLICATIVO',
    titulo: 'Cuidar de todos',
    conteudo1:
      '<p>Para entrar nas unidades do Tolv, tenha o seu comprovante de vacinação em dia.</p><p>Ele pode ser pedido na entrada, em papel ou no celular.</p>',
    conteudo2: 'Estou ciente e com a vacinação em dia',
    textoBotao: 'Continuar',
  },
  {
    cod: 'CONSTANTE_CREDENCIAL_ABRANGENCIA_VALIDADE',
    titulo: 'Validade por abrangência',
    CONSTANTE_CREDENCIAL_ABRANGENCIA_VALIDADE: [
      { codigo: 'NACIONAL', descricao: 'Validade nacional:' },
      { codigo: 'ESTADUAL', descricao: 'Validade estadual:' },
    ],
  },
  message(
    'COD_FACA_SUA_CREDENCIAL_AVISO',
    'Antes de começar',
    'Tenha em mãos um documento com foto e a Carteira de Trabalho. O pedido leva cerca de 10 minutos e pode ser continuado depois.',
    { textoBotao1: 'Começar' },
  ),
  message(
    'COD_CREDENCIADO_RENOVACAO_EM_ANALISE',
    'Renovação em análise',
    'O seu pedido de renovação já foi enviado e está em análise. A resposta chega em até 7 dias.',
  ),
  message(
    'COD_RENOVACAO_POR_DOIS_ANOS',
    'Renovação por dois anos',
    'Para renovar por dois anos, agende um horário na Central de Atendimento e leve os documentos originais.',
  ),
  message(
    'COD_TERMO_CIENCIA_MATRICULA_DEPENDENTE_NAO_ENCONTRADO',
    'Nenhum termo pendente',
    'Não há termo para aceitar nesta credencial.',
  ),

  message(
    'COD_ANEXO_INVALIDO',
    'Arquivo não aceito',
    'Envie uma imagem (JPG ou PNG) ou um PDF. Não conseguimos usar este arquivo:',
  ),

  // Payments
  ...cardPayment('APROVADO', 'Pagamento aprovado', 'Tudo certo! O comprovante está em Pagamentos.'),
  ...cardPayment(
    'AGUARDANDO_CONFIRMACAO',
    'Aguardando a confirmação',
    'O banco ainda não confirmou o pagamento. Acompanhe em Pagamentos e não pague de novo.',
  ),
  ...cardPayment(
    'NEGADO',
    'Pagamento não aprovado',
    'O banco recusou o pagamento. Confira os dados ou use outro cartão.',
  ),
  ...cardPayment(
    'ERRO',
    'Pagamento não concluído',
    'Confira em Pagamentos se ele foi feito antes de tentar de novo.',
  ),
  message('COD_PAGAMENTO_BOLETO_APROVADO', 'Boleto pago', 'Tudo certo! O comprovante está em Pagamentos.', {
    conteudo2: 'Tudo certo! O comprovante está em Pagamentos.',
  }),
  message('COD_PAGAMENTO_BOLETO_AGUARDANDO_CONFIRMACAO', 'Boleto gerado', 'Pague até o vencimento.', {
    conteudo1: 'Abrir o boleto',
    conteudo2: 'Pague até o vencimento. A confirmação leva até 3 dias úteis.',
  }),
  {
    cod: 'COD_BOLETO_CONFIRMACAO',
    titulo: 'Pagar com boleto',
    conteudo: 'Vamos gerar um boleto com os itens escolhidos. Deseja continuar?',
    textoBotao1: 'Sim, gerar boleto',
    textoBotao2: 'Não',
  },
  ...notAllowed,
  message('COD_PAGAMENTO_BOLETO_ERRO', 'Boleto não gerado', 'Tente novamente em alguns instantes.'),
  message('COD_PAGAMENTO_BOLETO_VENCIDO', 'Boleto vencido', 'Gere um novo boleto para pagar.'),
  message(
    'COD_PAGAMENTO_VENCIDO',
    'Pagamento vencido',
    'Procure a Central de Atendimento da unidade para regularizar.',
  ),
  message(
    'COD_PAGAMENTO_CARTAO_CREDITO_COFRE_EXCLUIR',
    'Excluir cartão',
    'Deseja excluir dos seus cartões salvos?',
    {
      botao1: 'Sim, excluir',
      botao2: 'Não',
    },
  ),
];

export default general;
