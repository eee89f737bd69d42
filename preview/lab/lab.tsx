import { useEffect, useEffectEvent, useState } from "react";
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
import { PhoneFrame, reachPhone } from "../host/PhoneFrame";
import { signIn, phone as thisPhone } from "../phone";

/** The app opens it only for those who haven't picked theirs, and Asha has. */
const INTERESTS = "interests";

const APP_SCREENS = [...LAB_SCREEN_IDS.filter((id) => !isBattleLabScreen(id)), INTERESTS];

const isOnBench = (id: string) => id === INTERESTS || isBattleLabScreen(id);

const LOOKS: Record<string, AppAppearance> = { Light: "light", Night: "night", System: "system" };

const WALLS = { "Public zone": PUBLIC_ZONE_WALL, "Private zone": PRIVATE_ZONE_WALL };

/** The screen that the page's address asks for, or home. */
const screenInAddress = () => new URLSearchParams(window.location.search).get("screen") ?? "home";

interface ScreenButtonsProps {
  ids: string[];
  onOpen: (id: string) => void;
}

/** Buttons that show a screen; that of the keyboard, which isn't the app's, is off. */
function ScreenButtons({ ids, onOpen }: ScreenButtonsProps) {
  return (
    <div className="buttons">
      {ids.map((id) => (
        <button
          key={id}
          type="button"
          disabled={!isBattleLabScreen(id) && !labScreenToState(id)}
          onClick={() => onOpen(id)}
        >
          {BATTLE_LAB_SCREENS[id] ?? id}
        </button>
      ))}
    </div>
  );
}

/** The page's address with other words in it; it may also say how large the letters are. */
function addressWith(words: Record<string, string>): string {
  const { search } = window.location;
  return `?${new URLSearchParams({ ...Object.fromEntries(new URLSearchParams(search)), ...words })}`;
}

/** The app shows most of its screens by itself; those of Vazuva Vive stand on the bench. */
const frameOf = (id: string) =>
  isOnBench(id)
    ? `bench.html${addressWith({ part: id })}`
    : `app.html${addressWith({ lab: "on", screen: id })}`;

/** What the phone's frame holds. The screen is in the page's address too: there, back leads back. */
function useLabFrame() {
  const [frame, setFrame] = useState(() => frameOf(screenInAddress()));
  function show(id: string): void {
    const isApp = frame.startsWith("app");
    if (isApp && !isOnBench(id)) reachPhone((phone) => phone.showLabScreen(id));
    else setFrame(frameOf(id));
  }
  const follow = useEffectEvent(() => show(screenInAddress()));
  useEffect(() => {
    const onPop = () => follow();
    window.addEventListener("popstate", onPop);
    return () => window.removeEventListener("popstate", onPop);
  }, []);
  return {
    frame,
    open(id: string): void {
      show(id);
      if (id !== screenInAddress()) window.history.pushState(null, "", addressWith({ screen: id }));
    },
  };
}

function Lab() {
  const { frame, open } = useLabFrame();
  const { width, height } = labSafeMetrics().frame;
  return (
    <main>
      <PhoneFrame address={frame} style={{ width, height }} />
      <aside aria-label="Screens of the app">
        <h1>Screens</h1>
        <p>
          <a href="./">The phone's own side</a>
        </p>
        <section aria-label="Look">
          <h2>Look</h2>
          <div className="buttons">
            {Object.entries(LOOKS).map(([label, look]) => (
              <button
                key={label}
                type="button"
                onClick={() => reachPhone((phone) => phone.changeLabLook(look))}
              >
                {label}
              </button>
            ))}
          </div>
        </section>
        <section aria-label="App">
          <h2>App</h2>
          <ScreenButtons ids={APP_SCREENS} onOpen={open} />
        </section>
        <section aria-label="Vazuva Vive">
          <h2>Vazuva Vive</h2>
          {Object.entries(WALLS).map(([wall, groups]) =>
            groups.map(({ title, ids }) => (
              <div key={title}>
                <h3>{`${wall}: ${title}`}</h3>
                <ScreenButtons ids={ids} onOpen={open} />
              </div>
            )),
          )}
        </section>
      </aside>
    </main>
  );
}

const root = document.getElementById("lab");
if (root) {
  // The app in the frame shares this page's storage: it starts with Asha signed in, and asks for nothing.
  await signIn("asha@kiru.example");
  thisPhone.setPermissions({ microphone: "granted" });
  createRoot(root).render(<Lab />);
}
