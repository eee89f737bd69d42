/*
 * Takes the one-time code through a single text field and shows it as a row of cells. What is
 * typed goes to typeCode, and the cells are drawn from otpCode in the login store, so field and
 * cells show the same value. Only the focus is kept here, to mark the cell that comes next.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { fromLeft } from "../../platform/drawing/from-left";
import { useStore } from "../../platform/store";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { Text, TextInput } from "../../ui/text";
import type { Login } from "./login";
import { CODE_LENGTH } from "./phone-code";
import { typeCode } from "./phone-sign-in";
import { useArrivalFocus } from "./use-arrival-focus";

/**
 * The places from 0 to CODE_LENGTH - 1, each serving as a key and as an index into the code.
 */
const CELLS = Array.from({ length: CODE_LENGTH }, (_, place) => place);

/** A cell for each digit, under one text field that is too faint to see and takes all touches. */
export function CodeField({ login }: { login: Login }) {
  const { otpCode, busyKey } = useStore(login.state);
  const [focused, setFocused] = useState(false);
  const field = useArrivalFocus();
  // Without the limit, a full code would point past the last cell. For a length of 6, two digits
  // give 2, the third cell, and six digits give 5, so the last cell stays marked.
  const next = Math.min(otpCode.length, CODE_LENGTH - 1);
  // The cells are hidden from screen readers, which meet just the labelled field. The field hides
  // its own caret because a cell draws one, and it can't be edited during an attempt.
  return (
    <View>
      <View aria-hidden style={[styles.cells, fromLeft()]}>
        {CELLS.map((place) => (
          <Cell key={place} digit={otpCode[place]} isNext={focused && place === next} />
        ))}
      </View>
      <TextInput
        ref={field}
        autoFocus
        aria-label="One-time code"
        keyboardType="number-pad"
        autoComplete="sms-otp"
        caretHidden
        editable={busyKey === null}
        value={otpCode}
        onChangeText={(text) => typeCode(login, text)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
    </View>
  );
}

/**
 * A digit goes before the caret: the last cell of a full code keeps its marked edge but shows its
 * digit. Places not yet typed have no digit and get the caret if next, else a dot.
 */
function Cell({ digit, isNext }: { digit?: string; isNext: boolean }) {
  return (
    <View style={[styles.cell, isNext && styles.next]}>
      {digit ? (
        <Text style={styles.digit}>{digit}</Text>
      ) : isNext ? (
        <View style={styles.caret} />
      ) : (
        <Dot color={homeOnGlow.muted} />
      )}
    </View>
  );
}

/**
 * The field comes after the cells and fills their box, so it lies on top of them.
 */
const styles = StyleSheet.create({
  cells: { gap: 8 },
  cell: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    height: 58,
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    borderRadius: 16,
    backgroundColor: homeOnGlow.plate,
  },
  next: { borderColor: homeLook.coral, backgroundColor: homeOnGlow.chip },
  digit: { ...homeUiFace(), fontSize: 24, color: homeOnGlow.ink },
  caret: { width: 2, height: 24, backgroundColor: homeLook.coral },
  // Fully transparent views get no touches on some phones.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: "transparent" },
});
