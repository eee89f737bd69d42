/*
 * Lists the local server's demo accounts and lets the viewer enter the app as one of them, or
 * start it as newly installed. Both kinds of button go through `reach`, whose callback is handed
 * the phone to act on.
 */
import { DEMO_ACCOUNTS } from "../../server/accounts.seeds";
import type { ReachPhone } from "./PhoneFrame";

/** People of the local server, to enter the app as. */
export function Accounts({ reach }: { reach: ReachPhone }) {
  // The e-mail is the key of each row, so no two accounts may share one. Signing in passes only
  // the e-mail; the password is just shown.
  return (
    <section aria-labelledby="accounts">
      <h2 id="accounts">Try it as</h2>
      {DEMO_ACCOUNTS.map(({ email, password, about }) => (
        <div key={email} className="account">
          <p>
            {about}
            <small>
              {email} · {password}
            </small>
          </p>
          <button
            type="button"
            aria-label={`Sign in as ${email}`}
            onClick={() => reach((phone) => void phone.signInAs(email))}
          >
            Sign in
          </button>
        </div>
      ))}
      <button type="button" onClick={() => reach((phone) => phone.startAnew())}>
        Start as newly installed
      </button>
      <p className="note">
        The writing comes from simple rules of the local server, not from an AI. They mend common
        slips, and leave what they aren't sure of as you wrote it. They translate everyday phrases,
        such as “are you free tonight”.
      </p>
      <p className="note">
        The interviewer hears that you speak, but not what you say: the words it notes down are
        always the same.
      </p>
    </section>
  );
}
