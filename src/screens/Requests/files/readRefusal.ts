import { isSameGroup } from '#/screens/Requests/files/fileGroups';
import { dependentsOf, kinshipOf } from '#/screens/Requests/people/kinship';
import { fieldsToProve } from '#/screens/Requests/people/proof';
import type { Answer } from '#/services/call';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';
import type { Forms } from '#/store/records';

/** What a refused save asks for. */
export type Demand = {
  asks: 'documents' | 'data';
  /** Whose they are; without one, the holder's. */
  of?: Dependent;
  /** The fields whose change is to be proved, by their codes. */
  fields: string[];
  /** The documents that are asked for, where it is not the holder's or those of the kinship. */
  codes?: string[];
};

/** Somebody in the request; without an `id`, whoever is being included. */
export type Whom = Pick<Dependent, 'id'>;

/** Whether nobody has attached some document that a dependent's kinship asks for. */
export const lacksPapers = (forms: Forms, { parentesco, anexos = [] }: Dependent) =>
  kinshipOf(forms, parentesco)?.anexos?.some(
    (cod) => !anexos.some(({ grupo, arquivos }) => isSameGroup(grupo, cod) && arquivos.length),
  );

/**
 * Reads it from the code, in which a dependent's credential may stand. Of anything else a message tells. Documents of
 * nobody in particular are asked of the dependent whose page it is, `here`, or of the first one who lacks some.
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
