import { memo, type ReactNode, useMemo } from "react";
import { Pager } from "../../platform/scrolling/pager";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { Hush } from "../../ui/Hush";
import { OnScreen } from "../../ui/on-screen";
import { ScrollPlace } from "../../ui/scroll-place";
import { later } from "../later";
import { openFight } from "../open-requests";
import { Login } from "../overlays/launch";
import { BattleZoneScreen } from "../overlays/zone";
import { ScreenGuard } from "../ScreenGuard";
import { saveTypedLink } from "../shares/typed-link";
import { useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { openFighter, showInZone, tryGame } from "../zone-requests";
import { useChrome } from "./use-chrome";

interface HomePagesProps {
  session: Session | null;
  /** Home begins anew each time; Vazuva Vive goes on as it was left. */
  isShown: boolean;
}

/** Home and, a swipe away, Vazuva Vive; both are the login screen while nobody is signed in. */
export function HomePages({ session, isShown }: HomePagesProps) {
  const shell = useShell();
  const { place } = useStore(shell.navigation);
  const { pop, goTo } = useNavigation();
  const isInZone = place === "zone";
  const page = isInZone ? "home" : place;
  // After an overlay Home stands where it was left; after another place, and for another user, at its top.
  const scrollPlace = useMemo(() => ({ page, session, y: 0 }), [page, session]);
  return (
    <Pager
      page={isInZone ? 1 : 0}
      isShown={isShown}
      onSwipe={(page) => goTo(page === 1 ? "zone" : "home")}
    >
      <Side isShown={!isInZone}>
        <ScreenGuard shows={session}>
          <ScrollPlace value={scrollPlace}>
            {session ? isShown && <Home session={session} /> : <Login />}
          </ScrollPlace>
        </ScreenGuard>
      </Side>
      <Side isShown={isInZone}>
        <ScreenGuard
          // It stays beside Home when it is left, and is tried again when the user comes back.
          shows={`${session?.deviceKey} ${isInZone}`}
          onLeave={session ? pop : undefined}
        >
          {session ? (
            // Another account begins anew.
            <DockedZone key={session.deviceKey} session={session} />
          ) : (
            <Login />
          )}
        </ScreenGuard>
      </Side>
    </Pager>
  );
}

/** One of the two. A swipe can bring it back into sight, so it stays drawn beside the other, and rests. */
const Side = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <Hush isHidden={!isShown}>
    <OnScreen value={isShown}>{children}</OnScreen>
  </Hush>
);

const HomeScreen = later(() => import("../../home/HomeScreen"), "HomeScreen");

// Both screens are large: turning the page or hiding the place bar must not redraw them for nothing.
const Home = memo(function Home({ session }: { session: Session }) {
  const shell = useShell();
  const { push, goTo } = useNavigation();
  const { finds, rooms, brand_tools } = useStore(shell.appConfig).data.feature_flags;

  // An entry whose feature is off is absent, so that the screen hides its control.
  return (
    <HomeScreen
      {...session}
      onOpenContact={(thread) => push({ kind: "contact", thread })}
      onOpenWriterTool={(face, draft) => push({ kind: "writer", face, draft })}
      onOpenBrandTool={brand_tools ? (tool) => push({ kind: "brand", tool }) : undefined}
      onOpenProfile={() => push({ kind: "profile", from: "home" })}
      onOpenNotices={() => push({ kind: "notices" })}
      onOpenFriends={(tab) => push({ kind: "friends", tab })}
      onOpenFinds={finds ? () => goTo("curatorix") : undefined}
      onOpenFind={finds ? (findId) => push({ kind: "finds", findId }) : undefined}
      onOpenFindCompose={finds ? () => push({ kind: "finds", start: "compose" }) : undefined}
      onOpenAnalyzer={finds ? () => push({ kind: "reelCreator" }) : undefined}
      onOpenFindRooms={rooms ? () => goTo("rooms") : undefined}
      onOpenRoom={rooms ? (roomId) => push({ kind: "finds", start: "rooms", roomId }) : undefined}
      onStartQuickGame={rooms ? () => push({ kind: "finds", start: "quick" }) : undefined}
      onOpenBattleZone={() => goTo("zone")}
      onOpenZoneList={(list) =>
        showInZone(
          shell,
          list === "fights" ? { kind: "fight", fightId: "" } : { kind: "fighter", userId: "" },
        )
      }
      onOpenFight={(fightId) => openFight(shell, fightId)}
      onOpenFighter={(userId) => openFighter(shell, userId)}
      onTryGame={(gameId) => tryGame(shell, gameId)}
      onOpenShareSave={(text) => saveTypedLink(shell, text)}
      onOpenContentWriter={() => goTo("write")}
      onOpenAssistant={() => push({ kind: "assistant" })}
      onOpenSuggest={() => push({ kind: "messages", people: true })}
    />
  );
});

const DockedZone = memo(function DockedZone({ session }: { session: Session }) {
  const shell = useShell();
  const { pop } = useNavigation();
  return (
    <BattleZoneScreen
      {...session}
      requests={shell.zoneRequests}
      docked
      onChrome={useChrome()}
      onClose={pop}
    />
  );
});
