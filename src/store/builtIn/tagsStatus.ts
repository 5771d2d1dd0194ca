/*
 * Pairs state codes with the short words shown for them. Some words name the next action, not the
 * state: EM_REVISAO reads "Corrigir" and NOVO reads "Completar".
 */
import type { Tags } from '../records.ts';

const tagsStatus: Tags = {
  etiquetas: [
    { cod: 'RENOVAR', titulo: 'Renovar' },
    { cod: 'TERMO_PENDENTE', titulo: 'Aceitar termo' },
    { cod: 'TERMO_ACEITO', titulo: 'Termo aceito' },
    { cod: 'NOVO', titulo: 'Completar' },
    { cod: 'EM_ANALISE', titulo: 'Em análise' },
    { cod: 'EM_REVISAO', titulo: 'Corrigir' },
    { cod: 'ACEITO', titulo: 'Aprovado' },
    { cod: 'REJEITADO', titulo: 'Negado' },
    { cod: 'EXPIRADO', titulo: 'Expirado' },
  ],
};

export default tagsStatus;
