/*
 * Shows a page with the state of the skin exam for each visible member of the family. The members
 * come from `useRealm` and the exams from one request for all of them; the two are joined by
 * credential number, and `examState` turns each pair into words. Visitors get a notice instead of
 * the pages, and without any member to show, the state of the family sync takes their place.
 */
import { StyleSheet, View } from 'react-native';
import { Answered, Unanswered } from '#/components/Answered';
import { Icon } from '#/components/Icon';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Notice } from '#/components/Notice';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { ViewPager } from '#/components/ViewPager';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { tellMore } from '#/contexts/tellMore';
import { useParams } from '#/contexts/useParams';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import type { credentialListItem } from '#/database/schemas';
import { examState } from '#/screens/Exams/examState';
import { useAnswer } from '#/services/query';
import { type ExamStatus, scheduleExamsService } from '#/services/scheduling';
import { useScreenText } from '#/store/texts';
import { credentialType } from '#/utils/credentialType';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/**
 * Adds this route to the global parameter list of React Navigation, so that TypeScript checks
 * calls that open it. The screen may also be opened without parameters.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      dermatologicalExamination: { fromMenu?: boolean } | undefined;
    }
  }
}

/** For each of the family: how long the dermatological exam is valid, or when the next one is. */
export default function DermatologicalExamination() {
  const { fromMenu } = useParams(routesName.dermatologicalExamination);
  const leave = useLeaveDrawerScreen();
  const { credentialList, mainUserLogged } = useRealm();
  const sync = useFamilySync();
  const isVisitor = mainUserLogged?.tipoDaCredencial === credentialType.visitorCredential;
  const { title, button } = useScreenText('TELA_EXAME_DERMATOLOGICO_VALIDADE_EXAME');
  // Hidden members get no page and are not asked about either, since the request below is built
  // from this list.
  const family = credentialList?.filter(({ user }) => !user.oculto) ?? [];
  // The numbers joined by commas, such as "12,34". With nobody to show this is an empty string,
  // which keeps the request from being enabled.
  const credenciais = family.map(({ user }) => user.credencial).join(',');
  // One request covers the whole family, so turning the pages needs no further one. For visitors
  // it stays disabled, as they only see the notice.
  const exams = useAnswer(
    scheduleExamsService.getExamsDataByCredentials,
    { query: { credenciais } },
    { enabled: !!credenciais && !isVisitor },
  );
  useReadOnFocus(exams);
  return (
    <Screen
      fixed
      left={fromMenu ? 'drawer' : 'back'}
      title={title || 'Exame dermatológico'}
      onBack={leave}
      foot={
        <TolvButton
          look="secondary"
          title={button('botao') || 'COMO FAZER O EXAME'}
          onPress={() => tellMore('COD_EXAME_DETALHES', 'Ok, entendi')}
        />
      }
    >
      {isVisitor ? (
        <Notice
          feature="skinExam"
          text="O exame dermatológico é para quem tem a credencial do Tolv."
          action={{ title: 'Credencial Tolv', onPress: () => showOnly(routesName.visitorExhibition) }}
        />
      ) : !family.length ? (
        <Unanswered query={sync} />
      ) : (
        <Answered query={exams}>
          {(all) => (
            <ViewPager>
              {family.map((member) => (
                <Page
                  key={member.user.credencial}
                  member={member}
                  exam={all.find(({ credencial }) => credencial === member.user.credencial)}
                />
              ))}
            </ViewPager>
          )}
        </Answered>
      )}
    </Screen>
  );
}

/**
 * `exam` is undefined if the answer has no entry for this member; `examState` then goes by the
 * date or the text stored with the person.
 */
function Page({ member, exam }: { member: credentialListItem; exam?: ExamStatus }) {
  // A booked exam comes first: `expired` is then false, so the warning below stays away even if
  // the last exam is no longer valid. Without a booking or a date there is no label, and `lines`
  // holds the person's text or nothing. The lines also serve as React keys, so those of one member
  // must differ.
  const { label, lines, expired } = examState(member.user, exam);
  return (
    <View style={styles.page}>
      <MemberPhoto member={member} size={120} />
      <TolvText heading style={[theme.text.heading, styles.center]}>
        {member.user.nomeDoCredenciado}
      </TolvText>
      <View style={styles.state}>
        {!!label && <TolvText style={theme.text.strong}>{label}</TolvText>}
        {lines.map((line) => (
          <TolvText key={line} style={[theme.text.large, styles.center]}>
            {line}
          </TolvText>
        ))}
      </View>
      {expired && (
        <>
          <Icon name="triangle-alert" size={48} color={theme.colors.bad} />
          <TolvText style={styles.center}>
            Para fazer um novo exame, procure a Central de Atendimento de uma unidade.
          </TolvText>
        </>
      )}
    </View>
  );
}

/**
 * `flexGrow` lets a page take up the free height of its container, which gives `justifyContent`
 * room to centre a short page.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space.m,
    padding: theme.space.l,
  },
  center: { textAlign: 'center' },
  state: { alignItems: 'center' },
});
