import { unitName, unitNamed } from '../units.ts';

const hours = (saturday: boolean) => [
  { tipo: 'DIA_SEMANA', dias: [1, 2, 3, 4, 5], horarioInicial: '08:00', horarioFinal: '21:00' },
  {
    tipo: 'SABADO',
    dias: [6],
    horarioInicial: saturday ? '08:00' : null,
    horarioFinal: saturday ? '14:00' : null,
  },
];

/** The attendance desks know it by no name. */
const CLINIC = { cod_uo: 300, uo: 'Clínica do Porto' };

export const unitAt = (code: unknown) =>
  Number(code) === CLINIC.cod_uo ? CLINIC : { cod_uo: Number(code), uo: unitName(code) };

const units = (...names: string[]) =>
  [...names.map((name) => unitAt(unitNamed(name))), CLINIC].map((unit, i) => ({
    ...unit,
    funcionamento: hours(i % 2 === 0),
  }));

const questionario = [
  {
    QUEST_CODIGO: '208',
    QUEST_PERGUNTA: 'Quando a família foi ao dentista pela última vez?',
    RESPOSTAS: [
      { RES_CODIGO: '1', RES_DESCRICAO: 'Há menos de um ano', RES_TIPO: '1', RES_EXPLICACAO: null },
      { RES_CODIGO: '2', RES_DESCRICAO: 'Há mais de um ano', RES_TIPO: '1', RES_EXPLICACAO: null },
      {
        RES_CODIGO: '3',
        RES_DESCRICAO: 'Atendimento de urgência',
        RES_TIPO: '1',
        RES_EXPLICACAO: 'Dor, inchaço ou um dente quebrado nos últimos 30 dias.',
      },
    ],
  },
  {
    QUEST_CODIGO: '209',
    QUEST_PERGUNTA: 'Quantas pessoas moram na casa?',
    RESPOSTAS: [{ RES_CODIGO: '9', RES_DESCRICAO: null, RES_TIPO: '2', RES_EXPLICACAO: null }],
  },
];

/** It is no longer listed, but families still wait in it. */
export const FORMER = 10;

/** An open one and an earlier one. */
export const programmes = (isClosed: boolean) => [
  {
    codigoPrograma: 11,
    identificacaoPrograma: '011-B',
    tsInicio: '2025-02-01T00:00:00',
    tsFim: '2025-03-01T00:00:00',
    dtValidade: '2027-12-31',
    ativo: true,
    aberto: false,
    unidades: units('Vila Aurora', 'Marisquel', 'Santa Ifigência', 'Ponte Velha', 'Serra Clara'),
    questionario,
  },
  {
    codigoPrograma: 12,
    identificacaoPrograma: '012-A',
    tsInicio: '2026-01-01T00:00:00',
    tsFim: '2027-12-31T00:00:00',
    dtValidade: '2028-12-31',
    ativo: true,
    aberto: !isClosed,
    unidades: units('Alto da Colina', 'Vila Aurora', 'Parque dos Ipês', 'Marisquel', 'Valdrema'),
    questionario,
  },
];

const listedAs = (programme: number) =>
  programmes(false).find(({ codigoPrograma }) => codigoPrograma === programme);

/** The questions of a programme; none for one that is no longer listed. */
export const questionsOf = (programme: number) => listedAs(programme)?.questionario ?? [];

/** The units of a programme, also of one that is no longer listed. */
export function unitsOf(programme: number) {
  const listed = listedAs(programme);
  return (listed?.unidades ?? units('Vila Aurora', 'Serra Clara')).map(({ cod_uo, uo }) => ({ cod_uo, uo }));
}
