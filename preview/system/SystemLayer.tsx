import { labSafeMetrics } from "../../src/app/lab/lab-metrics";
import { isUiLab } from "../../src/app/lab/ui-lab";
import { keyboardHeight } from "../../src/platform/keyboard";
import { useStore } from "../../src/platform/store";
import { systemPage, systemQuestions } from "../../src/platform/system";
import { openClock } from "../../src/platform/time-picker";
import { ClockDialog } from "./ClockDialog";
import { HomeScreen } from "./HomeScreen";
import { homeScreen } from "./home-screen";
import { QuestionDialog } from "./QuestionDialog";
import { RoomNotice } from "./RoomNotice";
import { SettingsPage } from "./SettingsPage";
import { Toast } from "./Toast";
import "./system.css";

/** What the phone itself draws in front of its apps. */
export function SystemLayer() {
  const [question] = useStore(systemQuestions);
  const page = useStore(systemPage);
  const keyboard = useStore(keyboardHeight);
  // The keyboard stands on the phone's own bar, which the lab's phone has.
  const bar = isUiLab() ? labSafeMetrics().insets.bottom : 0;
  const isAtHome = useStore(homeScreen);
  const clock = useStore(openClock);

  return (
    <>
      {keyboard > 0 && (
        <div className="keyboard" style={{ height: keyboard + bar }} aria-hidden="true">
          KIRU ZOLT keyboard
        </div>
      )}
      {isAtHome && <HomeScreen />}
      <Toast />
      <RoomNotice />
      {page && <SettingsPage page={page} />}
      {clock && <ClockDialog clock={clock} />}
      {question && <QuestionDialog question={question} />}
    </>
  );
}
