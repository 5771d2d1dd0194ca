type Queue = {
  /** How many people stand before somebody who enters: three, if nothing else is said. */
  ahead?: number;
  /** What the queue ends in, in place of the times. */
  end?: 'ESGOTADO' | 'BLOQUEADO';
  youngOnly?: true;
  /** What its unit's description says of it. */
  note: string;
};

/** The dining halls where something else happens than waiting, choosing a time and eating. */
export const queues: Record<string, Queue> = {
  'Parque dos Ipês': { ahead: 0, note: 'Hoje não há fila.' },
  'Santa Rita do Campo': { end: 'ESGOTADO', note: 'Os lugares acabam antes de chegar a sua vez.' },
  'Várzea Verde': { ahead: 0, end: 'BLOQUEADO', note: 'A fila está fechada.' },
  'Santa Ifigência': { end: 'BLOQUEADO', note: 'A fila fecha antes de chegar a sua vez.' },
  'Vila Operária': { youngOnly: true, note: 'Somente para quem tem menos de 60 anos.' },
};
