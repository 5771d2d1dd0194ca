/*
 * Holds the texts of the two screens for confirming interest in dental treatment: one to check
 * periods and units, the other to choose units. The second splits the units under two headings,
 * the capital's area and the interior with the coast.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

const odontoReconfirmation: TextRecord[] = [
  screen(
    'RECONFIRMA_ODONTO_EDICAO_PERIODO_UNIDADE',
    'Confirmação de interesse',
    {
      descricao: 'Confira os períodos e as unidades de cada pessoa e confirme o interesse.',
      'label-periodos': 'Períodos',
      'label-unidades-curta': 'Unidades',
    },
    { confirmar: 'Confirmar interesse' },
  ),
  screen(
    'RECONFIRMA_ODONTO_SELECAO_UNIDADE',
    'Escolha as unidades',
    {
      descricao: 'Marque as unidades em que a pessoa pode ser atendida.',
      'grupo-capital': 'Grande Ostrevia',
      'grupo-interior-litoral': 'Interior e Litoral',
    },
    { salvar: 'Salvar', limpar: 'Limpar' },
  ),
];

export default odontoReconfirmation;
