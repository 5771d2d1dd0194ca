/*
 * Keeps the enrolment parameters in memory, where `readSettings` puts them and `setting` looks up
 * one number by record and id.
 */
import type { Parameters } from '#/store/builtIn/parameters';
import { refresh } from '#/store/store';
import { contentOf, inTime } from '#/store/texts';

let parameters: Parameters = [];

/** A number that the organisation has set for enrolments. */
export const setting = (record: string, id: string) =>
  parameters
    .find(({ cod }) => cod === `COD_INSCRICAO_PARAMETRIZACAO_${record}`)
    ?.parametrizacao.find((entry) => entry.id === id)?.numero;

export async function readSettings() {
  await inTime(refresh('onlineSubscriptionParameters'));
  // If reading fails, the list is empty and `setting` gives undefined.
  parameters = await contentOf('onlineSubscriptionParameters').catch(() => []);
}
