import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Barcode } from '#/components/Barcode';
import { LoadingCover } from '#/components/LoadingCover';
import { MemberPhoto } from '#/components/MemberPhoto';
import { TolvText } from '#/components/tolvText';
import { familySync } from '#/contexts/familySync';
import type { useScienceTerm } from '#/contexts/openOrder';
import type { credentialListItem } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { toast } from '#/platform/toast';
import { ExpirationStripe } from '#/screens/Credential/ExpirationStripe';
import { PhotoCropper } from '#/screens/Credential/PhotoCropper';
import { RenewBox } from '#/screens/Credential/RenewBox';
import { renewalAction } from '#/screens/Credential/renewalAction';
import { TermBox } from '#/screens/Credential/TermBox';
import { useValidityLabel } from '#/screens/Credential/useValidityLabel';
import { exhibitionService } from '#/services/credential';
import { colors } from '#/utils/colors';
import { dateUtils } from '#/utils/dateUtils';
import { fonts } from '#/utils/fonts';
import { keyStorage } from '#/utils/keyStorage';
import type { OpenOrder } from '#/utils/orderStatus';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

type Props = {
  member: credentialListItem;
  order: OpenOrder | undefined;
  scienceTerm: ReturnType<typeof useScienceTerm>;
};

/** One member's credential, to be shown at a counter. */
export function CredentialCard({ member, order, scienceTerm }: Props) {
  const { user } = member;
  const navigation = useNavigation();
  const scroll = useRef<ScrollViewInstance>(null);
  const validity = useValidityLabel(user.abrangencia);
  const [cropping, setCropping] = useState(false);
  const [saving, setSaving] = useState(false);
  const [termOpen, setTermOpen] = useState(false);

  const own = !!user.ehPrincipal;
  const { term } = scienceTerm;
  // The holder who sent the request has nothing to accept.
  const isSender =
    user.ehTitular && user.nomeDoCredenciado?.toUpperCase().includes(term?.nomeTitular?.toUpperCase() ?? '');
  const showTerm = own && !!term && !isSender;

  useEffect(() => {
    if (own && !user.validadeExpirada) keyValue.set(keyStorage.orderTermAccepted, '');
  }, [own, user.validadeExpirada]);

  const renew = () =>
    renewalAction({ user, order, navigation, openTerm: showTerm ? () => setTermOpen(true) : undefined });

  const savePhoto = async (foto: string) => {
    setCropping(false);
    setSaving(true);
    const { credencial } = user;
    const answer = await exhibitionService.updateCroppedImageProfile({
      query: { credencial },
      body: { credencial, foto },
    });
    await familySync();
    setSaving(false);
    if (answer.kind !== 'accepted') toast(strings.requestError.unavailableService);
  };

  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroll}
        contentContainerStyle={styles.card}
        bounces={false}
        // Where not everything fits, the code is what somebody at a counter needs.
        onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
      >
        {own && user.permiteRenovacaoCredencial && !user.validadeExpirada && (
          <RenewBox order={order} onTapped={renew} />
        )}
        {showTerm && <TermBox term={term} open={termOpen} setOpen={setTermOpen} />}
        <Pressable
          role="button"
          aria-label="Editar foto"
          disabled={!member.imageProfile}
          onPress={() => setCropping(true)}
        >
          <MemberPhoto member={member} size={136} label={`Foto de ${user.nomeDoCredenciado}`} />
        </Pressable>
        <View style={styles.person}>
          <TolvText heading style={styles.name}>
            {user.nomeDoCredenciado}
          </TolvText>
          <TolvText>{dateUtils.getDateFormatted(user.dataDeNascimento)}</TolvText>
          <TolvText style={styles.center}>{user.descricaoDaCredencial}</TolvText>
          <TolvText style={styles.center}>{user.categoria}</TolvText>
        </View>
        <View style={styles.code}>
          <TolvText style={styles.number}>{`${user.credencial}-${user.digitoDaExibicao}`}</TolvText>
          <Barcode value={`${user.credencial}${user.digitoDoCodigoDeBarras}`} />
          {user.validadeExpirada && (
            <ExpirationStripe
              user={user}
              order={order}
              hasTerm={scienceTerm.isPending ? undefined : showTerm}
              onTapped={renew}
            />
          )}
          <TolvText style={styles.validity}>
            {`${validity} ${dateUtils.getDateFormatted(user.dataDeValidade)}`}
          </TolvText>
        </View>
      </ScrollView>
      {cropping && member.imageProfile && (
        <PhotoCropper photo={member.imageProfile} onCropped={savePhoto} onCancel={() => setCropping(false)} />
      )}
      {saving && <LoadingCover />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { flexGrow: 1, alignItems: 'center', gap: theme.space.m, padding: theme.space.m },
  person: { alignItems: 'center' },
  name: { ...theme.text.heading, textAlign: 'center' },
  center: { textAlign: 'center' },
  code: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: theme.space.s,
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: colors.white,
  },
  number: { ...theme.text.heading, letterSpacing: 2 },
  validity: { fontFamily: fonts.MuliBold },
});
