/*
 * Shows a page for each viewer with a switch per dependent, and sends a change as soon as a switch
 * is moved. The permissions come from one query whose answer is keyed by the viewer's credential
 * as a string. While a change is on its way it is laid over that answer for display only. An
 * accepted change is then written into the held answer, and after any other outcome the
 * permissions are read again, so the screen follows the server and not the tap.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Answered, Unanswered } from '#/components/Answered';
import { Switch } from '#/components/form/Switch';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { ViewPager } from '#/components/ViewPager';
import { readFamily, useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import type { credentialListItem } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { changeAnswer, useAnswer } from '#/services/query';
import { type Permission, type Permissions, ViewingPermissionService } from '#/services/viewingPermission';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { viewingPermission: words } = strings;
const { fetchViewingPermission, updateViewingPermission } = ViewingPermissionService;

const unknown = 'Não conseguimos confirmar a alteração. Veja se o celular está conectado à internet.';

/** Who in the family may see whose credential. There is a page for each person who looks. */
export default function ViewingPermission() {
  const { credentialList } = useRealm();
  const sync = useFamilySync();
  const permissions = useAnswer(fetchViewingPermission);
  // The change on its way to the server, or null. It makes the switch move at once and, once
  // cleared, lets the held answer show again, so a change that was not kept needs no undoing.
  const [saving, setSaving] = useState<Permission | null>(null);

  const family = credentialList ?? [];
  // If the list has somebody who is `ehPrincipal` but not `ehTitular`, only that person gets a
  // page. Otherwise there is one for everybody in the family.
  const dependent = family.find(({ user }) => user.ehPrincipal && !user.ehTitular);
  const viewers = dependent ? [dependent] : family;

  const save = async (changed: Permission, nameViewer: string) => {
    setSaving(changed);
    const answer = await updateViewingPermission({ body: { ...changed, nameViewer } });
    if (answer.kind === 'accepted') {
      // Comes before `setSaving(null)`: the other way round, the switch could jump back to its old
      // value for a moment.
      changeAnswer(fetchViewingPermission, {}, (held) => withPermission(held, changed));
    } else {
      // If the answer got lost, the change may have been made.
      const { data, error } = await permissions.refetch();
      // With an error even the second reading failed, so nothing can be said about the change.
      // Otherwise the fresh data decides, and a change that did arrive passes without a message.
      if (error) toast(unknown);
      else if (!isSaved(data!, changed)) toast(words.errorUpdateVisibility);
    }
    // Not waited for. It runs after a failure too, since the family list may depend on a change
    // whose answer got lost.
    readFamily();
    setSaving(null);
  };

  return (
    <Screen fixed title={words.title} busy={!!saving}>
      {!family.length ? (
        <Unanswered query={sync} />
      ) : (
        <Answered query={permissions}>
          {(all) => (
            <ViewPager>
              {viewers.map((viewer) => (
                <Viewer
                  key={viewer.user.credencial}
                  viewer={viewer}
                  family={family}
                  permissions={
                    (saving ? withPermission(all, saving) : all)[String(viewer.user.credencial)] ?? []
                  }
                  onChange={save}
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
 * Compares only the person who is seen, so it must be used within the list of a single viewer.
 */
const isAbout = (changed: Permission) => (one: Permission) =>
  one.credencialDoVisualizavel === changed.credencialDoVisualizavel;

/**
 * Replaces an entry in a copy and never adds one. If 123456 hides 123457, only the entry for
 * 123457 in the list under "123456" changes; a viewer without a list gets an empty one.
 */
const withPermission = (all: Permissions, changed: Permission): Permissions => ({
  ...all,
  [changed.credencialDoVisualizador]: (all[String(changed.credencialDoVisualizador)] ?? []).map((one) =>
    isAbout(changed)(one) ? changed : one,
  ),
});

/**
 * A missing viewer or entry gives undefined, which equals neither true nor false and so counts as
 * not saved.
 */
const isSaved = (all: Permissions, changed: Permission) =>
  all[String(changed.credencialDoVisualizador)]?.find(isAbout(changed))?.mostrar === changed.mostrar;

type ViewerProps = {
  viewer: credentialListItem;
  family: credentialListItem[];
  permissions: Permission[];
  onChange: (changed: Permission, name: string) => void;
};

function Viewer({ viewer, family, permissions, onChange }: ViewerProps) {
  // Permissions carry only numbers, so the name is looked up in the family. An entry whose person
  // is not found there, or has no name to label the switch with, is dropped by returning an empty
  // list.
  const choices = permissions.flatMap((permission) => {
    // Everybody sees the holder.
    const seen = family.find(
      ({ user }) => user.credencial === permission.credencialDoVisualizavel && !user.ehTitular,
    );
    const name = seen?.user.nomeDoCredenciado;
    return name ? { permission, name } : [];
  });
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <MemberPhoto member={viewer} size={104} />
      <TolvText heading style={[theme.text.heading, styles.center]}>
        {viewer.user.nomeDoCredenciado}
      </TolvText>
      <TolvText style={styles.lead}>
        {choices.length ? words.willCanVisualize : 'Não há credenciais de dependentes para escolher aqui.'}
      </TolvText>
      {choices.map(({ permission, name }) => (
        <Switch
          key={permission.credencialDoVisualizavel}
          label={name}
          checked={permission.mostrar}
          onChange={(mostrar) => onChange({ ...permission, mostrar }, name)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: theme.space.s, padding: theme.space.l },
  center: { textAlign: 'center' },
  lead: { alignSelf: 'flex-start', marginTop: theme.space.m },
});
