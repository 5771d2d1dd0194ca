/*
 * Gives the notices that explain why a person cannot be inscribed, each with one default button to
 * close it. The codes contain spaces, as in 'EM TRATAMENTO', and must be matched exactly that way.
 */
import type { TextRecord } from '../records.ts';

/**
 * Creates a new botoes array for each record, so changing the buttons of one notice leaves the
 * others alone.
 */
const reason = (cod: string, titulo: string, conteudo: string): TextRecord => ({
  cod,
  titulo,
  conteudo,
  botoes: [{ id: 'ok', texto: 'Ok, entendi', padrao: true }],
});

/** Why a person of the family can't be inscribed. */
const odontoMessages: TextRecord[] = [
  reason('INSCRICAO ATIVA', 'Já inscrito', 'Esta pessoa já tem uma inscrição ativa no programa.'),
  reason('EM TRATAMENTO', 'Em tratamento', 'Esta pessoa já está em tratamento em uma unidade.'),
  reason(
    'CREDENCIAL VENCIDA',
    'Credencial vencida',
    'Renove a credencial desta pessoa para fazer a inscrição.',
  ),
];

export default odontoMessages;
