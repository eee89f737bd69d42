import { createRoot } from "react-dom/client";
import {
  BATTLE_LAB_SCREENS,
  isBattleLabScreen,
  PRIVATE_ZONE_WALL,
  PUBLIC_ZONE_WALL,
} from "../../src/app/lab/battle-screens";
import { labSafeMetrics } from "../../src/app/lab/lab-metrics";
import { LAB_SCREEN_IDS } from "../../src/app/lab/lab-screens";
import { labScreenToState } from "../../src/app/lab/lab-state";
import type { AppAppearance } from "../../src/services/shared-store/appearance";
import { PhoneFrame, phone } from "../host/PhoneFrame";
import { signIn } from "../phone";

// "interests" can be switched to, but not started with.
const APP_SCREENS = [...LAB_SCREEN_IDS.filter((id) => !isBattleLabScreen(id)), "interests"];

const LOOKS: Record<string, AppAppearance> = { Light: "light", Night: "night", System: "system" };

const WALLS = { "Public zone": PUBLIC_ZONE_WALL, "Private zone": PRIVATE_ZONE_WALL };

/** The screen that the page's address asks for, or home. */
const screenInAddress = () => new URLSearchParams(window.location.search).get("screen") ?? "home";

/** Shows a screen, with an address of its own that the browser's back button comes back to. */
function openScreen(id: string): void {
  phone().showLabScreen(id);
  if (id !== screenInAddress())
    window.history.pushState(null, "", `?${new URLSearchParams({ screen: id })}`);
}

/** Buttons that show a screen; those of screens that the app can't show by itself are off. */
function ScreenButtons({ ids }: { ids: string[] }) {
  return (
    <div className="buttons">
      {ids.map((id) => (
        <button
          key={id}
          type="button"
          disabled={!labScreenToState(id)}
          onClick={() => openScreen(id)}
        >
          {BATTLE_LAB_SCREENS[id] ?? id}
        </button>
      ))}
    </div>
  );
}

function Lab({ query }: { query: string }) {
  const { width, height } = labSafeMetrics().frame;
  return (
    <main>
      <PhoneFrame query={query} style={{ width, height }} />
      <aside aria-label="Screens of the app">
        <h1>Screens</h1>
        <p>
          <a href="./">The phone's own side</a>
        </p>
        <section aria-label="Look">
          <h2>Look</h2>
          <div className="buttons">
            {Object.entries(LOOKS).map(([label, look]) => (
              <button key={label} type="button" onClick={() => phone().changeLabLook(look)}>
                {label}
              </button>
            ))}
          </div>
        </section>
        <section aria-label="App">
          <h2>App</h2>
          <ScreenButtons ids={APP_SCREENS} />
        </section>
        <section aria-label="Vazuva Vive">
          <h2>Vazuva Vive</h2>
          <p>These screens aren't built yet.</p>
          {Object.entries(WALLS).map(([wall, groups]) =>
            groups.map(({ title, ids }) => (
              <div key={title}>
                <h3>{`${wall}: ${title}`}</h3>
                <ScreenButtons ids={ids} />
              </div>
            )),
          )}
        </section>
      </aside>
    </main>
  );
}

window.addEventListener("popstate", () => phone().showLabScreen(screenInAddress()));

const root = document.getElementById("lab");
if (root) {
  // The app in the frame shares this page's storage: it starts with Asha signed in.
  await signIn("asha@kiru.example");
  createRoot(root).render(
    <Lab query={`?${new URLSearchParams({ lab: "on", screen: screenInAddress() })}`} />,
  );
}
