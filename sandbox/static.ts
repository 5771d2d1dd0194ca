/*
 * Serves texts, settings, terms and a seat map as GET routes below `estatico`. The list of routes
 * is built once, when the module loads, from tables that map a path to its content, and a few
 * routes with paths of their own are added by hand. What stands in `files` is handed out as the
 * same object on each request, so whoever receives it must not change it in place. Session times
 * and ticket settings are worked out from the state of the call instead, so they follow the
 * switches of the sandbox while it runs.
 */
import attendanceCentral from '../src/store/builtIn/attendanceCentral.ts';
import clinicalExam from '../src/store/builtIn/clinicalExam.ts';
import diningHallParameters from '../src/store/builtIn/diningHallParameters.ts';
import editFields from '../src/store/builtIn/editFields.ts';
import editForms from '../src/store/builtIn/editForms.ts';
import editMessages from '../src/store/builtIn/editMessages.ts';
import editScreens from '../src/store/builtIn/editScreens.ts';
import editTags from '../src/store/builtIn/editTags.ts';
import formsMessages from '../src/store/builtIn/formsMessages.ts';

import holidays from '../src/store/builtIn/holidays.ts';
import odonto from '../src/store/builtIn/odonto.ts';
import odontoConstants from '../src/store/builtIn/odontoConstants.ts';
import odontoMessages from '../src/store/builtIn/odontoMessages.ts';
import odontoReconfirmation from '../src/store/builtIn/odontoReconfirmation.ts';
import odontoScheduling from '../src/store/builtIn/odontoScheduling.ts';
import onlineSubscriptionMessages from '../src/store/builtIn/onlineSubscriptionMessages.ts';
import onlineSubscriptionParameters from '../src/store/builtIn/onlineSubscriptionParameters.ts';
import type { Parameters } from '../src/store/builtIn/parameters.ts';
import paymentMenu from '../src/store/builtIn/paymentMenu.ts';
import poolParameters from '../src/store/builtIn/poolParameters.ts';
import renewAccreditationMessages from '../src/store/builtIn/renewAccreditationMessages.ts';
import renewalForms from '../src/store/builtIn/renewalForms.ts';
import renewalMenu from '../src/store/builtIn/renewalMenu.ts';
import renewalTags from '../src/store/builtIn/renewalTags.ts';
import schedulesMessages from '../src/store/builtIn/schedulesMessages.ts';
import screens from '../src/store/builtIn/screens.ts';
import selfAccreditationMenu from '../src/store/builtIn/selfAccreditationMenu.ts';
import selfAccreditationMessages from '../src/store/builtIn/selfAccreditationMessages.ts';
import states from '../src/store/builtIn/states.ts';
import tagsMessages from '../src/store/builtIn/tagsMessages.ts';
import tagsStatus from '../src/store/builtIn/tagsStatus.ts';
import ticketMessages from '../src/store/builtIn/ticketMessages.ts';
import ticketParameters from '../src/store/builtIn/ticketParameters.ts';
import ticketScreens from '../src/store/builtIn/ticketScreens.ts';
import ticketTime from '../src/store/builtIn/ticketTime.ts';
import unitRegions from '../src/store/builtIn/unitRegions.ts';
import unitsUo from '../src/store/builtIn/unitsUo.ts';
import { type BackEnd, type Call, openRoute, Reply } from './frame.ts';
import { memberMenu, visitorMenu } from './static/bookingMenus.ts';
import general from './static/general.ts';
import { seatMap } from './static/seatMap.ts';
import { dentalTerm, terms } from './static/terms.ts';
import { seatMaps } from './ticketOffice/maps.ts';
import { sessionTimes, withValues } from './time.ts';

/** Below `lusquena/static/`, each without its ending. The app carries the same texts for when it is offline. */
const files: Record<string, object> = {
  'mensagens/geral': general,
  'mensagens/telas': screens,
  'mensagens/agendamento': schedulesMessages,
  'mensagens/credenciamento-remoto': selfAccreditationMessages,
  'mensagens/renovacao-remota': renewAccreditationMessages,
  'mensagens/inscricao-online': onlineSubscriptionMessages,
  'mensagens/centralatendimento-instrucoes-unidade': attendanceCentral,
  'mensagens/agendamento-exame-clinico-instrucoes-unidade': clinicalExam,
  'menu-app/agendamento': memberMenu,
  'menu-app/agendamento-visitante': visitorMenu,
  'menu-app/agendamento-central-unidades': unitsUo,
  'menu-app/credenciamento-remoto': selfAccreditationMenu,
  'menu-app/renovacao-remota': renewalMenu,
  'menu-app/pagamento': paymentMenu,
  'inscricoes-online/odonto/telas': odonto,
  'inscricoes-online/odonto/mensagens': odontoMessages,
  'inscricoes-online/odonto/telas-reconfirmacao': odontoReconfirmation,
  'inscricoes-online/odonto/telas-agendamento': odontoScheduling,
  'inscricoes-online/odonto/constantes': odontoConstants,
  'config/credenciamento-remoto/formularios': formsMessages,
  'config/credenciamento-remoto/etiquetas': tagsMessages,
  'config/credenciamento-remoto/etiquetas-status': tagsStatus,
  'config/credenciamento-remoto/feriados': holidays,
  'config/renovacao-remota/formularios': renewalForms,
  'config/renovacao-remota/etiquetas': renewalTags,
  'config/edicao-credenciado/telas': editScreens,
  'config/edicao-credenciado/etiquetas': editTags,
  'config/edicao-credenciado/edicao-campos': editFields,
  'config/edicao-credenciado/mensagens': editMessages,
  'config/edicao-credenciado/formularios': editForms,
  'config/geral/agendamento-piscina': poolParameters,
  'config/geral/unidades': unitRegions,
  'config/geral/estado': states,
  'bilheteria/telas': ticketScreens,
  'bilheteria/mensagens': ticketMessages,
  'bilheteria/mapas': seatMaps,
};

/** How long things may take, which changes with the sandbox's switch. Its queues are short, and asked often. */
const times: Record<string, Parameters> = {
  'config/geral/agendamento-tabernil-parametrizacao': withValues(diningHallParameters, {
    intervaloConsultaFila: 4,
  }),
  'config/geral/inscricao-online-parametrizacao': withValues(onlineSubscriptionParameters, {
    intervaloConsultaFila: 4,
  }),
  'bilheteria/config/tempo-sessao': ticketTime,
};

/**
 * The content is given as a function, so that a route can look at the call before it answers. With
 * `isPixOff` set to true, for instance, the ticket settings come with `featureFlag` false, and
 * after the switch is turned back the next request gets true, with no route built anew. Routes
 * whose content is fixed ignore the argument. A plain object is enough for data; HTML and SVG are
 * wrapped in a `Reply`, because they need a content type of their own, and the HTML ones name the
 * charset too, as the texts have accents.
 */
const open = (path: string, content: (call: Call) => object) => openRoute('GET', path, content);
/**
 * Turns a key of the tables into a path: 'mensagens/geral' becomes
 * 'lusquena/static/mensagens/geral.json'. The keys therefore carry neither a leading slash nor an
 * ending, and the prefix `estatico` is not part of them. What lies elsewhere or ends otherwise is
 * given to `open` with its full path, like the terms, the SVG map and 'public/uo.json'. That last
 * one hands out the same `unitsUo` as 'menu-app/agendamento-central-unidades', so a change to it
 * shows in both places. The forms for renewal and first accreditation are also what
 * sandbox/request/sense.ts checks answers against, so options served here are the ones accepted
 * there.
 */
const file = (path: string) => `lusquena/static/${path}.json`;

/** The organisation's texts, settings and terms. */
export const staticStore: BackEnd = {
  prefix: 'estatico',
  routes: [
    ...Object.entries(files).map(([path, content]) => open(file(path), () => content)),
    ...Object.entries(times).map(([path, content]) =>
      open(file(path), ({ state }) => sessionTimes(state, content)),
    ),
    ...Object.entries(terms).map(([path, html]) =>
      open(`termos/quorvane/pt_BR/${path}`, () => new Reply(200, html, 'text/html; charset=utf-8')),
    ),
    open(file('bilheteria/config/parametrizacao'), ({ state }) =>
      withValues(ticketParameters, { filaTempoAtualizacao: 5, featureFlag: !state.isPixOff }),
    ),
    open(
      'lusquena/static/inscricoes-online/odonto/termos/pt_BR/termo-inscricao-odonto.html',
      () => new Reply(200, dentalTerm, 'text/html; charset=utf-8'),
    ),
    open('bilheteria/mapas/teatro.svg', () => new Reply(200, seatMap, 'image/svg+xml')),
    open('public/uo.json', () => unitsUo),
  ],
};
