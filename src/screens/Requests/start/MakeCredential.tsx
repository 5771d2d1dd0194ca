/*
 * Shows the request menu for a first credential and lays a notice from the store over it as a
 * dialog.
 */
import { useEffect } from 'react';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { RequestMenu } from '#/screens/Requests/start/RequestMenu';
import { getBlobGeneral } from '#/store/texts';

/** The same menu with a notice before it. */
export default function MakeCredential() {
  // The empty list keeps the notice from coming back on each render. The menu does not wait for
  // it.
  useEffect(() => {
    getBlobGeneral('COD_FACA_SUA_CREDENCIAL_AVISO').then((notice) => showRequestText(notice));
  }, []);
  return (
    <RequestMenu left="drawer" file="renewalMenu" heading="Vamos começar o seu credenciamento" anyKind />
  );
}
