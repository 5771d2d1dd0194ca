/*
 * Lays out one member's card: notices on top, then photo and name, then number and bar code. From
 * the member, the open request and the science term it works out which notices apply. A valid
 * credential can get the `RenewBox`, an expired one gets the stripe over its bar code, and both
 * lead to the same `renew`. The term dialog's state lives here, because it can be opened from the
 * `TermBox` as well as through `renew`.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import type { useScienceTerm } from '#/contexts/scienceTerm';
import type { credentialListItem } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { ChangeablePhoto } from '#/screens/Credential/ChangeablePhoto';
import { CredentialCode } from '#/screens/Credential/CredentialCode';
import { ExpirationStripe } from '#/screens/Credential/ExpirationStripe';
import { RenewBox } from '#/screens/Credential/RenewBox';
import { renewalAction } from '#/screens/Credential/renewalAction';
import { TermBox } from '#/screens/Credential/TermBox';
import { dateUtils } from '#/utils/dateUtils';
import { keyStorage } from '#/utils/keyStorage';
import { isUnsentOther, type RequestSummary } from '#/utils/orderStatus';
import { theme } from '#/utils/theme';

type Props = {
  member: credentialListItem;
  order: RequestSummary | undefined;
  scienceTerm: ReturnType<typeof useScienceTerm>;
  children?: ReactNode;
};

/** One member's credential, as it is shown at a counter. */
export function CredentialCard({ member, order: open, scienceTerm, children }: Props) {
  const { user } = member;
  const navigation = useNavigation();
  // A holder can begin a renewal also while a request of another kind is not sent: `makeRoom` then tells what to do.
  const order = open && user.ehTitular && isUnsentOther(open, 'RENOVACAO') ? undefined : open;
  const scroll = useRef<ScrollViewInstance>(null);
  // The height is divided by the font scale, because larger letters leave less room. 800 at scale
  // 1.2 counts as 667, which is below 700, so photo and name go side by side with a photo of 96.
  // At scale 1 and with no notices they are stacked, and the photo measures 800 / 5 - 12 = 148.
  const { height, fontScale } = useWindowDimensions();
  const [termOpen, setTermOpen] = useState(false);

  const own = !!user.ehPrincipal;
  const { term } = scienceTerm;
  // The holder who sent the request has nothing to accept.
  const isSender =
    user.ehTitular && user.nomeDoCredenciado?.toUpperCase().includes(term?.nomeTitular?.toUpperCase() ?? '');
  // For a holder, a term without `nomeTitular` also counts as sent by them, since every name
  // includes the empty string.
  const showTerm = own && !!term && !isSender;
  // An expired credential is left out here, as its stripe has the button for renewing.
  const mayRenew = own && user.permiteRenovacaoCredencial && !user.validadeExpirada;
  // Puts photo and name side by side where the code would not fit below them.
  const beside = !!children || mayRenew || showTerm || height / fontScale < 700;

  useEffect(() => {
    // `TermBox` stores this mark when a term is accepted and `ExpirationStripe` reads it. It is
    // emptied once the member's own credential is valid, or the next expiry would still show the
    // old acceptance.
    if (own && !user.validadeExpirada) keyValue.set(keyStorage.orderTermAccepted, '');
  }, [own, user.validadeExpirada]);

  // `openTerm` is passed only while a term is shown. Otherwise there would be no `TermBox` on the
  // card to react to `termOpen`.
  const renew = () =>
    renewalAction({ user, order, openTerm: showTerm ? () => setTermOpen(true) : undefined, navigation });

  return (
    <ScrollView
      ref={scroll}
      contentContainerStyle={styles.card}
      bounces={false}
      // If not everything fits, the code must show: it is read at the counter.
      onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
    >
      {children}
      {mayRenew && <RenewBox order={order} onTapped={renew} />}
      {showTerm && <TermBox term={term} open={termOpen} setOpen={setTermOpen} />}
      <View style={[styles.person, beside && styles.beside]}>
        <ChangeablePhoto member={member} size={beside ? 96 : height / 5 - 12} />
        <View style={styles.words}>
          <TolvText heading style={[theme.text.title, !beside && styles.center]}>
            {user.nomeDoCredenciado}
          </TolvText>
          {[
            dateUtils.getDateFormatted(user.dataDeNascimento),
            user.descricaoDaCredencial,
            user.categoria,
          ].map((line, i) => (
            <TolvText key={i} style={[theme.text.large, !beside && styles.center]}>
              {line}
            </TolvText>
          ))}
        </View>
      </View>
      <CredentialCode user={user}>
        {user.validadeExpirada && (
          <ExpirationStripe
            user={user}
            order={order}
            hasTerm={scienceTerm.isPending ? undefined : showTerm}
            onTapped={renew}
          />
        )}
      </CredentialCode>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    justifyContent: 'space-evenly',
    gap: theme.gap,
    paddingHorizontal: theme.space.m,
  },
  person: { alignItems: 'center', gap: theme.gap },
  beside: { flexDirection: 'row', gap: theme.space.m },
  words: { flexShrink: 1 },
  center: { textAlign: 'center' },
});
