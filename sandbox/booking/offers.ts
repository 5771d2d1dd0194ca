import { unitNamed } from '../units.ts';
import type { Offer } from './timetable.ts';

/** A library, an exhibition, an activity or a pool that can be booked. */
export type Place = Offer & {
  /** No two places of a unit share one. */
  codigo: string;
  descricao: string;
  /** How many places one booking may have. */
  most: number;
  /** It is in the list, but has no free days. */
  noDays?: true;
};

const place = (
  tipo: string,
  codigo: string,
  unit: string,
  nome: string,
  descricao: string,
  more: Partial<Place> = {},
): Place => ({ tipo, codigo, uo: unitNamed(unit), nome, descricao, most: 4, ...more });

export const places: Place[] = [
  place('BIBLIOTECA', '01', 'Parque dos Ipês', 'BIBLIOTECA DO PARQUE', 'Leitura e empréstimo'),
  place('BIBLIOTECA', '02', 'Largo do Relógio', 'BIBLIOTECA DO LARGO', 'Leitura e empréstimo', { most: 1 }),
  place('EXPOSICAO', '11', 'Vila Aurora', 'CERÂMICA DO VALE', 'Potes, panelas e quem os faz'),
  place('EXPOSICAO', '12', 'Vila Aurora', 'RETRATOS DA FEIRA', 'Quarenta anos de fotografias'),
  place('EXPOSICAO', '13', 'Rio Manso', 'MAPAS ANTIGOS', 'Em montagem', { noDays: true }),
  place('MIRANTE', '21', 'Morro do Sol', 'MIRANTE DO MORRO', 'A cidade inteira, do 17º andar'),
  place('ATIVIDADES_ESPECIAIS', '31', 'Praça do Carmo', 'DESENHO AO AR LIVRE', 'Com papel e lápis da casa'),
  place('OFICINAS', '41', 'Alto da Colina', 'OFICINA DE PIPAS', 'Para fazer e para soltar'),
  place('OFICINAS', '42', 'Lagoa Serena', 'OFICINA DE PIPAS', 'Para fazer e para soltar'),
  place('RECREACAO', '51', 'Marisquel', 'UM DIA NA PRAIA', 'Com guarda-sol e almoço no Centro de Férias'),
  place('RECREACAO', '52', 'Lagoa Serena', 'BRINCADEIRAS DE RUA', 'Peão, corda e amarelinha'),
  place('VALDREMA', '61', 'Valdrema', 'TRILHA DAS ÁGUAS', 'Duas horas a pé, com guia'),
  place('PISCINA', '71', 'Alto da Colina', 'PISCINA DO ALTO', 'Coberta e <b>aquecida</b>', { most: 6 }),
  place('PISCINA', '72', 'Lagoa Serena', 'PISCINA DA LAGOA', 'Ao ar livre, <b>um horário por dia</b>', {
    most: 6,
  }),
];

const fewInPools: Record<string, number> = { '08:00': 1, '19:00': 2 };

/** How many places one booking may have at this time. In the pools it is one at the first, and two at the last. */
export const mostAt = ({ tipo, most }: Place, time: string) =>
  (tipo === 'PISCINA' && fewInPools[time]) || most;

export const placeOf = (uo: unknown, codigo: unknown) =>
  places.find((one) => String(one.uo) === String(uo) && one.codigo === codigo);
