import { PersonRow } from '#/components/PersonRow';
import { Rows } from '#/components/Rows';
import { showDialog } from '#/contexts/dialogs';
import { tellMore } from '#/contexts/tellMore';
import type { Person } from '#/database/person';
import type { credentialListItem } from '#/database/schemas';
import type { DialogContent } from '#/utils/dialogContent';

type Props = {
  people: credentialListItem[] | null;
  /** Their credential numbers, in the order in which they were chosen. */
  chosen: number[];
  onChange: (chosen: number[]) => void;
  /** Why somebody can't come, or the code of the text that says so; told when they are touched. */
  barred?: (person: Person) => DialogContent | string | undefined;
  /** What stands below the name; otherwise the kind of credential. */
  detail?: (person: Person) => string | undefined;
};

const tellWhy = (why: DialogContent | string) =>
  typeof why === 'string' ? tellMore(why, 'Ok, entendi') : showDialog(why);

/** Who of the family comes to what is booked. */
export function PeopleChoice({ people, chosen, onChange, barred, detail }: Props) {
  return (
    <Rows>
      {people?.map((member) => {
        const { credencial = 0, nomeDoCredenciado = '', descricaoDaCredencial } = member.user;
        const comes = chosen.includes(credencial);
        const why = barred?.(member.user);
        const others = chosen.filter((one) => one !== credencial);
        return (
          <PersonRow
            key={credencial}
            photo={member}
            name={nomeDoCredenciado}
            detail={detail?.(member.user) ?? (descricaoDaCredencial || 'Dependente')}
            checked={comes}
            barred={!!why}
            onPress={() => (why ? tellWhy(why) : onChange(comes ? others : [...others, credencial]))}
          />
        );
      })}
    </Rows>
  );
}
