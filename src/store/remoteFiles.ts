/**
 * Lists the texts, menus, forms and settings that the organisation can change in its static store,
 * with the content built into the app for each. A row's key names the file across the program:
 * `store.ts` holds what came under it in `blobMessages`, and takes it as the action where a row
 * gives none. `dispatch` turns a request into `refresh`, which fetches `path`, while `contentOf`
 * falls back on `builtIn` until something has come. A renamed key therefore drops what earlier
 * starts stored under the old one. `FileName` and `Content` are read off the table.
 */
type RemoteFile<C> = {
  /** Below `lusquena/static/` of the static store. */
  path: string;
  /** Puts the file's content into the store; with "_ASYNC" behind it, it asks for the file. Absent: the file's name. */
  action?: string;
  /** The field that holds its list. Absent: the file itself is one. */
  listIn?: string;
  /** What counts until the file has come. */
  builtIn: () => Promise<{ default: C }>;
  /** Asked for at every start. */
  atStart?: boolean;
};

/**
 * Returns its argument; it is there for the types. Each call infers its own `C` from the default
 * export behind `builtIn` and still checks the row against `RemoteFile`. One annotation on the
 * whole table would blend the contents, and `Content` could no longer tell them apart by name.
 */
const file = <C>(row: RemoteFile<C>) => row;

/** Every text and configuration file of the organisation. The store, its actions and the look-ups follow from it. */
export const remoteFiles = {
  // Texts, found by their code
  general: file({
    path: 'mensagens/geral.json',
    action: 'SET_BLOB_MESSAGES_GET_GENERAL',
    // The import sits in a function so that the module loads on the first call, not with this
    // table. `builtInText` looks in `firstGeneral` before it comes here, so the codes held there
    // need no loading.
    builtIn: () => import('./builtIn/general'),
    atStart: true,
  }),
  screens: file({
    path: 'mensagens/telas.json',
    action: 'SET_BLOB_MESSAGES_GET_SCREENS',
    builtIn: () => import('./builtIn/screens'),
    atStart: true,
  }),
  schedulesMessages: file({
    path: 'mensagens/agendamento.json',
    action: 'SET_BLOB_MESSAGES_GET_SCHEDULE_MESSAGES',
    builtIn: () => import('./builtIn/schedulesMessages'),
    atStart: true,
  }),
  selfAccreditationMessages: file({
    path: 'mensagens/credenciamento-remoto.json',
    action: 'SET_BLOB_MESSAGES_GET_SELF_ACCREDITATION',
    builtIn: () => import('./builtIn/selfAccreditationMessages'),
    atStart: true,
  }),
  renewAccreditationMessages: file({
    path: 'mensagens/renovacao-remota.json',
    action: 'SET_BLOB_MESSAGES_GET_RENEW_ACCREDITATION',
    builtIn: () => import('./builtIn/renewAccreditationMessages'),
    atStart: true,
  }),
  editMessages: file({
    path: 'config/edicao-credenciado/mensagens.json',
    // With no `action`, the key serves: `editMessages` sets the content and `editMessages_ASYNC`
    // asks for the file.
    builtIn: () => import('./builtIn/editMessages'),
  }),
  editScreens: file({
    path: 'config/edicao-credenciado/telas.json',
    builtIn: () => import('./builtIn/editScreens'),
  }),
  onlineSubscriptionMessages: file({
    path: 'mensagens/inscricao-online.json',
    builtIn: () => import('./builtIn/onlineSubscriptionMessages'),
  }),
  onlineSubscriptionParameters: file({
    path: 'config/geral/inscricao-online-parametrizacao.json',
    builtIn: () => import('./builtIn/onlineSubscriptionParameters'),
  }),
  odonto: file({
    path: 'inscricoes-online/odonto/telas.json',
    action: 'SET_BLOB_MESSAGES_GET_ODONTO',
    builtIn: () => import('./builtIn/odonto'),
    atStart: true,
  }),
  odontoMessages: file({
    path: 'inscricoes-online/odonto/mensagens.json',
    action: 'SET_BLOB_VALIDATION_MESSAGES_GET_ODONTO',
    // This action departs from the `SET_BLOB_MESSAGES_GET_` pattern. The reducer matches the exact
    // string, so an action put together from the pattern would leave the state unchanged.
    builtIn: () => import('./builtIn/odontoMessages'),
  }),
  odontoReconfirmation: file({
    path: 'inscricoes-online/odonto/telas-reconfirmacao.json',
    action: 'SET_BLOB_MESSAGES_GET_ODONTO_RECONFIRMATION',
    builtIn: () => import('./builtIn/odontoReconfirmation'),
  }),
  odontoScheduling: file({
    path: 'inscricoes-online/odonto/telas-agendamento.json',
    builtIn: () => import('./builtIn/odontoScheduling'),
  }),
  odontoConstants: file({
    path: 'inscricoes-online/odonto/constantes.json',
    listIn: 'periodos',
    builtIn: () => import('./builtIn/odontoConstants'),
  }),

  states: file({
    path: 'config/geral/estado.json',
    listIn: 'estado',
    builtIn: () => import('./builtIn/states'),
  }),

  // Scheduling
  menuOptions: file({
    path: 'menu-app/agendamento.json',
    action: 'SET_BLOB_MESSAGES_GET_SCHEDULE_MENU_OPTIONS',
    // A request for this row may fetch the other menu: `dispatch` hands it to `scheduleMenu`,
    // which picks `menuVisitorOptions` when the session is not a member's. One `atStart` thus
    // covers both.
    builtIn: () => import('./builtIn/menuOptions'),
    atStart: true,
  }),
  menuVisitorOptions: file({
    path: 'menu-app/agendamento-visitante.json',
    action: 'SET_BLOB_MESSAGES_GET_SCHEDULE_MENU_OPTIONS_VISITOR',
    // An empty list is valid content here, but `getMenuList` then asks for the file again and
    // waits up to five seconds before it settles for no entries.
    builtIn: () => import('./builtIn/menuVisitorOptions'),
  }),
  unitsUo: file({
    path: 'menu-app/agendamento-central-unidades.json',
    action: 'SET_BLOB_MESSAGES_GET_UNITS_UO',
    listIn: 'unidades',
    builtIn: () => import('./builtIn/unitsUo'),
    atStart: true,
  }),
  attendanceCentral: file({
    path: 'mensagens/centralatendimento-instrucoes-unidade.json',
    action: 'SET_BLOB_MESSAGES_UNIT_INSTRUCTIONS_CENTRAL_ATTENDANCE',
    // Found by `uo` instead of `cod`, and compared as strings, so a unit given as 12 matches '12'.
    // `getUnitInstruction` takes the first match and asks for nothing itself; what it finds is as
    // fresh as the last fetch.
    builtIn: () => import('./builtIn/attendanceCentral'),
    atStart: true,
  }),
  clinicalExam: file({
    path: 'mensagens/agendamento-exame-clinico-instrucoes-unidade.json',
    action: 'SET_BLOB_MESSAGES_UNIT_INSTRUCTIONS_CLINICAL_EXAM',
    builtIn: () => import('./builtIn/clinicalExam'),
    atStart: true,
  }),
  diningHallParameters: file({
    path: 'config/geral/agendamento-tabernil-parametrizacao.json',
    builtIn: () => import('./builtIn/diningHallParameters'),
  }),
  poolParameters: file({
    path: 'config/geral/agendamento-piscina.json',
    builtIn: () => import('./builtIn/poolParameters'),
  }),

  // Credential requests
  formsMessages: file({
    path: 'config/credenciamento-remoto/formularios.json',
    action: 'SET_BLOB_MESSAGES_GET_FORMS',
    listIn: 'anexo',
    builtIn: () => import('./builtIn/formsMessages'),
    atStart: true,
  }),
  renewalForms: file({
    path: 'config/renovacao-remota/formularios.json',
    listIn: 'anexo',
    builtIn: () => import('./builtIn/renewalForms'),
  }),
  editForms: file({
    path: 'config/edicao-credenciado/formularios.json',
    listIn: 'anexo',
    builtIn: () => import('./builtIn/editForms'),
  }),
  editFields: file({
    path: 'config/edicao-credenciado/edicao-campos.json',
    builtIn: () => import('./builtIn/editFields'),
  }),
  tagsMessages: file({
    path: 'config/credenciamento-remoto/etiquetas.json',
    action: 'SET_BLOB_MESSAGES_GET_TAGS',
    listIn: 'etiquetas',
    // `findText` tries the field `etiquetas` before the content itself, so a code is found in a
    // file of this shape just as in a plain list.
    builtIn: () => import('./builtIn/tagsMessages'),
    atStart: true,
  }),
  renewalTags: file({
    path: 'config/renovacao-remota/etiquetas.json',
    listIn: 'etiquetas',
    builtIn: () => import('./builtIn/renewalTags'),
  }),
  editTags: file({
    path: 'config/edicao-credenciado/etiquetas.json',
    listIn: 'etiquetas',
    builtIn: () => import('./builtIn/editTags'),
  }),
  tagsStatus: file({
    path: 'config/credenciamento-remoto/etiquetas-status.json',
    action: 'SET_BLOB_MESSAGES_GET_TAGS_STATUS',
    listIn: 'etiquetas',
    builtIn: () => import('./builtIn/tagsStatus'),
  }),
  selfAccreditationMenu: file({
    path: 'menu-app/credenciamento-remoto.json',
    builtIn: () => import('./builtIn/selfAccreditationMenu'),
  }),
  renewalMenu: file({
    path: 'menu-app/renovacao-remota.json',
    builtIn: () => import('./builtIn/renewalMenu'),
  }),
  holidays: file({
    path: 'config/credenciamento-remoto/feriados.json',
    // A test dispatches `holidays_ASYNC` and relies on this row having no `action` of its own.
    builtIn: () => import('./builtIn/holidays'),
  }),

  paymentMenu: file({
    path: 'menu-app/pagamento.json',
    builtIn: () => import('./builtIn/paymentMenu'),
  }),

  // The ticket office
  ticketScreens: file({
    path: 'bilheteria/telas.json',
    builtIn: () => import('./builtIn/ticketScreens'),
  }),
  ticketMessages: file({
    path: 'bilheteria/mensagens.json',
    builtIn: () => import('./builtIn/ticketMessages'),
  }),
  ticketParameters: file({
    path: 'bilheteria/config/parametrizacao.json',
    builtIn: () => import('./builtIn/ticketParameters'),
  }),
  ticketTime: file({
    path: 'bilheteria/config/tempo-sessao.json',
    builtIn: () => import('./builtIn/ticketTime'),
  }),
  unitRegions: file({
    path: 'config/geral/unidades.json',
    builtIn: () => import('./builtIn/unitRegions'),
  }),
};

export type FileName = keyof typeof remoteFiles;
/**
 * Takes `C` back out of the row that `file` typed. The `never` branch is there because `infer`
 * needs a conditional type; rows made by `file` do not reach it.
 */
export type Content<N extends FileName> = (typeof remoteFiles)[N] extends RemoteFile<infer C> ? C : never;
