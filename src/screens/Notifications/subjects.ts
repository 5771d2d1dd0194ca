import { create } from 'zustand';
import type { NotificationItem } from '#/services/notifications';
import { on } from '#/utils/events';
import type { FeatureName } from '#/utils/features';
import { strings } from '#/utils/strings';

const { notification: words } = strings;

export type Subject = 'credential' | 'exam' | 'schedule';

/** In the order in which a filtered list shows them. */
export const subjects: { id: Subject; title: string; feature: FeatureName; codes: string[] }[] = [
  {
    id: 'credential',
    title: words.cellTitleCredential,
    feature: 'credential',
    codes: ['VALIDADE_CREDENCIAL', 'VALIDADE_CREDENCIAL_DEP'],
  },
  {
    id: 'exam',
    title: words.cellTitleExam,
    feature: 'skinExam',
    codes: ['VALIDADE_EXAME', 'VALIDADE_EXAME_DEP'],
  },
  {
    id: 'schedule',
    title: words.cellTitleSchedule,
    feature: 'bookings',
    codes: ['AGENDAMENTO', 'AGENDAMENTO_DEP'],
  },
];

/** The subjects that the list shows. `applied` is true only on the way back from the filter. */
export const useNotificationFilter = create<{ chosen: Subject[]; applied: boolean }>(() => ({
  chosen: [],
  applied: false,
}));

export const clearNotificationFilter = () => useNotificationFilter.setState({ chosen: [], applied: false });

on('sessionEnded', clearNotificationFilter);

/** With none or all chosen, every notification shows, also those of other subjects. */
export function filterBySubject(items: NotificationItem[], chosen: Subject[]) {
  if (!chosen.length || chosen.length === subjects.length) return items;
  return subjects
    .filter(({ id }) => chosen.includes(id))
    .flatMap(({ codes }) => items.filter((item) => codes.includes(item.tipoDeNotificacao)));
}
