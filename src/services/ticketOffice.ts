import { list, operation, record } from '#/services/call';
import type {
  Code,
  EventCategory,
  FreeSeatList,
  PixCharge,
  PixSituation,
  TicketEvent,
  TicketListPage,
  TicketOrder,
  TicketOrderDetail,
  TicketPaymentResult,
  TicketPriceCategory,
  TicketPurchase,
  TicketPurchaseDetail,
  TicketQueueStatus,
  TicketSeat,
  TicketSessionList,
} from '#/services/ticketRecords';

const session = 'eventos/{session}/sessao';

/** The ticket office. Several codes in one value are joined by ";". */
export const TicketService = {
  // Events. Their lists take `palavraChave`, `pagina`, `idUo`, `idCategoria`, `dataInicio`, `dataFim`, `status`;
  // 404 is an empty list.
  getEvents: operation<TicketListPage<TicketEvent>>('ticketOffice', 'GET eventos', record),
  getEventDetails: operation<TicketListPage<TicketEvent>>(
    'ticketOffice',
    'GET eventos/{unit}/{event}',
    record,
  ),
  getEventSession: operation<TicketSessionList>('ticketOffice', 'GET eventos/{unit}/{event}/sessoes', {
    timeout: 60000,
    ...record,
  }),
  getCategories: operation<EventCategory[]>('ticketOffice', 'GET eventos/categoria', list),
  getTicketCategoryValue: operation<TicketPriceCategory[]>(
    'ticketOffice',
    `GET ${session}/ingresso/valor`,
    list,
  ),
  fetchAvailableSeats: operation<FreeSeatList>(
    'ticketOffice',
    'GET eventos/sessao/{session}/ingressos/livres',
    record,
  ),

  // A session's queue. The first call enters it.
  getQueueStatus: operation<TicketQueueStatus>('ticketOffice', 'GET entrarFila/{session}'),
  getQueueCheckStatus: operation<TicketQueueStatus>('ticketOffice', 'GET consultarFila/{session}'),
  exitQueueApi: operation('ticketOffice', 'PUT sairFila/{session}'),

  // The open order
  getActiveOrder: operation<TicketOrder>('ticketOffice', 'GET eventos/pedidoAtivo', record),
  /** The first choice in a session without seats: `ingressosCategoria`. */
  doConfirmSequentialTickets: operation('ticketOffice', `POST ${session}/ingressos/confirmarSequencial`),
  /** One ticket more, or one less: `codigoCategoria`, `quantidadeDevolucao` 1. */
  doAddSequentialTickets: operation('ticketOffice', `POST ${session}/ingressos/adicionarSequencial`),
  doRemoveSequentialTickets: operation('ticketOffice', `POST ${session}/ingressos/removerCadeiraSequencial/`),
  /** Holds the seat. */
  doAddNumberedTickets: operation<Omit<TicketSeat, 'codigoCategoria'>>(
    'ticketOffice',
    `GET ${session}/ingresso/selecionarCadeira/{seat}`,
    record,
  ),
  doRemoveNumberedTickets: operation('ticketOffice', `PUT ${session}/ingresso/removerCadeira/{seat}`),
  /** Takes the list of seats with their categories. */
  doCategorizeMarkedSeats: operation('ticketOffice', `PUT ${session}/ingresso/categorizarIngressos`),
  deleteReturnTicket: operation('ticketOffice', 'DELETE ingressos/{order}/{session}'),

  // Payment
  doStartPayment: operation('ticketOffice', 'PUT pagamento/iniciar'),
  /**
   * Only a refusal that names the card says that nothing was paid. After anything else the order must be read: a
   * phone that loses a connection may send a request twice, and the second finds no open order.
   */
  doPayment: operation<TicketPaymentResult>('ticketOffice', 'POST pagamento/pagar', record),
  doStartFreeOrderConfirm: operation<{ codigoPedido: Code }>(
    'ticketOffice',
    'POST eventos/confirmarPedidoGratuito',
    record,
  ),
  initPix: operation<PixCharge>('ticketOffice', 'POST pagamento/pagar-pix'),
  getPixSituation: operation<PixSituation>('ticketOffice', 'GET pagamento/consultar-situacao-pix'),
  getOrderDetails: operation<TicketOrderDetail>('ticketOffice', 'GET pagamento/detalhamento/{order}', record),

  // Bought tickets
  getMyTickets: operation<TicketListPage<TicketPurchase>>('ticketOffice', 'GET ingressos', record),
  /** `sessions` is a list joined by commas. */
  getTicketDetailing: operation<TicketPurchaseDetail>(
    'ticketOffice',
    'GET ingressos/detalhe/{order}/{sessions}/',
    record,
  ),
  /** The PDF of tickets, named by their QR codes in `idIngressos`. */
  getPrintTickets: operation<string>('ticketOffice', 'GET ingressos/print', { pdf: true }),
  /** Refunds tickets, named by their QR codes in `CODE_INGRESSO`. */
  deleteReturnTicketPayment: operation('ticketOffice', 'DELETE ingressos/estornar/{order}/{session}'),

  // Favourite units
  getListFavoriteUnit: operation<{ id: Code }[]>('ticketOffice', 'GET usuario/unidadeFavorita', list),
  addFavoriteUnit: operation('ticketOffice', 'PUT usuario/unidadeFavorita/{unit}'),
  deleteFavoriteUnit: operation('ticketOffice', 'DELETE usuario/unidadeFavorita/{unit}'),
};
