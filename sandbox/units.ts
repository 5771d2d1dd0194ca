import unitsUo from '../src/store/builtIn/unitsUo.ts';
import { incomplete } from './frame.ts';

export const unitName = (uo: unknown) =>
  unitsUo.unidades.find(({ cod_uo }) => String(cod_uo) === String(uo))?.uo ?? '';

export const unitNamed = (name: string) => unitsUo.unidades.find(({ uo }) => uo === name)!.cod_uo;

/** The unit that a call must name. */
export function unitOf(uo: unknown) {
  if (!unitName(uo)) throw incomplete();
  return Number(uo);
}

/** Every third unit from there on offers a thing. */
export const someUnits = (from: number) =>
  unitsUo.unidades.filter((_, i) => i % 3 === from % 3).map(({ cod_uo, uo }) => ({ uo: cod_uo, nome: uo }));
