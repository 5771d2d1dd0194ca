import { routesName } from '#/utils/routesName';

export type LinkTarget = { navigator: string; params: { screen: string; params?: object } };

/** Where a link leads inside the app: the first of these words that it holds decides. */
const kinds: [word: string, target: (query: URLSearchParams) => LinkTarget][] = [
  [
    'odonto',
    () => ({
      navigator: routesName.odontologyNavigator.navigatorName,
      params: { screen: routesName.odontologyNavigator.odontologyInitial },
    }),
  ],
  [
    'bilheteria',
    (query) => ({
      navigator: routesName.ticketsNavigator.navigatorName,
      params: {
        screen: routesName.ticketsNavigator.tickets,
        params: { showMyTickets: false, filter: query.toString() || undefined },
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
            params: { event: { id, unidade: { id: query.get('unidade') } } },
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
  return kind?.[1](new URLSearchParams(address.split('?')[1]?.split('#')[0]));
}
