/*
 * Heads a session with a tinted box: order number and category first, then the event's name, the
 * places and the time. Parts that are missing take no line, so an empty session is allowed and
 * leaves a bare box. Callers use it both for a session and for a whole order, which is why so few
 * fields are asked for.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TagList } from '#/components/TagChips';
import { TolvText } from '#/components/tolvText';
import type { Code, PurchasedSession } from '#/services/ticketRecords';
import { colors } from '#/utils/colors';
import { dateUtils } from '#/utils/dateUtils';
import { features } from '#/utils/features';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

type Props = {
  /**
   * `{}` will do. A missing evento becomes an empty object, so its fields can be read without a
   * test; the default does not cover null.
   */
  session: Partial<Pick<PurchasedSession, 'evento' | 'dataHora'>>;
  /** The order's number. */
  number?: Code;
  /** What can be done with the ticket. */
  children?: ReactNode;
};

/** The event of a session, where and when. */
export function SessionHead({ session: { evento = {}, dataHora }, number, children }: Props) {
  const { nome, categoria, unidade, local } = evento;
  // The children stand in the first row, and that row needs a number or a category. A caller that
  // passes a button should pass the number too, or the button vanishes with the row for an event
  // without a category.
  return (
    <View style={styles.head}>
      {(!!number || !!categoria?.nome) && (
        <View style={styles.first}>
          <View style={styles.fill}>
            {!!number && <TolvText>{`Nº do pedido ${number}`}</TolvText>}
            {!!categoria?.nome && (
              <TagList tagList={[{ descricao: categoria.nome, corDoFundo: colors.white }]} />
            )}
          </View>
          {children}
        </View>
      )}
      {!!nome && (
        <TolvText heading style={theme.text.title}>
          {StringUtils.capitalizeAllWords(nome)}
        </TolvText>
      )}
      {[unidade?.nome, local?.nome].map((place, i) => !!place && <TolvText key={i}>{place}</TolvText>)}
      {!!dataHora && (
        <TolvText style={theme.text.strong}>
          {dateUtils.getDateStringFormatted(dataHora, "dd/MM/yyyy - EEEEEE, H'h'mm")}
        </TolvText>
      )}
    </View>
  );
}

/**
 * `fill` takes the width that is left, which pushes the children to the right edge.
 */
const styles = StyleSheet.create({
  head: {
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: features.tickets.soft,
  },
  first: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: theme.gap },
  fill: { flex: 1, gap: theme.space.s },
});
