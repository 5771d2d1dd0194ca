type Queue = {
  /** How many people are ahead of somebody who enters. Absent: three. */
  ahead?: number;
  /** What happens at the end of the queue instead of the times. */
  end?: 'ESGOTADO' | 'BLOQUEADO';
  youngOnly?: true;
  /** The words about it in the unit's description. */
  note: string;
};

/** Dining halls whose queue ends in another way than usual, so that the app can show it. */
export const queues: Record<string, Queue> = {
  'Parque dos Ipês': { ahead: 0, note: 'Hoje não há fila.' },
  'Santa Rita do Campo': { end: 'ESGOTADO', note: 'Os lugares acabam antes de chegar a sua vez.' },
  'Várzea Verde': { ahead: 0, end: 'BLOQUEADO', note: 'A fila está fechada.' },
  'Santa Ifigência': { end: 'BLOQUEADO', note: 'A fila fecha antes de chegar a sua vez.' },
  'Vila Operária': { youngOnly: true, note: 'Somente para quem tem menos de 60 anos.' },
};
