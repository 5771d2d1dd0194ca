/*
 * Reads a member's notifications in pages and marks them as read; `totalPages` tells a caller how
 * many pages there are.
 */
import { operation } from '#/services/call';

export type NotificationItem = {
  id: number;
  tipoDeNotificacao: string;
  conteudo: string;
  dataDeCriacaoEmMillis: number;
  visualizada: boolean;
};

export type NotificationPage = { content: NotificationItem[]; totalPages: number };

export const NotificationService = {
  getNotificationList: operation<NotificationPage>('member', 'GET notificacoes'),
  markAsReadNotifications: operation('member', 'PUT notificacoes/leitura'),
};
