/*
 * Draws one person of an inscription with photo, name, links, labelled values and a line for what
 * is lacking. The inscription's own data is thin, so the family list in the realm fills in the
 * rest.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconLine } from '#/components/IconLine';
import { type LabelValue, LabelValues } from '#/components/LabelValues';
import { PersonRow } from '#/components/PersonRow';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useRealm } from '#/contexts/RealmContext';
import type { Patient } from '#/services/dental';
import { theme } from '#/utils/theme';

type Props = {
  /**
   * Just the credential, to find the family member, and the name, for when there is no such
   * member.
   */
  patient: Pick<Patient, 'credencial' | 'name'>;
  rows?: LabelValue[];
  /**
   * The text doubles as the React key, so it must differ between the links of one cell.
   */
  links?: { text: string; onPress: () => unknown }[];
  /** What is still to be told of the person. */
  lack?: string;
  /** Shown above the person. */
  state?: ReactNode;
  children?: ReactNode;
};

/** One person of an inscription, in a list. */
export function PatientCell({ patient, rows = [], links = [], lack, state, children }: Props) {
  const { credentialList } = useRealm();
  // May stay undefined for somebody outside the family list. The cell then shows the patient's own
  // name, with no photo or detail.
  const member = credentialList?.find(({ user }) => user.credencial === patient.credencial);
  // Rows with an empty value are dropped, so callers can pass them without checking first.
  const shown = rows.filter(([, value]) => value);
  return (
    <View style={styles.cell}>
      {state && <View style={styles.state}>{state}</View>}
      <PersonRow
        photo={member ?? {}}
        name={member?.user.nomeDoCredenciado ?? patient.name ?? ''}
        detail={member?.user.descricaoDaCredencial}
      >
        <View style={styles.links}>
          {links.map((link) => (
            <TolvTextButton key={link.text} {...link} />
          ))}
        </View>
      </PersonRow>
      {!!shown.length && <LabelValues rows={shown} />}
      {!!lack && <IconLine icon="circle-alert">{lack}</IconLine>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { gap: theme.space.xs, paddingBottom: theme.space.m },
  state: { paddingTop: theme.gap },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space.l },
});
