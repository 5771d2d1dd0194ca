/*
 * Holds the wording of the ticket office screens, from the queue through choice, cart and payment
 * to the tickets a member already has. Most records come from `screen`, which takes a code, a
 * title, texts keyed `texto1`, `texto2` and so on, and sometimes buttons; `queue` wraps it for the
 * queue screens. The help menu is written out by hand because its entries stand in `opcoes`. Names
 * such as $NOME_ATIVIDADE stay in the texts as placeholders, in the form that `fill` in
 * displayForm.ts replaces. A record is found by its `cod`, so the codes and keys have to stay
 * fixed while the words may change.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/**
 * Puts the shared prefix before the code, so 'FINALIZADA' becomes
 * TELA_BILHETERIA_FILA_VIRTUAL_FINALIZADA; a search for the full code finds no match in this list.
 * The body is a single string stored as `texto1`, and `displayForm` looks for that id first when
 * it picks a message from `conteudos`. Buttons are required here, while `screen` can also be
 * called without them.
 */
const queue = (code: string, titulo: string, texto1: string, buttons: Record<string, string>) =>
  screen(`TELA_BILHETERIA_FILA_VIRTUAL_${code}`, titulo, { texto1 }, buttons);
/**
 * The keys are button ids and the values are their labels. An id stays the same while its label
 * follows the question: `sairFila` reads 'Sair da fila' here but 'Trocar de sessão' in the dialog
 * about changing sessions, so tell buttons apart by id and not by label.
 */
const leave = { sairFila: 'Sair da fila', continuarFila: 'Continuar na fila' };
/**
 * Shared by the four queue screens that leave nothing to wait for: sold out, sales closed,
 * personal limit reached and session reserved. The single button keeps the id `sairFila` although
 * it only says 'Ok, entendi'. A new label here changes all four.
 */
const end = { sairFila: 'Ok, entendi' };

/** Tickets left for a session, and how many one person may buy. */
const limits = {
  texto7: 'Você pode comprar até $LIMITE_SESSAO ingressos para esta sessão.',
  texto8: 'Restam $INGRESSOS_RESTANTE_SESSAO ingressos para esta sessão.',
  texto9: 'Total:',
};

/**
 * The number in a text key has a meaning only within its own screen: 'TOTAL:' is `texto2` in
 * TELA_BILHETERIA_PAGAMENTO_PIX but `texto1` in TELA_BILHETERIA_AGUARDANDO_PIX, and the ticket
 * count is the other way round. Numbers may also have gaps, as between `texto4` and `texto7` in
 * the purchase summary, so don't renumber them. Line breaks are written as br tags, which
 * `withLineBreaks` turns into line ends only while a text has no block tag; adding a paragraph tag
 * to one would make it count as a page and keep its br tags. `fill` replaces a placeholder without
 * a value by nothing, so a sentence should still read well without it.
 */
const ticketScreens: TextRecord[] = [
  screen('TELA_BILHETERIA_VENDA_LISTAGEM_EVENTOS_MOBILE', 'Ingressos', {
    texto1: 'Shows, peças, filmes e passeios nas unidades do Tolv.',
  }),

  // Virtual queue
  queue(
    'ENTRADA',
    'Fila de espera',
    'Você está na fila para <b>$NOME_ATIVIDADE</b>, $DATA_ATIVIDADE.<br/><br/>Sua posição: <b>$POSICAO_FILA</b><br/><br/>Fique nesta tela. Quando chegar a sua vez, seguimos para os ingressos.<br/><br/>Última atualização: $DATA_ULTIMA_ATUALIZACAO',
    { sairFila: 'Sair da fila' },
  ),
  queue(
    'TROCAR_SESSAO_CONFIRMACAO',
    'Trocar de sessão?',
    'Se trocar, você perde o lugar em $NOME_ATIVIDADE, $DATA_ATIVIDADE. O que já está em "Ingressos selecionados" continua lá.',
    { sairFila: 'Trocar de sessão', continuarFila: 'Continuar nesta sessão' },
  ),
  queue('SAIR_CONFIRMACAO', 'Sair da fila?', 'Se sair, você perde o lugar em $NOME_ATIVIDADE.', leave),
  queue('FINALIZADA', 'Fila encerrada', 'Os ingressos de $NOME_ATIVIDADE, $DATA_ATIVIDADE, acabaram.', end),
  queue('BLOQUEADO', 'Fila encerrada', 'A venda para esta sessão está encerrada no momento.', end),
  queue(
    'BLOQUEADO_LIMITE_INGRESSO_USUARIO',
    'Limite de ingressos',
    'Você já comprou o número máximo de ingressos para esta sessão.',
    end,
  ),
  queue(
    'BLOQUEADO_SESSAO_CPF',
    'Sessão reservada',
    'Os ingressos desta sessão não estão à venda para o seu CPF. Escolha outra sessão.',
    end,
  ),

  // Purchase
  screen('TELA_BILHETERIA_VENDA_DETALHE_INGRESSO_SEQUENCIAL', 'Escolha os ingressos', limits),
  screen('TELA_BILHETERIA_VENDA_DETALHE_INGRESSO_NUMERADO', 'Escolha os lugares', limits),
  screen(
    'TELA_BILHETERIA_VENDA_CARRINHO_COMPRA',
    'Ingressos selecionados',
    {
      texto3:
        'Li e estou ciente das regras de compra: cada pessoa precisa apresentar o seu ingresso e, na meia-entrada, o comprovante do direito.',
    },
    { continuar: 'Ir para o pagamento', finalizar: 'Finalizar pedido', voltar: 'Voltar' },
  ),
  screen(
    'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO',
    'Tempo para a compra',
    { texto1: 'Tempo para a compra' },
    { maisTempo: 'Precisa de mais tempo?' },
  ),
  screen(
    'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO_ADICIONAR_TEMPO',
    'Mais tempo',
    { texto1: 'O tempo para concluir a compra está acabando. Deseja mais alguns minutos?' },
    { sim: 'Sim', nao: 'Não' },
  ),
  screen(
    'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO_ESGOTADO',
    'O tempo acabou',
    {
      texto1:
        'O tempo para a compra acabou e os ingressos voltaram para a venda. Você pode escolher de novo.',
    },
    { okEntendi: 'Ok, entendi' },
  ),
  screen(
    'TELA_BILHETERIA_PAGAMENTO_PIX',
    'Pagamento com Pix',
    {
      texto1: '$QTDE_INGRESSO ingresso(s)',
      texto2: 'TOTAL:',
      texto3: 'PIX',
      texto4:
        'Gere o código e pague no aplicativo do seu banco. Os ingressos aparecem em "Meus pedidos" assim que o pagamento for confirmado.',
    },
    { gerarPix: 'Gerar código pix' },
  ),
  screen(
    'TELA_BILHETERIA_AGUARDANDO_PIX',
    'Pagamento com Pix',
    {
      texto1: 'TOTAL:',
      texto2: '$QTDE_INGRESSO ingresso(s)',
      texto3:
        '1. Copie o código de pagamento;<br>2.Abra o aplicativo do seu banco na opção Pix Copia e Cola;<br>3. Cole o código e confira os dados.<br>',
      texto4: 'Este código expira em $TEMPO_EXPIRACAO e não será mais válido',
    },
    { copiarCodigo: 'COPIAR CÓDIGO', validarMeuPagamento: 'VALIDAR MEU PAGAMENTO' },
  ),
  screen(
    'TELA_BILHETERIA_LISTAGEM_PIX',
    'Pagamento com Pix',
    {
      texto1: 'Este código expira em $TEMPO_EXPIRACAO e não será mais válido',
      texto2: 'Código expirado em $TEMPO_EXPIRACAO',
    },
    { acessarCodigoPix: 'ACESSAR CÓDIGO PIX' },
  ),
  screen(
    'TELA_BILHETERIA_VENDA_CONFIRMACAO_PAGAMENTO',
    'Resumo da compra',
    {
      texto1: 'Pagamento',
      texto2: 'Confira os seus ingressos:',
      texto3: 'Total:',
      texto4: '$QTDE_INGRESSO ingresso(s)',
      texto7: 'Cartão',
      texto8: 'Nome no cartão',
    },
    { meusIngressos: 'Ver meus ingressos', listagemAtividades: 'Ver mais eventos' },
  ),

  // The member's tickets
  screen('TELA_BILHETERIA_MEUS_INGRESSOS_ACESSAR_INGRESSO', 'Acessar ingressos', {
    texto1: 'Apresente o código na entrada.',
    texto2: 'Devolvido $CANAL_DEVOLUCAO, $DATA_DEVOLUCAO',
    texto3: 'Aguardando confirmação do pagamento',
  }),
  {
    cod: 'TELA_BILHETERIA_MEUS_INGRESSOS_MENU_AJUDA',
    titulo: 'Ajuda',
    opcoes: [
      { id: 'detalheCompra', texto: 'Detalhes da compra' },
      { id: 'baixarIngressos', texto: 'Baixar ingressos' },
      { id: 'devolucaoIngressos', texto: 'Devolver ingressos' },
      { id: 'restricaoRevenda', texto: 'Restrição de revenda' },
      { id: 'usoEticket', texto: 'Como usar o ingresso no celular' },
    ],
  },
  screen(
    'TELA_BILHETERIA_MEUS_INGRESSOS_DETALHES_COMPRA',
    'Detalhes da compra',
    { texto1: 'Pedido $NUMERO_PEDIDO' },
    { fechar: 'Fechar', pagamento: 'Acompanhar pagamentos' },
  ),
  screen(
    'TELA_BILHETERIA_MEUS_INGRESSOS_BAIXAR_INGRESSO',
    'Baixar ingressos',
    { texto1: 'Escolha os ingressos do pedido $NUMERO_PEDIDO que quer salvar em PDF.' },
    { baixar: 'Baixar' },
  ),
  screen(
    'TELA_BILHETERIA_MEUS_INGRESSOS_DEVOLUCAO_ORIENTACAO_MOBILE',
    'Devolver ingressos',
    {
      texto1: 'Devolução possível até $DATA_FIM_DEVOLUCAO',
      texto2: 'Prazo',
      texto3: 'Você pode devolver os ingressos até 48 horas antes da sessão.',
      texto4: 'Reembolso',
      texto5:
        'O valor volta pela mesma forma de pagamento. No cartão, aparece em até duas faturas; no Pix, em até 3 dias úteis.',
      texto6: 'Selecione os ingressos que pretende devolver:',
      texto7: 'Selecionar todos',
    },
    { devolver: 'Devolver' },
  ),
  screen(
    'TELA_BILHETERIA_MEUS_INGRESSOS_DEVOLUCAO_CONFIRMACAO',
    'Confirmação',
    { texto1: 'Tem certeza que deseja devolver estes ingressos?' },
    { sim: 'SIM', nao: 'NÃO' },
  ),
  screen('TELA_BILHETERIA_MEUS_INGRESSOS_RESTRICAO_REVENDA', 'Restrição de revenda', {
    texto1:
      'Os ingressos do Tolv são para uso próprio e de acompanhantes. A revenda não é permitida e o ingresso revendido pode ser cancelado.',
  }),
  screen('TELA_BILHETERIA_MEUS_INGRESSOS_USO_E_TICKET', 'Como usar o ingresso no celular', {
    texto1:
      'Na entrada, abra "Meus pedidos" e mostre o código na tela do celular, com o brilho alto. Não é preciso imprimir.<br/><br/>Cada pessoa entra com o seu código. Na meia-entrada, leve também o comprovante.',
  }),
];

export default ticketScreens;
