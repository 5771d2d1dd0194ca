import type { Region } from '#/components/UnitPicker';
import { useRemoteFile } from '#/store/useRemoteFile';

/** The units with events, by region. */
export const useRegions = (): Region[] =>
  (useRemoteFile('unitRegions') ?? []).map(({ regiao, uos = [] }) => ({
    nome: regiao,
    unidades: uos.map(({ uo, nome }) => ({ id: uo, nome })),
  }));
