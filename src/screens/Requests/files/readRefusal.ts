import { isSameGroup } from '#/screens/Requests/files/fileGroups';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { dependentsOf } from '#/screens/Requests/people/person';
import { fieldsToProve } from '#/screens/Requests/people/proof';
import type { Answer } from '#/services/call';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';
import type { Forms } from '#/store/records';

/** What the server wants before it saves a step. */
export type Demand = {
  asks: 'documents' | 'data';
  /** The dependent whom it is about; without one, it is the holder. */
  of?: Dependent;
  /** The codes of the changed fields that need documents. */
  fields: string[];
  /** The codes of the documents. Without them, the usual ones: the holder's, or those of the dependent's kinship. */
  codes?: string[];
};

/** A dependent of the request; without an `id`, somebody new who was not saved yet. */
export type Whom = Pick<Dependent, 'id' | 'anexos'>;

/** Whether a document is missing that the dependent's kinship asks for. */
export const lacksPapers = (forms: Forms, { parentesco, anexos = [] }: Dependent) =>
  kinshipOf(forms, parentesco)?.anexos?.some(
    (cod) => !anexos.some(({ grupo, arquivos }) => isSameGroup(grupo, cod) && arquivos.length),
  );

/**
 * Reads from a refusal what the server wants; nothing if a message is enough. The number of a dependent's credential may
 * stand in its code. If it names nobody, the documents are those of the dependent whose page it is (`here`), or of the
 * first one who lacks some.
 */
export function readRefusal(
  answer: Answer,
  order: CredentialRequest,
  forms: Forms,
  here?: Whom,
): Demand | undefined {
  if (answer.kind !== 'refused') return;
  const { dependentes, passo } = order.pedido;
  const { cod = '', data } = answer;
  const isProof = cod.includes('DOCUMENTO_OBRIGATORIO');
  const fields: string[] = data?.campos ?? [];
  const credential = /\d+/.exec(cod)?.[0];
  if (!credential) {
    if (!isProof) return;
    if (here) {
      const of = dependentes.find(({ id }) => id === here.id);
      return { asks: 'documents', of, fields, codes: of && ['ANEXO_DEPENDENTE_DOCUMENTO_PESSOAL'] };
    }
    if (!cod.includes('DEPENDENTE') && passo !== 'DEPENDENTE') return { asks: 'documents', fields };
    const of = dependentsOf(order).find(
      (one) => (!one.credencial || fieldsToProve(one, one).length) && lacksPapers(forms, one),
    );
    return of && { asks: 'documents', of, fields };
  }
  const of = dependentes.find(({ credencial }) => String(credencial) === credential);
  if (isProof && of?.parentesco) return { asks: 'documents', of, fields };
  if (of) return { asks: 'data', of, fields };
}
