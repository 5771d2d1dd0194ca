import { type Answer, isUnanswered } from '#/services/call';
import { type DentalAccess, type DentalProgramme, dentalService, type Inscription } from '#/services/dental';
import { anyAnswer, changeAnswer, question, reread, useAnswer } from '#/services/query';

export type Dental = {
  access: DentalAccess;
  /** The family's inscription as the server has it. Steps change the draft, which is a copy. */
  saved?: Inscription;
  /** The one that the family is enrolled in, else the one that is open now. */
  programme?: DentalProgramme;
};

export const NOT_ALLOWED = 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO';
const lost = { kind: 'noAnswer', reason: 'connection' } as const;
const none = { kind: 'accepted', status: 200, data: null } as const;

/** Whether the family may take part, and in what. */
const access = question('dental access', async (request): Promise<Answer<DentalAccess>> => {
  const answer = await dentalService.access(request);
  // A refusal has the same form, and its code says why the family can't take part.
  const known = answer.kind === 'noAnswer' ? undefined : (answer.data as DentalAccess | undefined);
  if (known?.cod?.startsWith('COD_INSCRICAO_ODONTO_')) return { kind: 'accepted', status: 200, data: known };
  return answer.kind === 'accepted' ? lost : answer;
});

/** The family's inscription; null when it has none. */
const inscription = question('dental inscription', async (request): Promise<Answer<Inscription | null>> => {
  const answer = await dentalService.inscription(request);
  if (isUnanswered(answer) || (answer.kind === 'accepted' && Array.isArray(answer.data.inscritos)))
    return answer;
  // A family whose inscription can't be read now must not be taken for one that has none.
  const known = await anyAnswer(access);
  if (known && !known.possuiInscricaoAtiva) return none;
  return answer.kind === 'accepted' ? lost : answer;
});

/** The inscription that the app has, without asking the server again. */
export const heldInscription = () => anyAnswer(inscription);

/** `InitialScreens` reads everything whenever it shows. The screens behind it only read again what has failed. */
const afterFailure = { refetchOnMount: ({ state }: { state: { error: unknown } }) => !!state.error };

/** What the server knows of the family. If one of the three can't be read, the others still show. */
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

/** Called after every change: reads again all that the app has of the family. */
export const refreshDental = () => reread(access, inscription, dentalService.eligible, dentalService.called);

/** Shows a cancellation at once, even if the inscription can't be read again now. */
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
