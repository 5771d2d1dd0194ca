/*
 * Shows the place among the tickets in words and dots between two arrows. Arrows and dots report
 * through the same onSelect.
 */
import { PageArrows } from '#/components/PageArrows';
import { PageDots } from '#/components/PageDots';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/**
 * `page` counts from 0 and the words from 1: page 1 of 3 reads "2 de 3".
 */
type Props = { count: number; page: number; onSelect: (page: number) => void };

/** "2 de 3", with the ways to the other tickets. */
export const TicketMarks = ({ count, page, onSelect }: Props) => (
  <PageArrows
    count={count}
    selected={page}
    onSelect={onSelect}
    names={['Ingresso anterior', 'Próximo ingresso']}
  >
    <TolvText live style={theme.text.strong}>{`${page + 1} de ${count}`}</TolvText>
    <PageDots count={count} selected={page} onSelect={onSelect} />
  </PageArrows>
);
