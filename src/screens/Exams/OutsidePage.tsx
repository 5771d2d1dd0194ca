import { Notice } from '#/components/Notice';
import { openAddress } from '#/platform/openAddress';
import { WebPage } from '#/platform/webPage';

/** A page inside the app, or the way to it where it can't stand there. */
export const OutsidePage = ({ address }: { address: string }) => (
  <WebPage address={address}>
    <Notice
      icon="file-text"
      text="Esta página abre fora do aplicativo."
      action={{ title: 'Abrir a página', onPress: () => openAddress(address) }}
    />
  </WebPage>
);
