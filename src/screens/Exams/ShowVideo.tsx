/*
 * Plays the YouTube video whose id comes with the route, using the embed page of YouTube inside
 * `OutsidePage`.
 */
import { Screen } from '#/components/Screen';
import { useParams } from '#/contexts/useParams';
import { OutsidePage } from '#/screens/Exams/OutsidePage';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      showVideo: { videoId: string };
    }
  }
}

export default function ShowVideo() {
  // The id is encoded for the address, so a character such as "?" or "&" in it can't end the path
  // or add parameters.
  const { videoId } = useParams(routesName.showVideo);
  return (
    <Screen fixed>
      <OutsidePage address={`https://www.youtube.com/embed/${encodeURIComponent(videoId)}?autoplay=1`} />
    </Screen>
  );
}
