import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useCurrentTab, useWholeScreen } from "../../battlezone/home/battle-zone";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { PLACE_BAR_ROOM } from "../../ui/look/metrics";
import { PageLayer } from "../../ui/PageLayer";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { useWasShown } from "../../ui/use-was-shown";
import { CuratorixScreen, RoomsScreen, useCuratorix, useRoomNotices } from "../overlays/finds";
import { PeopleScreen, usePeople } from "../overlays/writer";
import { ScreenGuard } from "../ScreenGuard";
import { type Shell, useShell } from "../shell";
import type { Place } from "../shell-state";
import { useNavigation } from "../use-navigation";
import { HomePages } from "./HomePages";
import { PlaceBar } from "./PlaceBar";

/** What shows while no overlay does: the current place, with the bar that leads to the others. */
export function Places({ session, isCovered }: { session: Session | null; isCovered: boolean }) {
  const shell = useShell();
  const { place, navDirection } = useStore(shell.navigation);
  const barShown = useBarShown(shell, session);
  const { goTo } = useNavigation();

  const Screen = !isCovered && session && PLACE_SCREENS[place];
  const isOnPages = !isCovered && !Screen;
  const isMade = useWasShown(isOnPages);
  return (
    <>
      {/* What is open in Vazuva Vive stays as it was left. */}
      {(isOnPages || (session && isMade)) && (
        <PageLayer isCovered={!isOnPages}>
          <ScreenTransition
            routeKey={isOnPages && "home"}
            direction={navDirection}
            enter={navDirection === "back"}
          >
            <HomePages session={session} isShown={isOnPages} />
          </ScreenTransition>
        </PageLayer>
      )}
      {session && Screen && (
        <ScreenTransition routeKey={place} direction={navDirection}>
          <View style={[styles.place, barShown && styles.aboveBar]}>
            <ScreenGuard shows={place} onLeave={() => goTo("home")}>
              <Screen session={session} />
            </ScreenGuard>
          </View>
        </ScreenTransition>
      )}
      {barShown && <Bar place={place} />}
    </>
  );
}

/** Home always shows the bar; on the other places the screen decides. */
function useBarShown(shell: Shell, session: Session | null): boolean {
  const { overlay, place } = useStore(shell.navigation);
  const zone = useStore(shell.battleZone);
  const isZoneFull = useWholeScreen(zone, useCurrentTab(zone));
  const placeAllows = useStore(shell.placeChromeShown);
  if (!session || overlay.kind !== "none") return false;
  return place === "home" || (place === "zone" ? !isZoneFull : placeAllows);
}

function Bar({ place }: { place: Place }) {
  const shell = useShell();
  const { goTo, push } = useNavigation();
  return (
    <PlaceBar
      place={place}
      onPlace={(next) => {
        shell.placeChromeShown.set(true);
        shell.zoneReturnPlace = null;
        goTo(next);
      }}
      onOpenAssistant={() => push({ kind: "assistant" })}
    />
  );
}

type PlaceScreen = (props: { session: Session }) => ReactNode;

const PLACE_SCREENS: Partial<Record<Place, PlaceScreen>> = {
  rooms: function Rooms({ session }) {
    const shell = useShell();
    const { goTo, push } = useNavigation();
    useRoomNotices(session);
    return (
      <RoomsScreen
        {...session}
        start="rooms"
        onBack={() => goTo("home")}
        onOpenFind={(findId) => push({ kind: "finds", findId })}
        onChrome={shell.placeChromeShown.set}
      />
    );
  },
  curatorix: function Curatorix({ session }) {
    const shell = useShell();
    const { goTo } = useNavigation();
    return (
      <CuratorixScreen
        {...useCuratorix(session)}
        onBack={() => goTo("home")}
        onChrome={shell.placeChromeShown.set}
      />
    );
  },
  write: function Write({ session }) {
    const shell = useShell();
    const { goTo } = useNavigation();
    return (
      <PeopleScreen
        {...usePeople(session)}
        onBack={() => goTo("home")}
        onChrome={shell.placeChromeShown.set}
      />
    );
  },
};

const styles = StyleSheet.create({
  place: { flex: 1 },
  aboveBar: { marginBottom: PLACE_BAR_ROOM },
});
