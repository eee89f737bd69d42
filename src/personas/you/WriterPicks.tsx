/*
 * Draws a folding row for each writer key, with a button for each entry of its catalog. The picks
 * belong to the caller: a press only reports mode and entry through onToggle, and the button
 * changes when new picks come in. Which rows are open is kept here and is lost when the component
 * goes.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { WriterSuggestionMode } from "../../services/writing/writer-catalog";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook } from "../../ui/glow/glow-look";
import { sentence } from "../../words/sentence";
import { FoldingRow } from "./FoldingRow";

/** What one of the keyboard's writer keys offers, and what it could. */
export interface WriterPick {
  mode: WriterSuggestionMode;
  title: string;
  hint: string;
  /**
   * The entries serve as React keys, so they must not repeat within a catalog.
   */
  catalog: readonly string[];
  /** In the order in which they were picked. */
  selected: readonly string[];
}

interface WriterPicksProps {
  picks: readonly WriterPick[];
  onToggle: (mode: WriterSuggestionMode, entry: string) => void;
}

export function WriterPicks({ picks, onToggle }: WriterPicksProps) {
  // A mode that is missing counts as closed, so all rows start closed, and each opens apart from
  // the others. The update builds on the latest state, so two toggles before a redraw cancel out.
  const [open, setOpen] = useState<Partial<Record<WriterSuggestionMode, boolean>>>({});
  return (
    <View style={styles.card}>
      {picks.map(({ mode, title, hint, catalog, selected }, place) => (
        <FoldingRow
          key={mode}
          title={title}
          summary={selected.map(sentence).join(", ") || "None selected"}
          hint={hint}
          isOpen={open[mode] === true}
          onToggle={() => setOpen((now) => ({ ...now, [mode]: !now[mode] }))}
          isDivided={place > 0}
        >
          <View style={glowLook.wrap}>
            {catalog.map((entry) => (
              <GlowButton
                key={entry}
                label={sentence(entry)}
                aria-label={`${title} ${sentence(entry)}`}
                aria-selected={selected.includes(entry)}
                tone={selected.includes(entry) ? "bright" : "quiet"}
                onPress={() => onToggle(mode, entry)}
              />
            ))}
          </View>
        </FoldingRow>
      ))}
    </View>
  );
}

/**
 * The overrides have to follow the spread to win over the card's own gap and padding.
 */
const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 0, paddingVertical: 6 },
});
