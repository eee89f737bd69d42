/*
 * Draws the catalogue page: two rows of links to choose a kit and a look, and below them the
 * specimens of the chosen kit. The choice lives in the address alone and is read once when the
 * script loads, so each link is a plain navigation that starts the page anew. The board theme
 * colours the page, which is why the catalogue is rendered inside the theme provider. A second,
 * separate React root draws the system layer if the page has a place for it.
 */
import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { useBoard } from "../../src/ui/board/board-theme";
import type { Appearance } from "../../src/ui/look/screen-look";
import { DsThemeProvider } from "../../src/ui/look/theme";
import { SystemLayer } from "../system/SystemLayer";
import { actionTileSpecimens } from "./action-tiles";
import { analyzerSpecimens } from "./analyzer";
import { assistantSpecimens } from "./assistant";
import { battleSpecimens } from "./battles";
import { boardSpecimens } from "./board-kit";
import { composerSpecimens } from "./composers";
import { curatorixSpecimens } from "./curatorix";
import { dsSpecimens } from "./ds-kit";
import { glowSpecimens } from "./glow-kit";
import { glowListSpecimens } from "./glow-lists";
import { glowSheetSpecimens } from "./glow-sheets";
import { homeRailSpecimens } from "./home-rails";
import { liveZoneSpecimens } from "./live-zones";
import { longThreadSpecimens } from "./long-thread";
import { markSpecimens } from "./marks";
import { railSpecimens } from "./rails";
import { roomThreadSpecimens } from "./room-thread";
import { roomTileSpecimens } from "./room-tiles";
import { screenSpecimens } from "./screens";
import { serviceSpecimens } from "./services";
import { stageSpecimens } from "./stage-kit";
import { tokenSpecimens } from "./tokens";
import { tutorialSpecimens } from "./tutorials";
import { updateSpecimens } from "./updates";
import { zoneFightSpecimens } from "./zone-fights";

/** The shared components by kit, each in every state. */
const KITS: Record<string, { title: string; node: ReactNode }[]> = {
  Assistant: assistantSpecimens,
  Battles: battleSpecimens,
  Board: boardSpecimens,
  Ds: dsSpecimens,
  "Home rails": homeRailSpecimens,
  Glow: [...glowSpecimens, ...glowListSpecimens, ...glowSheetSpecimens, ...composerSpecimens],
  "Action tiles": actionTileSpecimens,
  Analyzer: analyzerSpecimens,
  Curatorix: curatorixSpecimens,
  "Live stage": stageSpecimens,
  "Live zones": liveZoneSpecimens,
  "Long thread": longThreadSpecimens,
  Marks: markSpecimens,
  Rails: railSpecimens,
  "Room thread": roomThreadSpecimens,
  Rooms: roomTileSpecimens,
  Screens: screenSpecimens,
  Tokens: tokenSpecimens,
  Tutorials: tutorialSpecimens,
  Updates: updateSpecimens,
  "Zone fights": zoneFightSpecimens,
  "Grants and configuration": serviceSpecimens,
};
/**
 * The keys are the names shown and written into the address; the values are what the theme
 * provider takes.
 */
const LOOKS: Record<string, Appearance> = { Light: "light", Dark: "dark" };

const query = new URLSearchParams(window.location.search);
/**
 * The defaults apply only when a parameter is absent. An empty one, as in ?kit=, stays an empty
 * string and matches no kit.
 */
const shown = { kit: query.get("kit") ?? "Board", look: query.get("look") ?? "Light" };

/**
 * Each link keeps the other choice and replaces its own. With Board and Light shown, the link for
 * Dark is ?kit=Board&look=Dark. URLSearchParams also encodes names with spaces, so Home rails is
 * written Home+rails and read back unchanged.
 */
function Choice({ of, names }: { of: keyof typeof shown; names: string[] }) {
  return (
    <nav aria-label={of}>
      {names.map((name) => (
        <a
          key={name}
          href={`?${new URLSearchParams({ ...shown, [of]: name })}`}
          aria-current={name === shown[of] ? "page" : undefined}
        >
          {name}
        </a>
      ))}
    </nav>
  );
}

/**
 * An unknown kit name leaves just the links, since the optional chaining yields nothing to map.
 * Sections are keyed by title, so titles must be unique within a kit; for Glow that means across
 * the four lists merged into it.
 */
function Catalogue() {
  const { page, ink } = useBoard();
  return (
    <div className="catalogue" style={{ background: page, color: ink }}>
      <Choice of="kit" names={Object.keys(KITS)} />
      <Choice of="look" names={Object.keys(LOOKS)} />
      {KITS[shown.kit]?.map(({ title, node }) => (
        <section key={title}>
          <h2>{title}</h2>
          <View>{node}</View>
        </section>
      ))}
    </div>
  );
}

/**
 * The guard lets a page without this element load the script without an error.
 */
const root = document.getElementById("catalogue");
if (root) {
  createRoot(root).render(
    <DsThemeProvider appearance={LOOKS[shown.look]}>
      <SafeAreaProvider>
        <Catalogue />
      </SafeAreaProvider>
    </DsThemeProvider>,
  );
}

/**
 * Rendered outside the providers above, so nothing in this layer can count on the theme or safe
 * area set up there.
 */
const system = document.getElementById("system");
if (system) createRoot(system).render(<SystemLayer />);
