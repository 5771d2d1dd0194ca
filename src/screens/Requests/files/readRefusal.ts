import type { Answer } from '#/services/call';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';

/** What a refused save asks for. */
export type Demand = {
  asks: 'documents' | 'data';
  /** Whose they are; without one, the holder's. */
  of?: Dependent;
  /** The fields whose change is to be proved, by their codes. */
  fields: string[];
};

/** Reads it from the code, in which a dependent's credential may stand. Of anything else a message tells. */
export function readRefusal(answer: Answer, { pedido }: CredentialRequest): Demand | undefined {
  if (answer.kind !== 'refused') return;
  const { cod = '', data } = answer;
  const credential = /\d+/.exec(cod)?.[0];
  const of = credential
    ? pedido.dependentes.find(({ credencial }) => String(credencial) === credential)
    : undefined;
  if (credential && !of) return;
  const { campos } = (data ?? {}) as { campos?: unknown };
  const fields = Array.isArray(campos) ? campos.map(String) : [];
  if (cod.includes('DOCUMENTO_OBRIGATORIO') && (!of || of.parentesco))
    return { asks: 'documents', of, fields };
  if (of) return { asks: 'data', of, fields };
}
