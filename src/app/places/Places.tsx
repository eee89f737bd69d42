import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { PLACE_BAR_ROOM } from "../../ui/look/metrics";
import { PageLayer } from "../../ui/PageLayer";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { useWasShown } from "../../ui/use-was-shown";
import { CuratorixScreen, RoomsScreen, useCuratorix, useRoomNotices } from "../overlays/finds";
import { PeopleScreen, usePeople } from "../overlays/writer";
import { ScreenGuard } from "../ScreenGuard";
import { useShell } from "../shell";
import { drawnPlaces, type Place } from "../shell-state";
import { useNavigation } from "../use-navigation";
import { HomePages } from "./HomePages";
import { PlaceBar } from "./PlaceBar";
import { useChrome } from "./use-chrome";

/** What shows while no overlay does: the current place, with the bar that leads to the others. */
export function Places({ session, isCovered }: { session: Session | null; isCovered: boolean }) {
  const shell = useShell();
  const navigation = useStore(shell.navigation);
  const { overlay, place, navDirection } = navigation;
  // The screen of the place may want the room for itself.
  const mayShowBar = useStore(shell.placeChromeShown);
  const barShown = mayShowBar && session !== null && overlay.kind === "none";
  const { pop } = useNavigation();

  const isOnPages = !isCovered && !(session && PLACE_SCREENS[place]);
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
      {session &&
        [...drawnPlaces(navigation)].map((drawn) => {
          const Screen = PLACE_SCREENS[drawn];
          const isShown = !isCovered && drawn === place;
          return (
            Screen && (
              <PageLayer key={drawn} isCovered={!isShown}>
                <ScreenTransition routeKey={isShown && drawn} direction={navDirection}>
                  <View style={[styles.place, barShown && styles.aboveBar]}>
                    <ScreenGuard shows={drawn} onLeave={pop}>
                      <Screen session={session} />
                    </ScreenGuard>
                  </View>
                </ScreenTransition>
              </PageLayer>
            )
          );
        })}
      {barShown && <Bar place={place} />}
    </>
  );
}

function Bar({ place }: { place: Place }) {
  const { goTo, push } = useNavigation();
  return (
    <PlaceBar place={place} onPlace={goTo} onOpenAssistant={() => push({ kind: "assistant" })} />
  );
}

type PlaceScreen = (props: { session: Session }) => ReactNode;

const PLACE_SCREENS: Partial<Record<Place, PlaceScreen>> = {
  rooms: function Rooms({ session }) {
    const { pop, push } = useNavigation();
    useRoomNotices(session);
    return (
      <RoomsScreen
        {...session}
        start="rooms"
        onBack={pop}
        onOpenFind={(findId) => push({ kind: "finds", findId })}
        onChrome={useChrome()}
      />
    );
  },
  curatorix: function Curatorix({ session }) {
    const { pop } = useNavigation();
    const { placeAskedAt } = useStore(useShell().navigation);
    return (
      <CuratorixScreen
        key={placeAskedAt}
        {...useCuratorix(session)}
        onBack={pop}
        onChrome={useChrome()}
      />
    );
  },
  write: function Write({ session }) {
    const { pop } = useNavigation();
    return <PeopleScreen {...usePeople(session)} onBack={pop} onChrome={useChrome()} />;
  },
};

const styles = StyleSheet.create({
  place: { flex: 1 },
  aboveBar: { marginBottom: PLACE_BAR_ROOM },
});
