import { type Answer, isUnanswered } from '#/services/call';
import { type DentalAccess, type DentalProgramme, dentalService, type Inscription } from '#/services/dental';
import { anyAnswer, changeAnswer, question, reread, useAnswer } from '#/services/query';

export type Dental = {
  access: DentalAccess;
  /** The family's inscription as the server has it. Never changed here: a draft is a copy. */
  saved?: Inscription;
  /** The inscription's own, also after its period; for a new one the open one. */
  programme?: DentalProgramme;
};

export const NOT_ALLOWED = 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO';
const lost = { kind: 'noAnswer', reason: 'connection' } as const;
const none = { kind: 'accepted', status: 200, data: null } as const;

/** Whether the family may take part, and in what. */
const access = question('dental access', async (request): Promise<Answer<DentalAccess>> => {
  const answer = await dentalService.access(request);
  // A refusal says why in the same words.
  const known = answer.kind === 'noAnswer' ? undefined : (answer.data as DentalAccess | undefined);
  if (known?.cod?.startsWith('COD_INSCRICAO_ODONTO_')) return { kind: 'accepted', status: 200, data: known };
  return answer.kind === 'accepted' ? lost : answer;
});

/** The family's inscription; null when it has none. */
const inscription = question('dental inscription', async (request): Promise<Answer<Inscription | null>> => {
  const answer = await dentalService.inscription(request);
  if (isUnanswered(answer) || (answer.kind === 'accepted' && Array.isArray(answer.data.inscritos)))
    return answer;
  // What can't be read is not an invitation to enrol.
  const known = await anyAnswer(access);
  if (known && !known.possuiInscricaoAtiva) return none;
  return answer.kind === 'accepted' ? lost : answer;
});

/** The inscription as it is held, without asking for it once more. */
export const heldInscription = () => anyAnswer(inscription);

/** The home reads it whenever it shows; the screens behind it only ask again after a failure. */
const afterFailure = { refetchOnMount: ({ state }: { state: { error: unknown } }) => !!state.error };

/** All that the programme's screens need. Each part is read for itself: what is missing closes only what needs it. */
export function useDental() {
  const reads = {
    access: useAnswer(access, {}, afterFailure),
    inscription: useAnswer(inscription, {}, afterFailure),
    programmes: useAnswer(dentalService.programmes, {}, afterFailure),
  };
  const saved = reads.inscription.data ?? undefined;
  const programme = reads.programmes.data?.programas?.find(({ codigoPrograma, aberto }) =>
    reads.access.data?.possuiInscricaoAtiva ? codigoPrograma === saved?.codigoPrograma : aberto,
  );
  return { ...reads, saved, programme };
}

/** After a change: what is held of the family is read anew. */
export const refreshDental = () => reread(access, inscription, dentalService.eligible, dentalService.called);

/** The server has just said so: it shows at once, whatever becomes of the next read. */
export const markCancelled = (credencial: number) =>
  changeAnswer(
    inscription,
    {},
    (held) =>
      held && {
        ...held,
        inscritos: held.inscritos.map((one) =>
          one.credencial === credencial ? { ...one, situacao: 'Cancelado' } : one,
        ),
      },
  );
