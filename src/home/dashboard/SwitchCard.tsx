/*
 * Three switches in one card, with two kinds of owner. Suggestions and tap feel are controlled by
 * the caller: a press reports the wanted value, and the switch follows the prop. The keyboard
 * switch has state of its own, filled from the phone's grants after mounting and then moved by the
 * user's presses.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { checkGrants } from "../../services/grants/grants";
import { GlowSwitch } from "../../ui/glow/GlowSwitch";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface SwitchCardProps {
  suggests: boolean;
  vibrates: boolean;
  onOpenKeyboard: () => void;
  onToggleSuggestions: (on: boolean) => void;
  onToggleHaptic: (on: boolean) => void;
}

export function SwitchCard(props: SwitchCardProps) {
  const [isKeyboardOn, setKeyboardOn] = useKeyboardOn();
  const turnKeyboard = (on: boolean) => {
    // Moves at once, before the phone has confirmed anything. Switching off ends here: it changes
    // this state and calls nobody.
    setKeyboardOn(on);
    // The phone alone can switch a keyboard on, and asks for it on a page of its own.
    if (on) props.onOpenKeyboard();
  };
  return (
    <View style={styles.card}>
      <Row
        title="Keyboard"
        hint="Active in iOS & Android"
        value={isKeyboardOn}
        onValueChange={turnKeyboard}
      />
      <Row
        isDivided
        title="Suggestions"
        hint="Floating suggestion pills"
        value={props.suggests}
        onValueChange={props.onToggleSuggestions}
      />
      <Row
        isDivided
        title="Tap feel"
        hint="Gentle sensory haptics"
        value={props.vibrates}
        onValueChange={props.onToggleHaptic}
      />
    </View>
  );
}

/** Whether the phone has the keyboard, as far as it was last asked. */
function useKeyboardOn() {
  // Starts as on, so a phone that has the keyboard never shows the switch jumping from off to on.
  const [isOn, setOn] = useState(true);
  // The empty list asks once per mount; after that the state changes by presses alone.
  useEffect(() => {
    // Off needs a plain false from both grants. Enabled but not the default counts as on, and so
    // does a grant whose answer is undefined.
    void checkGrants(["enableIme", "defaultIme"]).then(({ enableIme, defaultIme }) =>
      setOn(enableIme !== false || defaultIme !== false),
    );
  }, []);
  // The const assertion keeps this a pair; otherwise the type would be an array in which each item
  // could be the boolean or the setter.
  return [isOn, setOn] as const;
}

interface RowProps {
  title: string;
  hint: string;
  value: boolean;
  onValueChange: (on: boolean) => void;
  isDivided?: boolean;
}

/**
 * What is left in onOff is the value and its callback, which go to the switch untouched. The title
 * is also the switch's label, and the tests find each switch by it.
 */
const Row = ({ title, hint, isDivided, ...onOff }: RowProps) => (
  <View style={[styles.row, isDivided && styles.divided]}>
    <View style={styles.words}>
      <Text style={glowText.rowTitle}>{title}</Text>
      <Text style={glowText.lede}>{hint}</Text>
    </View>
    <GlowSwitch {...onOff} label={title} />
  </View>
);

const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 0, paddingVertical: 4, paddingEnd: 8 },
  row: {
    ...glowLook.row,
    minHeight: 64,
    paddingVertical: 8,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: homeOnGlow.line },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
