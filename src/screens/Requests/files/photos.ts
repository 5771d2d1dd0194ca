import type { Photo } from '#/components/MemberPhoto';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import type { Dependent, RequestKind } from '#/services/requestRecords';
import { validateUrlContainsToken } from '#/utils/validations';

/** What is cut out for the credential, and the whole photo behind it. In this order they are sent. */
export const cuts = ['CROPADA', 'ORIGINAL'] as const;
export type Cut = (typeof cuts)[number];

export const photoGroup = (request: RequestKind, cut: Cut) => `ANEXO_${request}_FOTO_${cut}`;

/** Somebody's photo in a request. Those of earlier requests, of other kinds, may lie beside it. */
export const photoOf = ({ anexos }: Dependent, request: RequestKind, cut: Cut) =>
  anexos?.find(({ grupo }) => grupo === photoGroup(request, cut))?.arquivos[0];

/** How somebody of the request looks, for whoever only reads it. */
export function useFace(person: Dependent): Photo {
  const { kind } = useFlow();
  const { token = '' } = useFilling().order.pedido.titular;
  const file = photoOf(person, kind, 'CROPADA') ?? photoOf(person, kind, 'ORIGINAL');
  return {
    croppedProfileImage: file && validateUrlContainsToken(file.url, token),
    imageProfile: person.imageProfile,
  };
}
