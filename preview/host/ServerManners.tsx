import type { Manners } from "../../server/controls.types";
import { tellServer } from "../tell-server";

const BUTTONS: Record<string, Partial<Manners>> = {
  "As usual": {},
  "Reads are 3 s behind": { lagMs: 3000, keyLagMs: 1000 },
  "Tells no more than it must": { leavesOut: true },
  "Knows no keys for 5 s": { keysAwayMs: 5000 },
  "Lets nobody search": { refuses: [{ path: "*/search*", status: 403 }] },
};

/** What other servers do as well, and the app copes with. */
export function ServerManners() {
  return (
    <section aria-labelledby="server">
      <h2 id="server">Server</h2>
      <div className="buttons">
        {Object.entries(BUTTONS).map(([label, manners]) => (
          <button key={label} type="button" onClick={() => void tellServer("manners", manners)}>
            {label}
          </button>
        ))}
      </div>
    </section>
  );
}
