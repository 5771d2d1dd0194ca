/** Numbers and switches that the organisation sets, found by code and `id`. */
export type Parameters = {
  cod: string;
  titulo: string;
  parametrizacao: { id: string; numero?: number; ativar?: boolean }[];
}[];

export const parameter = (
  cod: string,
  titulo: string,
  values: Record<string, number | boolean>,
): Parameters[number] => ({
  cod,
  titulo,
  parametrizacao: Object.entries(values).map(([id, value]) =>
    typeof value === 'number' ? { id, numero: value } : { id, ativar: value },
  ),
});
