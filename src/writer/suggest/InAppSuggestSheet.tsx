import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useStore } from "../../platform/store";
import { BoardButton } from "../../ui/board/BoardButton";
import { DsFilter } from "../../ui/ds/DsFilter";
import { useDsTheme } from "../../ui/look/theme";
import { typography } from "../../ui/look/typography";
import { NewsText } from "../../ui/NewsText";
import { SideScroll } from "../../ui/SideScroll";
import { runAction } from "./run-action";
import { SheetBody } from "./SheetBody";
import { SheetHeader } from "./SheetHeader";
import { IN_APP_SUGGEST_ACTIONS } from "./suggest-actions";
import { cancel, createSuggestSheet, followHost, type SheetHost } from "./suggest-sheet";

interface InAppSuggestSheetProps extends SheetHost {
  onClose: () => void;
}

/** Helps with a reply, over the composer of a chat. */
export function InAppSuggestSheet({ onClose, ...host }: InAppSuggestSheetProps) {
  const { scheme } = useDsTheme();
  const sheet = useSuggestSheet(host);
  const { selected, phase, note } = useStore(sheet.view);

  return (
    <View style={[styles.sheet, { backgroundColor: scheme.background }]}>
      <SheetHeader
        draft={host.draft}
        canGoBack={phase.name !== "idle"}
        onPress={phase.name === "idle" ? onClose : () => cancel(sheet)}
      />
      <SideScroll edge={PADDING}>
        {IN_APP_SUGGEST_ACTIONS.map(({ id, label }) => (
          <DsFilter
            key={id}
            label={label}
            selected={id === selected}
            aria-busy={phase.name === "thinking" && phase.action === id}
            onSelectedChange={() => runAction(sheet, id)}
          />
        ))}
      </SideScroll>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={[styles.body, phase.name === "idle" && note !== "" && styles.givesWay]}
      >
        <SheetBody sheet={sheet} phase={phase} selected={selected} />
      </ScrollView>
      <NewsText
        role="status"
        numberOfLines={MOST_NOTE_LINES}
        style={[typography.bodyMedium, { color: scheme.onBackground }]}
      >
        {note}
      </NewsText>
      <BoardButton label="Close" accessibilityLabel="Close suggest" onPress={onClose} />
    </View>
  );
}

function useSuggestSheet(host: SheetHost) {
  const [sheet] = useState(() => createSuggestSheet(host));
  useEffect(() => followHost(sheet, host));
  useEffect(() => () => cancel(sheet), [sheet]);
  return sheet;
}

/** A server's long error would push "Close" out of the sheet. */
const MOST_NOTE_LINES = 4;

const PADDING = 16;

const styles = StyleSheet.create({
  sheet: {
    gap: 12,
    maxHeight: 360,
    // On a small phone the composer below stays in sight.
    flexShrink: 1,
    overflow: "hidden",
    padding: PADDING,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  // Above the keyboard of a small phone "Close" gives way, so that a row of suggestions shows.
  body: { flexGrow: 0, flexShrink: 1, minHeight: 60, maxHeight: 160 },
  // There an answer matters more than what the sheet says of itself.
  givesWay: { minHeight: 0 },
});
