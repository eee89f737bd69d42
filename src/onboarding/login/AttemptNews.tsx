import { StyleSheet } from "react-native";
import { useStore } from "../../platform/store";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { NewsText } from "../../ui/NewsText";
import { LoginBusyBar } from "./LoginBusyBar";
import { BUSY_LABELS, type Login } from "./login";

/** What the sign-in does now, and why the last one failed. */
export function AttemptNews({ login }: { login: Login }) {
  const { busyKey, error } = useStore(login.state);
  return (
    <>
      {/* The last digit starts it; everything else is told by the button that was pressed. */}
      {busyKey === "verify" && <LoginBusyBar label={BUSY_LABELS.verify} />}
      <NewsText role="alert" style={styles.error}>
        {error}
      </NewsText>
    </>
  );
}

const styles = StyleSheet.create({
  error: {
    ...glowLook.plate,
    ...homeUiFace(),
    alignSelf: "center",
    overflow: "hidden",
    fontSize: 14,
    lineHeight: 20,
    textAlign: "center",
    color: homeOnGlow.ink,
  },
});
