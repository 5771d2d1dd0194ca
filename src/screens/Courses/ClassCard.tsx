/*
 * Draws one class of the catalogue as a card that can be pressed. A tag about free places is taken
 * out of the tags and becomes the card's state, so that it does not show twice.
 */
import { AgeRating } from '#/components/AgeRating';
import { Card } from '#/components/Card';
import type { StateStripProps } from '#/components/StateStrip';
import { TolvText } from '#/components/tolvText';
import { ClassTimes } from '#/screens/Courses/ClassTimes';
import type { ActivityItem } from '#/services/onlineSubscriptions';
import { unitName } from '#/utils/unitName';

/** Tags about free places; the card shows them as its state. */
const vacancies: Record<string, StateStripProps['state']> = {
  'Vagas Abertas': 'done',
  'Vagas Futuras': 'open',
  'Vagas Esgotadas': 'off',
};

export function ClassCard({ activity, onPress }: { activity: ActivityItem; onPress: () => unknown }) {
  const { cursoTitulo, unidadeNome, descricao, turmaDias, turmaTags, turmaClassificacao } = activity;
  const tags = turmaTags ?? [];
  // The first tag with a text known to vacancies wins: "Vagas Abertas" gives the state done and is
  // left out of the tags below. Without such a tag the card has no state.
  const vacancy = tags.map((tag) => tag.descricao ?? '').find((text) => vacancies[text]);
  return (
    <Card
      onPress={onPress}
      state={vacancy ? { state: vacancies[vacancy]!, text: vacancy, plain: true } : undefined}
      title={cursoTitulo}
      lines={[unitName(unidadeNome)]}
      tags={tags.filter((tag) => tag.descricao !== vacancy)}
      badge={<AgeRating code={turmaClassificacao?.classificacao} />}
    >
      {!!descricao && <TolvText>{descricao}</TolvText>}
      {!!turmaDias && <ClassTimes>{turmaDias}</ClassTimes>}
    </Card>
  );
}
