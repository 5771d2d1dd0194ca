import { Notice } from '#/components/Notice';
import { openAddress } from '#/platform/openAddress';
import { WebPage } from '#/platform/webPage';

/** A web page inside the app. Where that is not possible, a button opens it outside. */
export const OutsidePage = ({ address }: { address: string }) => (
  <WebPage address={address}>
    <Notice
      icon="file-text"
      text="Esta página abre fora do aplicativo."
      action={{ title: 'Abrir a página', onPress: () => openAddress(address) }}
    />
  </WebPage>
);
