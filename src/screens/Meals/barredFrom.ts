import type { Person } from '#/database/person';
import type { DependentAvailability } from '#/services/diningHall';
import type { DialogContent } from '#/utils/dialogContent';
import { strings } from '#/utils/strings';

const tooOld =
  'De acordo com o Decreto Municipal vigente na cidade por pertencer ao grupo de risco para COVID 19 as pessoas com mais de 60 anos ainda não podem acessar a unidade.';

/** Why somebody can't come to a meal, by what the server said of the family. Whoever it did not name can come. */
export const barredFrom =
  (known: DependentAvailability[] = []) =>
  ({ credencial, nomeDoCredenciado }: Person): DialogContent | undefined => {
    const person = known.find((one) => one.credencial === credencial);
    const because = (messageDescription: string) => ({
      title: strings.commons.warning,
      messageDescription,
      actionButtonText: 'OK',
    });
    if (person?.idadeRestrita) return because(tooOld);
    if (person?.permiteAgendamento === false)
      return because(`${nomeDoCredenciado} já possui agendamento para o dia`);
  };
