/*
 * A card that folds, with three switches and a choice of key themes. Its only state is whether it
 * is open; the values are read from `config`, and a change goes up through a callback. What is
 * shown as on or chosen thus follows the parent's next `config`, not the press itself. `SwitchRow`
 * and `KeyLook` draw the rows and are mounted only while the card is open.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { THEMES } from "../../services/shared-store/keyboard-themes";
import type { SharedConfig } from "../../services/shared-store/shared-config";
import { CalmButton } from "../../ui/CalmButton";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { MintSwitch } from "./MintSwitch";
import { settingsStyles } from "./settings-look";

/**
 * The config is narrowed to the four values read here, so a caller may pass a whole
 * `SharedConfig`.
 */
export interface KeyboardCardProps {
  config: Pick<SharedConfig, "haptic_enabled" | "popup_enabled" | "sound_enabled" | "theme">;
  /**
   * The toggles receive the value that is wanted, not the one that was.
   */
  onToggleHaptic: (on: boolean) => void;
  onTogglePopup: (on: boolean) => void;
  onToggleSound: (on: boolean) => void;
  /**
   * Receives an `id` out of `THEMES`, not the label on the button.
   */
  onSelectTheme: (themeId: string) => void;
}

/** How the keyboard feels and looks, folded away until it is asked for. */
export function KeyboardCard({ config, onSelectTheme, ...toggles }: KeyboardCardProps) {
  // Folded at first, and again whenever the card is mounted anew.
  const [isOpen, setOpen] = useState(false);
  const beginning = useBeginning(96);
  return (
    <View style={settingsStyles.card}>
      <CalmButton
        aria-label="Keyboard, feel and look"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <Text style={[glowText.label, glowText.capitals, beginning]}>Keyboard</Text>
        <Text style={glowText.lede}>feel & look</Text>
        <View style={isOpen ? styles.up : styles.down}>
          <LineIcon path={icons.chevron} size={18} color={homeOnGlow.muted} />
        </View>
      </CalmButton>
      {isOpen && (
        <>
          <SwitchRow
            title="Haptics"
            value={config.haptic_enabled}
            onValueChange={toggles.onToggleHaptic}
          />
          <SwitchRow
            isDivided
            title="Key pop"
            value={config.popup_enabled}
            onValueChange={toggles.onTogglePopup}
          />
          <SwitchRow
            isDivided
            title="Clicks"
            value={config.sound_enabled}
            onValueChange={toggles.onToggleSound}
          />
          <KeyLook chosen={config.theme} onChoose={onSelectTheme} />
        </>
      )}
    </View>
  );
}

interface SwitchRowProps {
  title: string;
  value: boolean;
  onValueChange: (on: boolean) => void;
  isDivided?: boolean;
}

/**
 * The title is also the switch's label, so the two can't drift apart. `value` and `onValueChange`
 * pass through the rest props untouched.
 */
const SwitchRow = ({ title, isDivided, ...toggle }: SwitchRowProps) => (
  <View style={[styles.switchRow, isDivided && settingsStyles.divided]}>
    <Text style={[glowText.rowTitle, styles.switchTitle]}>{title}</Text>
    <MintSwitch label={title} {...toggle} />
  </View>
);

interface KeyLookProps {
  chosen: string;
  onChoose: (themeId: string) => void;
}

/**
 * The selection is found by comparing ids. If `chosen` matches no entry of `THEMES`, no button is
 * marked; pressing the chosen one calls `onChoose` again with the same id.
 */
const KeyLook = ({ chosen, onChoose }: KeyLookProps) => (
  <View style={[styles.keyLook, settingsStyles.divided]}>
    <Text style={glowText.rowTitle}>Key look</Text>
    <View style={glowLook.wrap}>
      {THEMES.map(({ id, label, swatch }) => (
        <GlowButton
          key={id}
          label={label}
          aria-label={`Keyboard theme ${label}`}
          aria-selected={id === chosen}
          icon={<View style={[styles.swatch, { backgroundColor: swatch }]} />}
          onPress={() => onChoose(id)}
          style={id === chosen ? styles.chosen : styles.other}
        />
      ))}
    </View>
  </View>
);

/**
 * One chevron serves both states by a quarter turn either way. The swatch is round because its
 * radius of 8 is half its width of 16. `chosen` sets no background, so the button's own stays,
 * while `other` covers it with the card's plate.
 */
const styles = StyleSheet.create({
  head: { ...glowLook.wrap, minHeight: 48 },
  up: { transform: [{ rotate: "-90deg" }] },
  down: { transform: [{ rotate: "90deg" }] },
  switchRow: { ...glowLook.row, minHeight: 56 },
  switchTitle: { flex: 1 },
  keyLook: { gap: 12, paddingVertical: 14 },
  swatch: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: homeOnGlow.chipLine,
  },
  chosen: { borderColor: homeOnGlow.ink },
  other: { borderColor: homeOnGlow.line, backgroundColor: homeGlowCardPlate },
});
