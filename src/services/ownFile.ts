import { useQuery } from '@tanstack/react-query';
import { fetchFile } from '#/services/dataAddress';
import { queryClient } from '#/services/query';

/**
 * What a picture of the member's is drawn from. One that a server holds comes as data: drawn from its address, it would
 * stay in the caches of the device, beside the address that opens it.
 */
export function useOwnFile(address: string | undefined) {
  const isStored = !!address && /^https?:/i.test(address);
  const { data } = useQuery(
    {
      queryKey: ['ownFile', address],
      queryFn: ({ signal }) => fetchFile(address!, signal),
      enabled: isStored,
      staleTime: Number.POSITIVE_INFINITY,
      // Scans are large, and many phones have little memory.
      gcTime: 60_000,
    },
    queryClient,
  );
  return isStored ? data : address;
}
