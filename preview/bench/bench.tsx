import { use } from "react";
import { createRoot } from "react-dom/client";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { DEMO_ACCOUNTS } from "../../server/accounts.seeds";
import type { BattleLabScreen } from "../../src/app/lab/battle-screens";
import type { Session } from "../../src/services/http/session";
import { ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { DsThemeProvider } from "../../src/ui/look/theme";
import { fighterScreens } from "../lab/screens/fighters";
import { fightScreens } from "../lab/screens/fights";
import { privateZoneScreens } from "../lab/screens/private-zones";
import { deviceKeyOf, phone } from "../phone";
import { SystemLayer } from "../system/SystemLayer";
import type { BenchParts } from "./bench-part";
import { eyeParts } from "./eyes";
import { fighterParts } from "./fighters";
import { grantParts } from "./grants";
import { headerParts } from "./headers";
import { liveParts } from "./live";
import { personaParts } from "./personas";
import { searchParts } from "./search";
import { setupParts } from "./setup";
import { signInParts } from "./sign-in";
import { writerParts } from "./writer";
import { writerToolParts } from "./writer-tools";

/** The lab shows these too, by the same names. */
const LAB_SCREENS: Record<BattleLabScreen, BenchParts[string]> = {
  ...fighterScreens,
  ...fightScreens,
  ...privateZoneScreens,
};

/** Each feature adds its own. */
const PARTS: BenchParts = {
  ...eyeParts,
  ...fighterParts,
  ...grantParts,
  ...headerParts,
  ...liveParts,
  ...personaParts,
  ...searchParts,
  ...setupParts,
  ...signInParts,
  ...writerParts,
  ...writerToolParts,
  ...LAB_SCREENS,
};

async function signIn(): Promise<Session> {
  const deviceKey = await deviceKeyOf(DEMO_ACCOUNTS[0].email);
  return { apiBaseUrl: window.location.origin, deviceKey };
}

const signedIn = signIn();
const Part = PARTS[new URLSearchParams(window.location.search).get("part") ?? ""];

function Bench() {
  const session = use(signedIn);
  if (Part) return <Part session={session} />;
  return (
    <nav aria-label="Parts">
      {Object.keys(PARTS).map((name) => (
        <a key={name} href={`?${new URLSearchParams({ part: name })}`}>
          {name}
        </a>
      ))}
    </nav>
  );
}

window.__kiru = phone;

const root = document.getElementById("bench");
if (root) {
  createRoot(root).render(
    <DsThemeProvider appearance="dark">
      <SafeAreaProvider>
        <ShellGlowHost>
          <Bench />
        </ShellGlowHost>
      </SafeAreaProvider>
    </DsThemeProvider>,
  );
}

const system = document.getElementById("system");
if (system) createRoot(system).render(<SystemLayer />);
