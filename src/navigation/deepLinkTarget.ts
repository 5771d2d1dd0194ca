import { routesName } from '#/utils/routesName';

const {
  odontologyNavigator: dental,
  ticketsNavigator: tickets,
  activityInscriptionNavigator: courses,
} = routesName;

const into = (navigator: string, screen: string, params?: object) => ({
  navigator,
  params: { screen, params },
});

/** The unit of an event whose link names none. */
const MAIN_UNIT = 59;

type Target = (query: URLSearchParams, text?: string) => ReturnType<typeof into>;

/** Where a link leads inside the app: the first of these words that it holds decides. */
const kinds: [word: string, target: Target][] = [
  ['odonto', () => into(dental, 'odontologyInitial')],
  ['bilheteria', (_, text) => into(tickets, 'tickets', { showMyTickets: false, filter: text || undefined })],
  [
    'detalhes-atividade',
    (query) => {
      const id = query.get('id');
      // A link that names no event leads to all of them.
      if (!id) return into(tickets, 'tickets', { showMyTickets: false });
      const unidade = { id: query.get('unidade') ?? MAIN_UNIT };
      return into(tickets, 'eventSessions', { event: { id, unidade } });
    },
  ],
  [
    'lista-atividades',
    (query) => into(courses, 'listActivities', { classId: query.get('turmaId') ?? undefined }),
  ],
];

export function deepLinkTarget(address: string) {
  const kind = kinds.find(([word]) => address.includes(word));
  const query = address.split('?')[1]?.split('#')[0];
  return kind?.[1](new URLSearchParams(query), query);
}
