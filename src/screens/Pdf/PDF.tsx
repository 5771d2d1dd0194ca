/*
 * Fetches the document at the route's `uri`, passes the answer through `asPdf` and gives the
 * result to `Pdf`, which either draws it or hands back a notice with a button that opens it. A
 * failed fetch and a failed display end in the same notice, and its button starts over through
 * `again`.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { useParams } from '#/contexts/useParams';
import { Pdf } from '#/platform/pdf';
import { asPdf, fetchFile } from '#/services/dataAddress';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      pdf: { uri: string };
    }
  }
}

/** Shows the PDF at an address. */
export default function PDF() {
  const { uri } = useParams(routesName.pdf);
  const [shown, setShown] = useState(true);
  const file = useQuery({
    queryKey: ['pdf', uri],
    // Whatever the fetch or `asPdf` throws becomes `file.error`, and with it the notice.
    queryFn: async ({ signal }) => asPdf(await fetchFile(uri, signal)),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  // `shown` has to be set back as well: after a failed display the query itself holds no error, so
  // a new fetch alone would leave the notice standing.
  const again = () => {
    setShown(true);
    return file.refetch();
  };

  return (
    <Screen title="Visualizador de PDF" fixed>
      {file.isFetching ? (
        <Loading />
      ) : file.error || !shown ? (
        <Notice
          icon="file"
          text="Não foi possível carregar o pdf, tente novamente mais tarde."
          action={{ title: 'Tentar novamente', onPress: again }}
        />
      ) : (
        <Pdf content={file.data!} onFailed={() => setShown(false)}>
          {(open) => (
            <Notice
              icon="file"
              text="O documento abre no leitor de PDF do seu telefone."
              action={
                open
                  ? { title: 'Abrir o documento', onPress: open }
                  : { title: 'Abrir de novo', onPress: again }
              }
            />
          )}
        </Pdf>
      )}
    </Screen>
  );
}
