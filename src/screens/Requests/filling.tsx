import { useIsFocused, useRoute } from '@react-navigation/native';
import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { LoadingCover } from '#/components/LoadingCover';
import { Screen } from '#/components/Screen';
import { type Flow, FlowContext, flowOf, useFlow } from '#/screens/Requests/flows';
import { leaveClosed } from '#/screens/Requests/leaveClosed';
import { usePresentRequest } from '#/screens/Requests/presentRequest';
import { requestStack } from '#/screens/Requests/requestStack';
import { isSent } from '#/screens/Requests/wayOf';
import type { CredentialRequest } from '#/services/requestRecords';
import type { Forms, Tags } from '#/store/records';
import { useRemoteFile } from '#/store/useRemoteFile';

/** What the page of a request works with. All of it has been read when the page is drawn. */
type Filling = {
  order: CredentialRequest;
  forms: Forms;
  tags: Tags['etiquetas'];
  /** What was typed or chosen on the page and is not saved yet: each with a function that forgets it. */
  unsaved: Map<string, () => void>;
};

const FillingContext = createContext<Filling | null>(null);

export const useFilling = () => use(FillingContext)!;

/** Stands around a page: reads the request, the lists for its forms and the names of its documents. */
function Filled({ children }: { children: ReactNode }) {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const request = usePresentRequest();
  const forms = useRemoteFile(flow.forms);
  const tags = useRemoteFile(flow.tags)?.etiquetas;
  const dependentTags = useRemoteFile(flow.dependentTags)?.etiquetas;
  const { summary, order: held, unread } = request.data ?? {};
  // Another phone may have begun a request of another kind.
  const order = held && flowOf(held) === flow ? held : undefined;
  const isFocused = useIsFocused();
  const [unsaved] = useState(() => new Map<string, () => void>());
  const { key } = useRoute();
  // Another page has made a save that could not be read back: this one reads it now.
  const isOld = isFocused && !!unread && unread.by !== key;
  useEffect(() => {
    if (isOld) request.refetch();
  }, [isOld, request.refetch]);

  const isLost = isFocused && request.isSuccess && !request.isFetching && !order;
  // biome-ignore lint/correctness/useExhaustiveDependencies: leads away once
  useEffect(() => {
    if (!isLost) return;
    if (summary && isSent(summary)) leaveClosed(summary);
    // The flow's first screen leads on from there.
    else navigation.reset({ index: 0, routes: [{ name: flow.first }] });
  }, [isLost]);

  // A page that is drawn stays while the request is read again: what is typed there would be lost.
  if (order && forms && tags && dependentTags) {
    return (
      <FillingContext value={{ unsaved, order, forms, tags: [...tags, ...dependentTags] }}>
        {children}
        {isOld && request.isFetching && <LoadingCover />}
      </FillingContext>
    );
  }
  return (
    <Screen>
      <Unanswered query={request} />
    </Screen>
  );
}

/** Gives the screens of a flow what they read: `useFlow()`, and for those `duringRequest` also `useFilling()`. */
export const screensOf = (flow: Flow) => ({
  inFlow: (Content: ComponentType) => () => (
    <FlowContext value={flow}>
      <Content />
    </FlowContext>
  ),
  duringRequest: (Content: ComponentType) => () => (
    <FlowContext value={flow}>
      <Filled>
        <Content />
      </Filled>
    </FlowContext>
  ),
});
