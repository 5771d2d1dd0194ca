/** Somebody's place in the queue of a class. */
export type Place = {
  id: number;
  course: number;
  owner: string;
  since: number;
  /** Somebody was subscribed with it: what follows, as the payment, needs no free place any more. */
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
  /** Null as long as nobody has said what it costs. */
  valor: number | null;
  /** What has to be paid for it; once it is, the subscription stands. */
  charge?: number;
  situacao: 'inscrito' | 'confirmada' | 'liberado' | 'pendente' | 'removido';
  subSituacao?: string;
  observacoes?: string;
  /** Only the unit can cancel it. */
  isFixed?: true;
};

/** What somebody answered to one of the things that a class asks for. */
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
