import { operation } from '#/services/call';

export type NotificationItem = {
  id: number;
  tipoDeNotificacao: string;
  conteudo: string;
  dataDeCriacaoEmMillis: number;
  visualizada: boolean;
};

export const NotificationService = {
  getNotificationList: operation<{ content: NotificationItem[]; totalPages: number }>(
    'member',
    'GET notificacoes',
  ),
  markAsReadNotifications: operation('member', 'PUT notificacoes/leitura'),
};
