import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import type { Person } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { useStatusTag } from '#/screens/Credential/useStatusTag';
import { useTexts } from '#/store/useTexts';
import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';
import { keyStorage } from '#/utils/keyStorage';
import type { OpenOrder } from '#/utils/orderStatus';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

type Props = {
  user: Person;
  order: OpenOrder | undefined;
  /** Whether a term waits for the member; unknown until the server has answered. */
  hasTerm: boolean | undefined;
  onTapped: () => unknown;
};

/** The red band of an expired credential; on the member's own card it leads to the renewal. */
export function ExpirationStripe({ user, order, hasTerm, onTapped }: Props) {
  const tag = useStatusTag();
  const own = !!user.ehPrincipal;
  const pending = useTexts(own && order ? 'COD_CREDENCIAL_NOTIFICACAO_PEDIDO_EM_ABERTO' : '');
  const [accepted, setAccepted] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a term that no longer waits may just have been accepted
  useEffect(() => {
    keyValue.get(keyStorage.orderTermAccepted).then((at) => setAccepted(!!at));
  }, [hasTerm]);

  const situation = order?.situacao === 'aceito' ? undefined : order?.situacao;
  const action = tag(hasTerm ? 'TERMO_PENDENTE' : accepted ? 'TERMO_ACEITO' : (situation ?? 'RENOVAR'));
  return (
    <View style={styles.band}>
      <TolvText style={styles.text}>{pending.titulo || strings.exhibition.expiredText}</TolvText>
      {own && hasTerm !== undefined && (
        <TolvTextButton text={action} onPress={onTapped} style={styles.text} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space.s,
    minHeight: 40,
    paddingHorizontal: theme.space.m,
    borderRadius: theme.radius.small,
    backgroundColor: colors.red_black,
  },
  text: { ...theme.text.small, fontFamily: fonts.MuliBold, color: colors.white, flexShrink: 1 },
});
