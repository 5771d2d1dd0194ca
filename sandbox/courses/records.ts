/** Somebody's place in the queue of a class. */
export type Place = {
  id: number;
  course: number;
  owner: string;
  since: number;
  /** The birth date that a visitor told. */
  birth?: string;
  /** Somebody was enrolled with it. What follows, such as the payment, needs no free place in the class. */
  isUsed?: true;
};

export type Subscription = {
  id: number;
  course: number;
  /** Who goes to the class. */
  owner: string;
  /** When it was made, and when it was cancelled: local times without a zone. */
  madeAt: string;
  removedAt?: string;
  /** Null if the price is not known. */
  valor: number | null;
  /** The number of the charge. The subscription is confirmed once that is paid. */
  charge?: number;
  situacao: 'inscrito' | 'confirmada' | 'liberado' | 'pendente' | 'removido';
  subSituacao?: string;
  observacoes?: string;
  /** Only the unit can cancel it. */
  isFixed?: true;
};

/** A person's answers to one of the requirements of a class. */
export type Answers = { course: number; requirement: number; owner: string; given: Record<string, unknown> };

declare module '../state.ts' {
  interface State {
    courses: {
      queue: Place[];
      subscriptions: Subscription[];
      answers: Answers[];
      /** The names of uploaded files, by the question that they answer. */
      files: { question: string; name: string; by: string }[];
      nextId: number;
    };
  }
}
