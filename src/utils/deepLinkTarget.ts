import { routesName } from '#/utils/routesName';

type LinkTarget = { navigator: string; params: { screen: string; params?: object } };

/** The unit of an event whose link names none. */
const MAIN_UNIT = 59;

/** Where a link leads inside the app: the first of these words that it holds decides. */
const kinds: [word: string, target: (query: URLSearchParams, text?: string) => LinkTarget][] = [
  [
    'odonto',
    () => ({
      navigator: routesName.odontologyNavigator.navigatorName,
      params: { screen: routesName.odontologyNavigator.odontologyInitial },
    }),
  ],
  [
    'bilheteria',
    (_, text) => ({
      navigator: routesName.ticketsNavigator.navigatorName,
      params: {
        screen: routesName.ticketsNavigator.tickets,
        params: { showMyTickets: false, filter: text || undefined },
      },
    }),
  ],
  [
    'detalhes-atividade',
    (query) => {
      const id = query.get('id');
      // A link that names no event leads to all of them.
      const params = id
        ? {
            screen: routesName.ticketsNavigator.eventSessions,
            params: { event: { id, unidade: { id: query.get('unidade') ?? MAIN_UNIT } } },
          }
        : { screen: routesName.ticketsNavigator.tickets, params: { showMyTickets: false } };
      return { navigator: routesName.ticketsNavigator.navigatorName, params };
    },
  ],
  [
    'lista-atividades',
    (query) => ({
      navigator: routesName.activityInscriptionNavigator.navigatorName,
      params: {
        screen: routesName.activityInscriptionNavigator.listActivities,
        params: { classId: query.get('turmaId') ?? undefined },
      },
    }),
  ],
];

export function deepLinkTarget(address: string): LinkTarget | undefined {
  const kind = kinds.find(([word]) => address.includes(word));
  const query = address.split('?')[1]?.split('#')[0];
  return kind?.[1](new URLSearchParams(query), query);
}
