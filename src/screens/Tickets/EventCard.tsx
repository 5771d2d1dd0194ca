/*
 * Draws a card for an event or for one session of an order. Both come in as `event`, and the form
 * of dataEvento tells them apart: a string is one moment, an object is a span of days. datesOf
 * turns either into the words on the leaf. Duration, rating, tag and date are left out when they
 * are missing, so a caller may pass little more than a name, a unit and a date.
 */
import { AgeRating } from '#/components/AgeRating';
import { Card } from '#/components/Card';
import { Leaf } from '#/components/Leaf';
import { Plate } from '#/components/Plate';
import { TolvText } from '#/components/tolvText';
import type { TicketEvent } from '#/services/ticketRecords';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { price } from '#/utils/money';
import { StringUtils } from '#/utils/StringUtils';
import { unitName } from '#/utils/unitName';

type Props = {
  /** An event, or one of its sessions in an order. */
  event: Partial<Omit<TicketEvent, 'dataEvento' | 'unidade'>> & {
    unidade?: Partial<TicketEvent['unidade']>;
    /**
     * The leaf takes the string itself as its date, or menorData of a span.
     */
    dataEvento?: string | TicketEvent['dataEvento'];
  };
  /** What a ticket costs. */
  priced?: boolean;
  onPress?: () => unknown;
  flat?: boolean;
};

/** What there is to see, where and when. */
export function EventCard({ event, priced, onPress, flat }: Props) {
  // Texts are looked up by the status itself. If there is none for 'ESGOTADO', the bare status is
  // shown, so the sold-out mark has words either way.
  const { text } = useScreenText('COD_BILHETERIA_STATUS_ATIVIDADE', 'ticketMessages');
  const { nome, unidade, local, duracaoEvento, dataEvento, valorIngresso, status, classificacao } = event;
  const category = event.categoria?.nome;
  // Without valorIngresso the three prices are undefined, and price() is still called with them
  // when `priced` is set.
  const { precoInteira, precoMeia, precoCredencial } = valorIngresso ?? {};
  return (
    <Card
      onPress={onPress}
      flat={flat}
      state={status === 'ESGOTADO' ? { state: 'soldOut', text: text(status) || status } : undefined}
      title={StringUtils.capitalizeAllWords(nome)}
      lines={[
        unitName(unidade?.nome),
        !!local?.nome && `Local ${unitName(local.nome)}`,
        unidade?.local,
        !!duracaoEvento && `Duração: ${duracaoEvento}`,
      ]}
      badge={!!classificacao && <AgeRating code={classificacao} />}
      tags={category ? [category] : undefined}
    >
      {!!dataEvento && (
        <Leaf feature="tickets" date={typeof dataEvento === 'string' ? dataEvento : dataEvento.menorData}>
          <TolvText>{datesOf(dataEvento)}</TolvText>
        </Leaf>
      )}
      {priced && (
        <Plate feature="tickets" icon="credit-card">
          <TolvText>{`Inteira ${price(precoInteira)} / Meia ${price(precoMeia)} /`}</TolvText>
          <TolvText>{`Credencial Tolv ${price(precoCredencial)}`}</TolvText>
        </Plate>
      )}
    </Card>
  );
}

/** "25/10/2026 - dom, 19h30" for a session; for an event "18/10/2026 a 19/10/2026", or its only day. */
function datesOf(date: string | TicketEvent['dataEvento']) {
  if (typeof date === 'string') return dateUtils.getDateStringFormatted(date, "dd/MM/yyyy - EEEEEE, H'h'mm");
  const days = [date.menorData, date.maiorData].map((day) =>
    dateUtils.getDateStringFormatted(day, 'dd/MM/yyyy'),
  );
  // Equal days fall together in the Set: 18/10/2026 twice gives "18/10/2026", while 18/10/2026 and
  // 19/10/2026 give "18/10/2026 a 19/10/2026". If either day comes out empty, the whole text is
  // empty, so no half span is shown.
  return days.every(Boolean) ? [...new Set(days)].join(' a ') : '';
}
