import { useRemoteFile } from '#/store/useRemoteFile';

const CONSTANT = 'CONSTANTE_CREDENCIAL_ABRANGENCIA_VALIDADE';

/** What stands before the end of validity: how far the credential reaches. */
export function useValidityLabel(coverage: string | undefined): string {
  const record = useRemoteFile('general')?.find((text) => text?.[CONSTANT]);
  const labels = record?.[CONSTANT] as { codigo: string; descricao?: string }[] | undefined;
  return labels?.find((label) => label?.codigo === coverage)?.descricao ?? 'Validade nacional:';
}
