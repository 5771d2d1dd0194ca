type RemoteFile<C> = {
  /** Below `lusquena/static/` of the static store. */
  path: string;
  /** Puts the file's content into the store; with "_ASYNC" behind it, it asks for the file. */
  action: string;
  /** Whether an answer is this file: the sign-in page of a café's network is not. */
  valid: (data: any) => boolean;
  /** What counts until the file has come. */
  builtIn: () => Promise<{ default: C }>;
  /** Asked for at every start. */
  atStart?: boolean;
};

const file = <C>(row: RemoteFile<C>) => row;

const list = (data: unknown) => Array.isArray(data);
const forms = (data: any) => list(data?.anexo);
const labels = (data: any) => list(data?.etiquetas);

/** Every text and configuration file of the organisation. The store, its actions and the look-ups follow from it. */
export const remoteFiles = {
  // Texts, found by their code
  general: file({
    path: 'mensagens/geral.json',
    action: 'SET_BLOB_MESSAGES_GET_GENERAL',
    valid: list,
    builtIn: () => import('./builtIn/general'),
    atStart: true,
  }),
  screens: file({
    path: 'mensagens/telas.json',
    action: 'SET_BLOB_MESSAGES_GET_SCREENS',
    valid: list,
    builtIn: () => import('./builtIn/screens'),
    atStart: true,
  }),
  schedulesMessages: file({
    path: 'mensagens/agendamento.json',
    action: 'SET_BLOB_MESSAGES_GET_SCHEDULE_MESSAGES',
    valid: list,
    builtIn: () => import('./builtIn/schedulesMessages'),
    atStart: true,
  }),
  selfAccreditationMessages: file({
    path: 'mensagens/credenciamento-remoto.json',
    action: 'SET_BLOB_MESSAGES_GET_SELF_ACCREDITATION',
    valid: list,
    builtIn: () => import('./builtIn/selfAccreditationMessages'),
    atStart: true,
  }),
  renewAccreditationMessages: file({
    path: 'mensagens/renovacao-remota.json',
    action: 'SET_BLOB_MESSAGES_GET_RENEW_ACCREDITATION',
    valid: list,
    builtIn: () => import('./builtIn/renewAccreditationMessages'),
    atStart: true,
  }),
  editMessages: file({
    path: 'config/edicao-credenciado/mensagens.json',
    action: 'SET_BLOB_EDIT_MESSAGES',
    valid: list,
    builtIn: () => import('./builtIn/editMessages'),
  }),
  editScreens: file({
    path: 'config/edicao-credenciado/telas.json',
    action: 'SET_BLOB_EDIT_SCREENS',
    valid: list,
    builtIn: () => import('./builtIn/editScreens'),
  }),
  onlineSubscriptionMessages: file({
    path: 'mensagens/inscricao-online.json',
    action: 'SET_BLOB_ONLINE_SUBSCRIPTION_MESSAGES',
    valid: list,
    builtIn: () => import('./builtIn/onlineSubscriptionMessages'),
  }),
  onlineSubscriptionParameters: file({
    path: 'config/geral/inscricao-online-parametrizacao.json',
    action: 'SET_BLOB_ONLINE_SUBSCRIPTION_PARAMETERS',
    valid: list,
    builtIn: () => import('./builtIn/onlineSubscriptionParameters'),
  }),
  odonto: file({
    path: 'inscricoes-online/odonto/telas.json',
    action: 'SET_BLOB_MESSAGES_GET_ODONTO',
    valid: list,
    builtIn: () => import('./builtIn/odonto'),
    atStart: true,
  }),
  odontoMessages: file({
    path: 'inscricoes-online/odonto/mensagens.json',
    action: 'SET_BLOB_VALIDATION_MESSAGES_GET_ODONTO',
    valid: list,
    builtIn: () => import('./builtIn/odontoMessages'),
  }),
  odontoReconfirmation: file({
    path: 'inscricoes-online/odonto/telas-reconfirmacao.json',
    action: 'SET_BLOB_MESSAGES_GET_ODONTO_RECONFIRMATION',
    valid: list,
    builtIn: () => import('./builtIn/odontoReconfirmation'),
  }),
  odontoScheduling: file({
    path: 'inscricoes-online/odonto/telas-agendamento.json',
    action: 'SET_BLOB_MESSAGES_GET_ODONTO_SCHEDULING',
    valid: list,
    builtIn: () => import('./builtIn/odontoScheduling'),
  }),
  odontoConstants: file({
    path: 'inscricoes-online/odonto/constantes.json',
    action: 'SET_BLOB_ODONTO_CONSTANTS',
    valid: (data) => list(data?.periodos),
    builtIn: () => import('./builtIn/odontoConstants'),
  }),

  states: file({
    path: 'config/geral/estado.json',
    action: 'SET_BLOB_STATES',
    valid: (data) => list(data?.estado),
    builtIn: () => import('./builtIn/states'),
  }),

  // Scheduling
  menuOptions: file({
    path: 'menu-app/agendamento.json',
    action: 'SET_BLOB_MESSAGES_GET_SCHEDULE_MENU_OPTIONS',
    valid: list,
    builtIn: () => import('./builtIn/menuOptions'),
    atStart: true,
  }),
  menuVisitorOptions: file({
    path: 'menu-app/agendamento-visitante.json',
    action: 'SET_BLOB_MESSAGES_GET_SCHEDULE_MENU_OPTIONS_VISITOR',
    valid: list,
    builtIn: () => import('./builtIn/menuVisitorOptions'),
  }),
  unitsUo: file({
    path: 'menu-app/agendamento-central-unidades.json',
    action: 'SET_BLOB_MESSAGES_GET_UNITS_UO',
    valid: (data) => list(data?.unidades),
    builtIn: () => import('./builtIn/unitsUo'),
    atStart: true,
  }),
  attendanceCentral: file({
    path: 'mensagens/centralatendimento-instrucoes-unidade.json',
    action: 'SET_BLOB_MESSAGES_UNIT_INSTRUCTIONS_CENTRAL_ATTENDANCE',
    valid: list,
    builtIn: () => import('./builtIn/attendanceCentral'),
    atStart: true,
  }),
  clinicalExam: file({
    path: 'mensagens/agendamento-exame-clinico-instrucoes-unidade.json',
    action: 'SET_BLOB_MESSAGES_UNIT_INSTRUCTIONS_CLINICAL_EXAM',
    valid: list,
    builtIn: () => import('./builtIn/clinicalExam'),
    atStart: true,
  }),
  diningHallParameters: file({
    path: 'config/geral/agendamento-tabernil-parametrizacao.json',
    action: 'SET_BLOB_DINING_HALL_PARAMETERS',
    valid: list,
    builtIn: () => import('./builtIn/diningHallParameters'),
  }),
  poolParameters: file({
    path: 'config/geral/agendamento-piscina.json',
    action: 'SET_BLOB_POOL_PARAMETERS',
    valid: list,
    builtIn: () => import('./builtIn/poolParameters'),
  }),

  // Credential requests
  formsMessages: file({
    path: 'config/credenciamento-remoto/formularios.json',
    action: 'SET_BLOB_MESSAGES_GET_FORMS',
    valid: forms,
    builtIn: () => import('./builtIn/formsMessages'),
    atStart: true,
  }),
  renewalForms: file({
    path: 'config/renovacao-remota/formularios.json',
    action: 'SET_BLOB_RENEWAL_FORMS',
    valid: forms,
    builtIn: () => import('./builtIn/renewalForms'),
  }),
  editForms: file({
    path: 'config/edicao-credenciado/formularios.json',
    action: 'SET_BLOB_EDIT_FORMS',
    valid: forms,
    builtIn: () => import('./builtIn/editForms'),
  }),
  editFields: file({
    path: 'config/edicao-credenciado/edicao-campos.json',
    action: 'SET_BLOB_EDIT_FIELDS',
    valid: list,
    builtIn: () => import('./builtIn/editFields'),
  }),
  tagsMessages: file({
    path: 'config/credenciamento-remoto/etiquetas.json',
    action: 'SET_BLOB_MESSAGES_GET_TAGS',
    valid: labels,
    builtIn: () => import('./builtIn/tagsMessages'),
    atStart: true,
  }),
  renewalTags: file({
    path: 'config/renovacao-remota/etiquetas.json',
    action: 'SET_BLOB_RENEWAL_TAGS',
    valid: labels,
    builtIn: () => import('./builtIn/renewalTags'),
  }),
  editTags: file({
    path: 'config/edicao-credenciado/etiquetas.json',
    action: 'SET_BLOB_EDIT_TAGS',
    valid: labels,
    builtIn: () => import('./builtIn/editTags'),
  }),
  tagsStatus: file({
    path: 'config/credenciamento-remoto/etiquetas-status.json',
    action: 'SET_BLOB_MESSAGES_GET_TAGS_STATUS',
    valid: labels,
    builtIn: () => import('./builtIn/tagsStatus'),
  }),
  selfAccreditationMenu: file({
    path: 'menu-app/credenciamento-remoto.json',
    action: 'SET_BLOB_SELF_ACCREDITATION_MENU',
    valid: list,
    builtIn: () => import('./builtIn/selfAccreditationMenu'),
  }),
  renewalMenu: file({
    path: 'menu-app/renovacao-remota.json',
    action: 'SET_BLOB_RENEWAL_MENU',
    valid: list,
    builtIn: () => import('./builtIn/renewalMenu'),
  }),
  holidays: file({
    path: 'config/credenciamento-remoto/feriados.json',
    action: 'SET_BLOB_HOLIDAYS',
    valid: list,
    builtIn: () => import('./builtIn/holidays'),
  }),

  paymentMenu: file({
    path: 'menu-app/pagamento.json',
    action: 'SET_BLOB_PAYMENT_MENU',
    valid: list,
    builtIn: () => import('./builtIn/paymentMenu'),
  }),

  // The ticket office
  ticketScreens: file({
    path: 'bilheteria/telas.json',
    action: 'SET_BLOB_TICKET_SCREENS',
    valid: list,
    builtIn: () => import('./builtIn/ticketScreens'),
  }),
  ticketMessages: file({
    path: 'bilheteria/mensagens.json',
    action: 'SET_BLOB_TICKET_MESSAGES',
    valid: list,
    builtIn: () => import('./builtIn/ticketMessages'),
  }),
  ticketParameters: file({
    path: 'bilheteria/config/parametrizacao.json',
    action: 'SET_BLOB_TICKET_PARAMETERS',
    valid: list,
    builtIn: () => import('./builtIn/ticketParameters'),
  }),
  ticketTime: file({
    path: 'bilheteria/config/tempo-sessao.json',
    action: 'SET_BLOB_TICKET_TIME',
    valid: list,
    builtIn: () => import('./builtIn/ticketTime'),
  }),
  unitRegions: file({
    path: 'config/geral/unidades.json',
    action: 'SET_BLOB_UNIT_REGIONS',
    valid: list,
    builtIn: () => import('./builtIn/unitRegions'),
  }),
};

export type FileName = keyof typeof remoteFiles;
export type Content<N extends FileName> = (typeof remoteFiles)[N] extends RemoteFile<infer C> ? C : never;
