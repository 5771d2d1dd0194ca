import { type Answer, mayBeDone } from '#/services/call';
import { type DentalAccess, type DentalProgramme, dentalService, type Inscription } from '#/services/dental';
import { changeAnswer, question, refresh, useAnswer } from '#/services/query';

export type Dental = {
  access: DentalAccess;
  /** The family's inscription as the server has it. Never changed here: a draft is a copy. */
  saved?: Inscription;
  /** The inscription's own, also after its period; for a new one the open one. */
  programme?: DentalProgramme;
};

export const NOT_ALLOWED = 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO';
const lost = { kind: 'noAnswer', reason: 'connection' } as const;

/** All that the programme's screens need: whether the family may take part, and how it stands. */
export const dental = question('dental', async ({ signal }): Promise<Answer<Dental>> => {
  const [asked, inscription, programmes] = await Promise.all([
    dentalService.access({ signal }),
    dentalService.inscription({ signal }),
    dentalService.programmes({ signal }),
  ]);
  // A refusal says why in the same words.
  const access = asked.kind === 'refused' ? (asked.data as DentalAccess | undefined) : undefined;
  const known = asked.kind === 'accepted' ? asked.data : access;
  if (!known?.cod?.startsWith('COD_INSCRICAO_ODONTO_')) return asked.kind === 'accepted' ? lost : asked;
  if (known.cod === NOT_ALLOWED) return { kind: 'accepted', status: 200, data: { access: known } };

  const saved =
    inscription.kind === 'accepted' && Array.isArray(inscription.data.inscritos)
      ? inscription.data
      : undefined;
  // What can't be read is not an invitation to enrol.
  if (!saved && known.possuiInscricaoAtiva) return inscription.kind === 'accepted' ? lost : inscription;
  if (!saved && mayBeDone(inscription)) return inscription as Answer<Dental>;
  if (programmes.kind !== 'accepted') return programmes;
  const all = programmes.data.programas ?? [];
  const programme = known.possuiInscricaoAtiva
    ? all.find(({ codigoPrograma }) => codigoPrograma === saved?.codigoPrograma)
    : all.find(({ aberto }) => aberto);
  return { kind: 'accepted', status: 200, data: { access: known, saved, programme } };
});

/** The home reads it whenever it shows; the screens behind it only ask again after a failure. */
export const useDental = () => useAnswer(dental, {}, { refetchOnMount: ({ state }) => !!state.error });

/** Reads everything anew. */
export const refreshDental = () => refresh(dental, dentalService.eligible, dentalService.called);

/** The server has just said so: it shows at once, whatever becomes of the next read. */
export const markCancelled = (credencial: number) =>
  changeAnswer(dental, {}, (held) => ({
    ...held,
    saved: held.saved && {
      ...held.saved,
      inscritos: held.saved.inscritos.map((one) =>
        one.credencial === credencial ? { ...one, situacao: 'Cancelado' } : one,
      ),
    },
  }));
