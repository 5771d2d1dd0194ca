import { useQuery } from '@tanstack/react-query';
import { fetchFile } from '#/services/dataAddress';
import { queryClient } from '#/services/query';

/**
 * Where a member's picture is drawn from. One on a server is loaded as data: drawn from its address, the picture and the
 * address that opens it would stay in the device's caches.
 */
export function useOwnFile(address: string | undefined) {
  const isStored = !!address && /^https?:/i.test(address);
  const { data } = useQuery(
    {
      // Another address is a file's content, and too long for a key.
      queryKey: ['ownFile', isStored && address],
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
