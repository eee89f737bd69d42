import { useRef } from "react";
import { createRoot } from "react-dom/client";
import { Accounts } from "./Accounts";
import { ActionForm } from "./ActionForm";
import { Buttons } from "./Buttons";
import { OUTSIDE_ACTIONS } from "./outside-actions";

/** The phone, with everything beside it that comes from outside the app. */
function Host() {
  const frame = useRef<HTMLIFrameElement>(null);
  const phone = () => {
    const app = frame.current?.contentWindow;
    if (!app?.__kiru) throw new Error("The app is still starting");
    return app.__kiru;
  };
  Object.defineProperty(window, "__kiru", { get: phone, configurable: true });

  return (
    <main>
      <div className="phone">
        {/* The page's query goes to the app: it may carry a link. */}
        <iframe
          ref={frame}
          title="KIRU ZOLT"
          src={`./app.html${window.location.search}`}
          allow="camera; microphone; clipboard-read; clipboard-write; autoplay"
        />
      </div>
      <aside aria-label="The phone's own side">
        <h1>KIRU ZOLT</h1>
        <p>
          <a href="./catalogue.html">All shared components</a>
        </p>
        <Accounts phone={phone} />
        <Buttons phone={phone} />
        {OUTSIDE_ACTIONS.map((action) => (
          <ActionForm key={action.title} action={action} phone={phone} />
        ))}
      </aside>
    </main>
  );
}

const root = document.getElementById("host");
if (root) createRoot(root).render(<Host />);
