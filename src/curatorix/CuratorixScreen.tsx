import { useEffect } from "react";
import { FindMediaProvider } from "../services/find-media/FindMediaProvider";
import type { Session } from "../services/http/session";
import { PageLayer } from "../ui/PageLayer";
import { ScreenTransition } from "../ui/ScreenTransition";
import { FirstPage, type FirstPageWays } from "./FirstPage";
import { useCollections } from "./library/use-collections";
import { useShareAnswers } from "./library/use-friend-shares";
import { type FindPick, usePicking } from "./library/use-picking";
import { OpenedPage } from "./OpenedPage";
import { routeKey, showsPlaceBar } from "./routes";
import { useRoutes } from "./use-routes";

interface CuratorixScreenProps extends Session, FirstPageWays {
  /** Opens this find; back from it leaves the screen. */
  startFindId?: string;
  /** Has the user choose finds in place of opening them. */
  pick?: FindPick;
  onBack: () => void;
  onCreateRoomFromTag?: (tag: string) => void;
  /** These two are open here as well, though nothing on the screen leads there. */
  onOpenRoom?: (roomId: string) => void;
  onOpenInvite?: (inviteToken: string) => void;
  /** Hears whether the app's place bar may show. */
  onChrome?: (visible: boolean) => void;
}

/** What the user has saved, from the first page down to a single find. */
export function CuratorixScreen(props: CuratorixScreenProps) {
  const { apiBaseUrl, deviceKey, startFindId } = props;
  // Another account and another find begin anew.
  return (
    <FindMediaProvider apiBaseUrl={apiBaseUrl} deviceKey={deviceKey}>
      <Curatorix key={JSON.stringify([apiBaseUrl, deviceKey, startFindId])} {...props} />
    </FindMediaProvider>
  );
}

function Curatorix({
  apiBaseUrl,
  deviceKey,
  startFindId,
  pick,
  onBack,
  onCreateRoomFromTag,
  onChrome,
  ...leads
}: CuratorixScreenProps) {
  const session = { apiBaseUrl, deviceKey };
  const { routes, direction, ...ways } = useRoutes({ startFindId, onLeave: onBack });
  const picking = usePicking(pick);
  const isAtStart = showsPlaceBar(routes) && !picking;
  const collections = useCollections(session);
  const shares = useShareAnswers(session);
  useEffect(() => onChrome?.(isAtStart), [onChrome, isAtStart]);

  const top = routes.at(-1);
  const page = { session, collections, picking, ways };
  return (
    <ScreenTransition
      // The search moves by itself, as a sheet.
      routeKey={routeKey(top?.kind === "search" ? routes.at(-2) : top)}
      direction={direction}
      enter={false}
    >
      {(startFindId ? routes : [undefined, ...routes]).map((route) => (
        <PageLayer key={routeKey(route)} isCovered={route !== top}>
          {route && route.kind !== "library" ? (
            <OpenedPage {...page} route={route} onCreateRoom={onCreateRoomFromTag} />
          ) : (
            <FirstPage {...page} {...leads} shares={shares} isLibrary={route !== undefined} />
          )}
        </PageLayer>
      ))}
    </ScreenTransition>
  );
}
