/*
 * Builds the list of units with their region and weekdays from a compact table of code, name and
 * region. The usual week applies unless `exceptions` has an entry for the unit's code, so a new
 * unit needs only a row in `names`. unitRegions.ts groups the result by region and keeps the order
 * of the rows.
 */
import type { Units } from '../records.ts';

/**
 * unitRegions.ts compares `tipo` with its own keys by exact match, so a change of spelling here
 * alone would empty that region's list.
 */
const METRO = 'GRANDE OSTREVIA';
const INLAND = 'INTERIOR E LITORAL';

const names: [code: number, name: string, region: string][] = [
  [52, 'Alto da Colina', METRO],
  [53, 'Vila Aurora', METRO],
  [55, 'Jardim das Palmeiras', METRO],
  [56, 'Largo do Relógio', METRO],
  [57, 'Ponte Velha', METRO],
  [58, 'Parque dos Ipês', METRO],
  [59, 'Estação Norte', METRO],
  [61, 'Edifício Sede', METRO],
  [62, 'Várzea Verde', METRO],
  [63, 'Morro do Sol', METRO],
  [64, 'Odontologia Centro', METRO],
  [65, 'Santa Ifigência', METRO],
  [66, 'Rio Manso', METRO],
  [67, 'Campo das Flores', METRO],
  [68, 'Vila Operária', METRO],
  [70, 'Praça do Carmo', METRO],
  [71, 'Jardim Tropical', METRO],
  [73, 'Lagoa Serena', METRO],
  [74, 'Terminal Leste', METRO],
  [75, 'Bosque da Figueira', METRO],
  [76, 'Marisquel', INLAND],
  [77, 'Valdrema', INLAND],
  [78, 'Serra Clara', INLAND],
  [79, 'Porto das Canoas', INLAND],
  [80, 'Ribeirão da Mata', INLAND],
  [81, 'Águas Frias', INLAND],
  [82, 'Monte Alvo', INLAND],
  [83, 'São Bento do Vale', INLAND],
  [84, 'Cachoeira Alta', INLAND],
  [85, 'Nova Lavras', INLAND],
  [86, 'Praia do Farol', INLAND],
  [87, 'Três Pinheiros', INLAND],
  [88, 'Barra Mansinha', INLAND],
  [89, 'Campina do Oeste', INLAND],
  [91, 'Laranjal Novo', INLAND],
  [92, 'Pedra Branca da Serra', INLAND],
  [93, 'Vale do Café', INLAND],
  [94, 'Rio das Garças', INLAND],
  [95, 'Santa Rita do Campo', INLAND],
  [96, 'Costa Azul', INLAND],
];

const closed = (...dias: number[]) => ({
  funcionamento: 'Esta unidade ainda não está aberta à comunidade',
  dias,
});
const midweek = { funcionamento: 'Esta unidade funciona de quarta a sexta-feira', dias: [3, 4, 5] };
const weekdays = { funcionamento: 'Esta unidade funciona de segunda a sexta', dias: [1, 2, 3, 4, 5] };
/**
 * Days count from 0 = Sunday, so 2 to 6 is Tuesday to Saturday; the sentence and the numbers have
 * to be changed together.
 */
const usual = { funcionamento: 'Esta unidade funciona de terça a sábado', dias: [2, 3, 4, 5, 6] };

const exceptions: Record<number, typeof usual> = {
  55: midweek,
  56: midweek,
  61: weekdays,
  64: weekdays,
  59: closed(0, 1, 2, 3, 4, 5, 6),
  71: closed(0, 2, 3, 4, 5, 6),
  74: closed(0, 6),
  89: closed(0, 1, 2, 3, 4, 5),
};

/**
 * Unit 55 gets `midweek`; 52 has no exception and falls back to `usual`. The spread copies only
 * the outer object, so units with the same hours share one `dias` array, which must not be changed
 * in place.
 */
const unitsUo: Units = {
  unidades: names.map(([cod_uo, uo, tipo]) => ({ cod_uo, uo, tipo, ...(exceptions[cod_uo] ?? usual) })),
};

export default unitsUo;
