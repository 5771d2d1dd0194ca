/*
 * Builds the questions asked before companions are changed and gives true only if each one shown
 * was answered with 'action'. Closing a dialog in another way counts as a no.
 */
import { showDialog } from '#/contexts/dialogs';
import type { Person } from '#/database/person';
import { escapeHtml } from '#/store/markup';
import { strings } from '#/utils/strings';

const yesOrNo = {
  actionButtonText: strings.myScheduleDetails.buttonPositive,
  closeButton: strings.myScheduleDetails.buttonNegative,
};

const goesAlone = {
  title: strings.commons.warning,
  messageTitle: 'Tem certeza que deseja ir só?',
  messageDescription: 'Caso confime a alteração, não poderá incluir acompanhantes depois.',
  ...yesOrNo,
};

const fewer = (before: number, now: number) => ({
  title: strings.commons.warning,
  messageTitle: `Você tinha ${before} acompanhante(s) selecionado(s) e escolheu apenas ${now}.`,
  messageDescription: 'Caso confirme a alteração não poderá incluir acompanhantes depois.',
  actionButtonText: 'Estou Ciente',
  closeButton: 'Voltar',
});

/**
 * The name is escaped because the text around it is markup: a "<" in it would otherwise be read as
 * a tag. An empty description becomes "Dependente".
 */
const nameOf = ({ nomeDoCredenciado = '', descricaoDaCredencial }: Person) =>
  `<b>${escapeHtml(nomeDoCredenciado)}</b>\n${descricaoDaCredencial || 'Dependente'}`;

const others = (companions: Person[]) => ({
  title: strings.scheduleConfirmation.confirm,
  messageTitle: 'Tem certeza que deseja alterar quem vai com você?',
  messageDescription: companions.map(nameOf).join('\n\n'),
  messageDescriptionIcon: 'users' as const,
  ...yesOrNo,
});

/** Asks before a change, as places that are given up are gone. `before` and `now` are numbers of companions. */
export async function confirmCompanions(before: number, now: number, companions: Person[]) {
  // Zero ends here with a question of its own, so the dialog with the list of companions is never
  // shown empty.
  if (!now) return (await showDialog(goesAlone)) === 'action';
  // Going from 2 to 1 asks twice, first this warning and then the names. Swapping one person for
  // another keeps the number, so only the names are asked about.
  if (now < before && (await showDialog(fewer(before, now))) !== 'action') return false;
  return (await showDialog(others(companions))) === 'action';
}
