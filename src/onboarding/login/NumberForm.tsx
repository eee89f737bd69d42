/*
 * Asks for a phone number and has a code sent to it. Country code and number go into the login
 * store as they are typed and are tidied when a field is left; the button opens only while the two
 * make a complete number. The button and the keyboard's done key start the same send, which gets
 * the login and no number of its own. Without the developers' extras the form also offers Google
 * and the way back.
 */
import { StyleSheet, View } from "react-native";
import { useStore } from "../../platform/store";
import { homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { FormStage } from "./FormStage";
import { GoogleAction } from "./GoogleAction";
import { AttemptAction } from "./LoginAction";
import { LoginField, LoginInput } from "./LoginField";
import type { Login } from "./login";
import { isNumberComplete, typedCountryCode, typedNationalNumber } from "./phone-number";
import { sendCode } from "./phone-sign-in";
import { ToLanding } from "./ToLanding";
import { useArrivalFocus } from "./use-arrival-focus";

export function NumberForm({ login }: { login: Login }) {
  const { countryCode, nationalNumber } = useStore(login.state);
  return (
    <FormStage login={login} title="What's your phone number?">
      <NumberField login={login} />
      <AttemptAction
        login={login}
        starts="send"
        label="Get OTP"
        tone="bright"
        disabled={!isNumberComplete(nationalNumber, countryCode)}
        onPress={() => sendCode(login)}
      />
      {!login.showDevExtras && (
        <>
          <GoogleAction login={login} tone="quiet" />
          <ToLanding login={login} tone="plain" />
        </>
      )}
    </FormStage>
  );
}

/**
 * Both inputs lock while an attempt runs, so the number can't be edited while a code is being sent
 * to it.
 */
function NumberField({ login }: { login: Login }) {
  const { countryCode, nationalNumber, busyKey } = useStore(login.state);
  const field = useArrivalFocus();
  // Only once a field is left: a keyboard that still composes would write its part again.
  const tidy = () => {
    // Read from the store at the blur, since the last render's values may be older than the last
    // keystroke. Both results come from this one pair, so the number is read against the country
    // code as it was typed, not as tidied.
    const typed = login.state.get();
    login.state.change({
      countryCode: typedCountryCode(typed.countryCode),
      nationalNumber: typedNationalNumber(typed.nationalNumber, typed.countryCode),
    });
  };
  return (
    <LoginField>
      <LoginInput
        aria-label="Country code"
        placeholder="+91"
        keyboardType="phone-pad"
        autoComplete="tel-country-code"
        editable={busyKey === null}
        value={countryCode}
        onChangeText={(text) => login.state.change({ countryCode: text })}
        onBlur={tidy}
        style={styles.country}
      />
      <LineIcon path="M6 9l6 6 6-6" size={14} color={homeOnGlow.muted} />
      <View style={styles.divider} />
      <LoginInput
        ref={field}
        autoFocus
        aria-label="Phone number"
        placeholder="Enter mobile number"
        keyboardType="number-pad"
        autoComplete="tel-national"
        returnKeyType="done"
        editable={busyKey === null}
        value={nationalNumber}
        onChangeText={(text) => login.state.change({ nationalNumber: text })}
        onBlur={tidy}
        onSubmitEditing={() => sendCode(login)}
      />
    </LoginField>
  );
}

/**
 * Inputs start with a flex of 1. The country code gives up growing and keeps a basis of 48, so the
 * number takes the rest of the pill.
 */
const styles = StyleSheet.create({
  country: { flexGrow: 0, flexBasis: 48 },
  divider: { width: 1, height: 24, marginRight: 4, backgroundColor: homeOnGlow.line },
});
