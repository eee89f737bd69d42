/*
 * The stage where the code from the text message is typed. It puts CodeField between a count of
 * the digits and the wait before another code can be sent, with buttons to resend or to go back
 * for another number. Code, time of sending and running attempt come from the login store; the
 * wait is derived from them and the clock.
 */
import { StyleSheet, View } from "react-native";
import { steadyNow } from "../../platform/steady-clock";
import { useStore } from "../../platform/store";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useClockFace } from "../../ui/use-clock-face";
import { clock } from "../../words/clock";
import { CodeField } from "./CodeField";
import { FormStage } from "./FormStage";
import { AttemptAction, LoginAction } from "./LoginAction";
import type { Login } from "./login";
import { CODE_LENGTH, resendWait } from "./phone-code";
import { resetToPhone, sendCode } from "./phone-sign-in";

export function CodeStep({ login }: { login: Login }) {
  const { otpCode, sentAt, busyKey } = useStore(login.state);
  // Worked out anew from sentAt and the present time, not counted down in state. Since sentAt is
  // set against steadyNow(), it has to be a reading of the same clock.
  const wait = useClockFace(() => resendWait(sentAt, steadyNow()), 250, true);
  // Resending is held back here by the wait alone, because AttemptAction adds the lock during an
  // attempt itself. LoginAction knows nothing of the store, so "Change number" has to check
  // busyKey here. Resend turns bright only when both the wait and any attempt are over.
  return (
    <FormStage login={login} title="Enter verification pin">
      <Text style={[styles.text, glowLook.tag]}>
        {otpCode.length} / {CODE_LENGTH} entered
      </Text>
      <CodeField login={login} />
      <ResendWait seconds={wait} />
      <View style={styles.actions}>
        <View style={styles.half}>
          <AttemptAction
            login={login}
            starts="send"
            label="Resend via SMS"
            tone={wait === 0 && busyKey === null ? "bright" : "quiet"}
            disabled={wait > 0}
            onPress={() => sendCode(login)}
          />
        </View>
        <View style={styles.half}>
          <LoginAction
            label="Change number"
            accessibilityLabel="Change phone number"
            tone="plain"
            disabled={busyKey !== null}
            onPress={() => resetToPhone(login)}
          />
        </View>
      </View>
    </FormStage>
  );
}

/**
 * At 1 the countdown still shows; at 0 the text invites to resend, in step with the button, which
 * opens at 0 too.
 */
const ResendWait = ({ seconds }: { seconds: number }) => (
  <View style={styles.wait}>
    <LineIcon path={CLOCK} size={16} color={homeOnGlow.muted} />
    {seconds > 0 ? (
      <Text style={styles.text}>
        Didn't get it? Resend code in <Text style={styles.time}>{clock(seconds)}</Text>
      </Text>
    ) : (
      <Text style={styles.text}>Didn't get it? Resend when you're ready</Text>
    )}
  </View>
);

/**
 * May stand below ResendWait, which reads it only when rendering, after the whole module has run.
 */
const CLOCK = "M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0zM12 7v5l3 2";

const styles = StyleSheet.create({
  text: { flexShrink: 1, fontSize: 14, color: homeOnGlow.muted },
  time: { ...homeUiFace(), color: homeOnGlow.ink },
  wait: { ...glowLook.row, ...glowLook.tag },
  actions: { flexDirection: "row", gap: 10 },
  half: { flex: 1 },
});
