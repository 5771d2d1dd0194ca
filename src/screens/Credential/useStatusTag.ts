import { useRemoteFile } from '#/store/useRemoteFile';
import { orderStatus } from '#/utils/orderStatus';

/** Returns a function that gives the organisation's word for the state of a request. */
export function useStatusTag() {
  const tags = useRemoteFile('tagsStatus')?.etiquetas;
  return (cod: string | undefined) =>
    tags?.find((tag) => tag.cod?.toUpperCase() === cod?.toUpperCase())?.titulo || orderStatus(cod).label;
}
