/*
 * Holds the words of the ticket sale, from the list of events to the return of tickets, as records
 * in the newer shape with lists of texts and buttons. All of them are made by screen: message and
 * question cover the common cases of one text with one button or with a yes and a no, and the rest
 * call screen directly with the full code. Names such as $NUMERO_PEDIDO stay in the texts as they
 * are, for whoever shows the message to fill in.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/**
 * Adds the COD_BILHETERIA_ prefix, so the code must come without it. ERRO_GENERICO becomes
 * COD_BILHETERIA_ERRO_GENERICO, with one text under the id texto1 and one button, okEntendi, which
 * is the default because it is first. The type of buttons comes from its default value, so it
 * accepts another wording for okEntendi but not a different set of buttons; that needs question or
 * screen.
 */
const message = (code: string, titulo: string, texto1: string, buttons = { okEntendi: 'Ok, entendi' }) =>
  screen(`COD_BILHETERIA_${code}`, titulo, { texto1 }, buttons);
/**
 * The order of the two buttons matters: screen marks the first one as default, so continuar
 * ("SIM") gets padrao true and cancelar ("NÃO") gets false. Swapping them would make the refusal
 * the default. The ids, not the words, tell the answers apart.
 */
const question = (code: string, titulo: string, texto1: string) =>
  screen(`COD_BILHETERIA_${code}`, titulo, { texto1 }, { continuar: 'SIM', cancelar: 'NÃO' });
/**
 * Shared by the failures that may pass by themselves. Messages where the person has to do
 * something else, such as choosing another seat, carry their own advice.
 */
const tryAgain = 'Tente novamente em alguns instantes.';

/**
 * The two records of states have no buttons, so their botoes is an empty list, and the ids of
 * their texts are the states themselves: ESGOTADO finds "Esgotado" for an event and "Esgotado."
 * for a session. The two sets differ, since DISPONIVEL exists only for events and BILHETERIA only
 * for sessions. The seat map help calls screen directly because it needs a second text, texto2,
 * which message cannot give. The group comments only help reading; the list is flat, and a record
 * is told apart by its cod alone.
 */
const ticketMessages: TextRecord[] = [
  // Labels of the states of events and sessions
  screen('COD_BILHETERIA_STATUS_ATIVIDADE', 'Situação do evento', {
    DISPONIVEL: 'Ingressos disponíveis',
    ESGOTADO: 'Esgotado',
    EM_BREVE: 'A venda ainda não começou',
    ENCERRADO: 'Vendas encerradas',
  }),
  screen('COD_BILHETERIA_SITUACAO_SESSAO', 'Situação da sessão', {
    ESGOTADO: 'Esgotado.',
    ENCERRADO: 'Vendas encerradas.',
    EM_BREVE: 'A venda ainda não começou.',
    BILHETERIA: 'Somente na bilheteria.',
  }),

  // Events and queue
  message('NENHUM_EVENTO_ENCONTRADO', 'Nenhum evento encontrado', 'Tente outra data, unidade ou categoria.'),
  message('ERRO_LISTAGEM_EVENTOS', 'Não foi possível carregar os eventos', tryAgain),
  message('ERRO_COMUNICACAO_API_CRD', 'Não foi possível confirmar a sua credencial', tryAgain),
  message('ATIVIDADE_NAO_ENCONTRADA', 'Evento não encontrado', 'Este evento não está mais na programação.'),
  message(
    'ERRO_FILA_VIRTUAL',
    'Perdemos o contato com a fila',
    'Confira a sua conexão e entre na fila de novo.',
  ),

  // Choice of tickets and seats
  message('ERRO_GENERICO', 'Algo não saiu como esperado', tryAgain),
  message('ERRO_SEQUENCIAL_ADICIONAR_ASSENTO', 'Não foi possível incluir o ingresso', tryAgain),
  message('ERRO_SEQUENCIAL_DEVOLVER_ASSENTO', 'Não foi possível retirar o ingresso', tryAgain),
  message(
    'ERRO_SEQUENCIAL_NAO_PERMITIDO_SOMENTE_INFANTIL',
    'Falta um adulto',
    'O ingresso infantil precisa estar com o ingresso de um adulto.',
  ),
  question(
    'SEQUENCIAL_CONFIRMACAO_DEVOLVER_ASSENTO',
    'Retirar ingresso',
    'Deseja retirar este ingresso de $NOME_ATIVIDADE, $DATA_HORA_SESSAO?',
  ),
  screen(
    'COD_BILHETERIA_ASSENTO_NUMERADO_ORIENTACOES_MAPA',
    'Como usar o mapa',
    { texto1: 'Aproxime o mapa com dois dedos e toque no lugar que quiser.', texto2: 'Não mostrar de novo' },
    { okEntendi: 'Ok, entendi' },
  ),
  message('ERRO_CARREGAR_INGRESSOS_LIVRES', 'Não foi possível carregar os lugares', tryAgain),
  message(
    'ERRO_NUMERADA_SELECIONAR_ASSENTO',
    'Não foi possível escolher este lugar',
    'Outra pessoa pode ter escolhido antes. Tente outro lugar.',
  ),
  message('ERRO_NUMERADA_DEVOLVER_ASSENTO', 'Não foi possível liberar o lugar', tryAgain),
  message(
    'ERRO_NUMERADA_NENHUM_INGRESSO_SELECIONADO',
    'Nenhum lugar escolhido',
    'Escolha ao menos um lugar.',
  ),
  message(
    'ERRO_NUMERADA_QUANTIDADE_MAXIMA_ATIVIDADE_ATINGIDA',
    'Limite de ingressos',
    'Você já escolheu o número máximo de ingressos para esta sessão.',
  ),
  message(
    'ERRO_NUMERADA_INGRESSO_NAO_CATEGORIZADO',
    'Falta o tipo do ingresso',
    'Escolha o tipo de cada ingresso.',
  ),
  message('ERRO_NUMERADA_CATEGORIZAR_INGRESSOS', 'Não foi possível salvar o tipo do ingresso', tryAgain),
  message(
    'ERRO_NUMERADA_MAPA_NAO_ENCONTRADO',
    'Mapa indisponível',
    'Compre os ingressos na bilheteria da unidade.',
  ),
  question(
    'NUMERADA_CONFIRMACAO_DEVOLVER_ASSENTO',
    'Liberar lugar',
    'Deseja liberar o lugar $CODIGO_ASSENTO?',
  ),

  // Cart and payment
  message('CARRINHO_ACEITE_TERMO', 'Atenção', 'Marque que está ciente das regras de compra para continuar.'),
  message('ERRO_RECUPERAR_INGRESSOS', 'Não foi possível carregar os ingressos', tryAgain),
  question('VENDA_CONFIRMACAO_PEDIDO_GRATUITO', 'Confirmação', 'Deseja confirmar os ingressos gratuitos?'),
  message('PEDIDO_GRATUITO_APROVADO', 'Ingressos confirmados', 'Pedido $NUMERO_PEDIDO. Bom divertimento!'),
  message(
    'PEDIDO_GRATUITO_REPETIDO',
    'Você já tem ingressos',
    'Esta atividade gratuita permite um só pedido por pessoa.',
  ),
  message('PEDIDO_GRATUITO_ERRO', 'Não foi possível confirmar os ingressos', tryAgain),
  message('PAGAMENTO_CARTAO_INVALIDO', 'Atenção', 'Confira o número do cartão.'),
  message('PAGAMENTO_VALIDADE_INVALIDA', 'Atenção', 'Confira a validade do cartão.'),
  message('PAGAMENTO_CVV_INVALIDO', 'Atenção', 'Confira o código de segurança do cartão.'),
  message('PAGAMENTO_NOME_INVALIDO', 'Atenção', 'Digite o nome como está no cartão.'),
  message('PAGAMENTO_CAMPOS_OBRIGATORIOS_NAO_PREENCHIDOS', 'Atenção', 'Preencha todos os dados do cartão.'),
  message(
    'PAGAMENTO_APROVADO',
    'Pagamento aprovado',
    'Pedido $NUMERO_PEDIDO. Os ingressos estão em "Meus pedidos".',
  ),
  message(
    'PAGAMENTO_AGUARDANDO_CONFIRMACAO',
    'Aguardando a confirmação',
    'Acompanhe a situação do pedido $NUMERO_PEDIDO em "Meus pedidos".',
  ),
  message(
    'PAGAMENTO_PIX_APROVADO',
    'Pix recebido',
    'Pedido $NUMERO_PEDIDO. Os ingressos estão em "Meus pedidos".',
  ),
  message(
    'PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO',
    'Aguardando o Pix',
    'Ainda não recebemos a confirmação. Se você já pagou, espere um pouco: esta página avisa.',
  ),
  message(
    'PAGAMENTO_PIX_EXPIRADO',
    'O código Pix expirou',
    'Não pague mais este código. Se você já pagou, os ingressos vão aparecer em "Meus pedidos". Se não, escolha de novo em "Ingressos".',
  ),
  message(
    'PAGAMENTO_SEM_CODIGO_RETORNO',
    'Confira o seu pedido',
    'Acompanhe a situação do pedido $NUMERO_PEDIDO em "Meus pedidos".',
  ),
  message('ERRO_PAGAMENTO', 'Pagamento não aprovado', 'Confira os dados ou use outra forma de pagamento.'),

  // After the sale
  message(
    'NENHUM_INGRESSO_ENCONTRADO',
    'Nenhum ingresso',
    'Nenhum ingresso encontrado. Quando você comprar um, ele aparece aqui.',
  ),
  message('BAIXAR_SELECIONAR_INGRESSOS', 'Atenção', 'Selecione ao menos um ingresso para baixar.'),
  message('DEVOLUCAO_SELECIONAR_INGRESSO', 'Atenção', 'Selecione ao menos um ingresso para devolver.'),
  message(
    'DEVOLUCAO_TODOS_INGRESSOS_ESTAO_DEVOLVIDOS',
    'Ingressos devolvidos',
    'Todos os ingressos já foram devolvidos.',
  ),
  message(
    'DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA',
    'Prazo encerrado',
    'O prazo para devolver estes ingressos terminou.',
  ),
  message('DEVOLUCAO_INGRESSO_SUCESSO', 'Sucesso', 'Ingresso(s) devolvido(s) corretamente.'),
  message('MOBILE_DIRECIONAR_WEB', 'Continue pelo site', 'Esta opção está disponível na Lusquena Digital.'),
];

/**
 * Importers share this one array and its records, so a placeholder should be filled in on a copy;
 * writing into a record would keep one order's number for the next message.
 */
export default ticketMessages;
