import { useState } from "react";
import { createRoot } from "react-dom/client";
import { Accounts } from "./Accounts";
import { ActionForm } from "./ActionForm";
import { BeforeCamera } from "./BeforeCamera";
import { Buttons } from "./Buttons";
import { OUTSIDE_ACTIONS } from "./outside-actions";
import { PhoneFrame, type ReachPhone, reachPhone } from "./PhoneFrame";
import { ServerManners } from "./ServerManners";

/** The phone, with everything beside it that comes from outside the app. */
function Host() {
  const [isPanelOpen, setPanelOpen] = useState(false);
  /** In a narrow window the panel lies over the phone, and gives way to what it does there. */
  const reach: ReachPhone = (act) => {
    setPanelOpen(false);
    reachPhone(act);
  };

  return (
    <main>
      {/* The page's query may carry a link to the app. */}
      <PhoneFrame address={`app.html${window.location.search}`} />
      <button
        type="button"
        className="panel-handle"
        aria-label="Accounts and the phone's own side"
        aria-expanded={isPanelOpen}
        onClick={() => setPanelOpen(!isPanelOpen)}
      />
      <aside aria-label="The phone's own side" data-open={isPanelOpen}>
        <h1>KIRU ZOLT</h1>
        <p>
          The phone is the app itself. Tap, scroll and type in it, or begin as one of these people.
        </p>
        <Accounts reach={reach} />
        <Buttons reach={reach} />
        <BeforeCamera reach={reach} />
        <ServerManners />
        {OUTSIDE_ACTIONS.map((action) => (
          <ActionForm key={action.title} action={action} reach={reach} />
        ))}
        <section aria-labelledby="developers">
          <h2 id="developers">For developers</h2>
          <p>
            <a href="./lab.html">Any screen, straight away</a>
          </p>
          <p>
            <a href="./catalogue.html">All shared components</a>
          </p>
        </section>
      </aside>
    </main>
  );
}

const root = document.getElementById("host");
if (root) createRoot(root).render(<Host />);
