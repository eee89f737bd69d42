import { createRoot } from "react-dom/client";
import { Accounts } from "./Accounts";
import { ActionForm } from "./ActionForm";
import { Buttons } from "./Buttons";
import { OUTSIDE_ACTIONS } from "./outside-actions";
import { PhoneFrame, phone } from "./PhoneFrame";

/** The phone, with everything beside it that comes from outside the app. */
function Host() {
  return (
    <main>
      {/* The page's query may carry a link to the app. */}
      <PhoneFrame query={window.location.search} />
      <aside aria-label="The phone's own side">
        <h1>KIRU ZOLT</h1>
        <p>
          <a href="./lab.html">Any screen, straight away</a>
        </p>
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
