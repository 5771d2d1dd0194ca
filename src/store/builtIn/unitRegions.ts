import unitsUo from './unitsUo.ts';

/** The units by region, as the ticket office's filters list them. */
const regions = { 'GRANDE OSTREVIA': 'Grande Ostrevia', 'INTERIOR E LITORAL': 'Interior e Litoral' };

export default Object.entries(regions).map(([tipo, regiao]) => ({
  regiao,
  uos: unitsUo.unidades
    .filter((unit) => unit.tipo === tipo)
    .map(({ cod_uo, uo }) => ({ uo: cod_uo, nome: uo })),
}));
