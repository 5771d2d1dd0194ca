import type { ReactNode } from 'react';
import { Card } from '#/components/Card';
import { Leaf } from '#/components/Leaf';
import { orderState } from '#/components/orderState';
import { TolvText } from '#/components/tolvText';
import { dateUtils } from '#/utils/dateUtils';
import type { FeatureName } from '#/utils/features';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

type Props = {
  /** Where the whole card leads. */
  onPress?: () => unknown;
  feature: FeatureName;
  /** As the server words it. */
  status: string;
  number: string | number | undefined;
  title: string;
  unit: string | undefined;
  /** When it begins, and how its time is written. */
  start: string | undefined;
  time: string;
  /** Who comes, or how many tickets. */
  children?: ReactNode;
  tags?: string[];
  /** When the order was made. */
  made?: string | false;
  buttons: { text: string; onPress: () => unknown }[];
};

/** Something that the person has booked or bought. */
export function OrderCard(props: Props) {
  const { onPress, feature, status, number, title, unit, start, time, children, tags, made, buttons } = props;
  return (
    <Card
      onPress={onPress}
      state={orderState(status)}
      number={number ? `Nº pedido ${number}` : undefined}
      title={title}
      lines={[unitName(unit)]}
      tags={tags}
      buttons={buttons}
    >
      {!!start && (
        <Leaf feature={feature} date={start}>
          <TolvText>{dateUtils.getDateStringFormatted(start, 'dd/MM/yyyy')}</TolvText>
          <TolvText style={theme.text.strong}>
            {StringUtils.capitalize(dateUtils.getDateStringFormatted(start, `EEE, ${time}`))}
          </TolvText>
        </Leaf>
      )}
      {children}
      {!!made && <TolvText style={[theme.text.small, { color: theme.colors.muted }]}>{made}</TolvText>}
    </Card>
  );
}

/** "13/10/2026, 13h42" */
export const madeAt = (date: string) => dateUtils.getDateStringFormatted(date, "dd/MM/yyyy, HH'h'mm");
