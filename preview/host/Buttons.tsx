import type { SystemPage } from "../../src/platform/system";
import type { Phone } from "../phone";
import type { ReachPhone } from "./PhoneFrame";

const KEYBOARD_HEIGHT = 300;

const BUTTONS: [label: string, press: (phone: Phone) => void][] = [
  ["Back", (phone) => phone.back()],
  ["Home screen", (phone) => phone.leaveApp()],
  ["Return to app", (phone) => phone.returnToApp()],
  ["Keyboard up", (phone) => phone.showKeyboard(KEYBOARD_HEIGHT)],
  ["Keyboard down", (phone) => phone.hideKeyboard()],
  ["Keyboard asks for consent", (phone) => void phone.askForConsent()],
  ["Google refuses this build", (phone) => phone.setGoogleRegistration(false)],
  ["Google knows this build", (phone) => phone.setGoogleRegistration(true)],
  ["Host app brings an interviewer", (phone) => phone.setInterviewer({ present: true })],
  ["Host app brings none", (phone) => phone.setInterviewer({ present: false })],
  ["Host app reads texts", (phone) => phone.setTexts({ readable: true })],
  ["Host app reads no texts", (phone) => phone.setTexts({ readable: false })],
  ["Host app knows the calendar", (phone) => phone.setCalendar({ readable: true })],
  ["Host app knows no calendar", (phone) => phone.setCalendar({ readable: false })],
  [
    "Host app lacks the body detector",
    (phone) => phone.setMissingModules({ names: ["BattleZoneLandmarker"] }),
  ],
  ["Host app has the body detector", (phone) => phone.setMissingModules({ names: [] })],
  ["See the calendar", (phone) => phone.openSettings("calendar")],
];

const SETTINGS: [label: string, page: SystemPage][] = [
  ["Accessibility", "accessibility"],
  ["Keyboards", "input-methods"],
  ["Choose keyboard", "input-method-picker"],
  ["App permissions", "app-details"],
];

export function Buttons({ reach }: { reach: ReachPhone }) {
  return (
    <>
      <section aria-labelledby="buttons">
        <h2 id="buttons">Phone</h2>
        <div className="buttons">
          {BUTTONS.map(([label, press]) => (
            <button key={label} type="button" onClick={() => reach(press)}>
              {label}
            </button>
          ))}
        </div>
      </section>
      <section aria-labelledby="settings">
        <h2 id="settings">Phone settings</h2>
        <div className="buttons">
          {SETTINGS.map(([label, page]) => (
            <button
              key={label}
              type="button"
              onClick={() => reach((phone) => phone.openSettings(page))}
            >
              {label}
            </button>
          ))}
        </div>
      </section>
    </>
  );
}
