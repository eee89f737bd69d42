/*
 * Shows a sheet at two lengths, each opened by its own button, with a field that calls up a
 * keyboard by hand. Focus on the field reports a keyboard of height 300 through showKeyboard, and
 * closing the sheet reports 0 again.
 */
import { useState } from "react";
import { showKeyboard } from "../../src/platform/keyboard";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { GlowSheet } from "../../src/ui/glow/GlowSheet";
import { glowText } from "../../src/ui/glow/glow-look";
import { Text } from "../../src/ui/text";
import { TypedField } from "./glow-kit";

function Sheet({ lines }: { lines: number }) {
  const [isOpen, setOpen] = useState(false);
  // The one way out for the sheet itself and both buttons of the footer, so "Delete this save"
  // deletes nothing here.
  const close = () => {
    // The height was set by hand on focus, so it is taken back by hand; otherwise 300 would still
    // be reported after the sheet has closed.
    showKeyboard(0);
    setOpen(false);
  };
  return (
    <>
      <GlowButton label={`A sheet of ${lines} lines`} onPress={() => setOpen(true)} />
      <GlowSheet
        visible={isOpen}
        title="Collection"
        hint="Now in Places"
        error="This save is already on that collection."
        onClose={close}
        footer={
          <>
            <GlowButton large tone="danger" label="Delete this save" onPress={close} />
            <GlowButton large label="Close" onPress={close} />
          </>
        }
      >
        {Array.from({ length: lines }, (_, line) => line + 1).map((line) => (
          <Text key={line} style={glowText.line}>
            Line {line}
          </Text>
        ))}
        <TypedField aria-label="Shelf" placeholder="Shelf" onFocus={() => showKeyboard(300)} />
      </GlowSheet>
    </>
  );
}

export const glowSheetSpecimens = [
  {
    title: "Sheets, with a field that brings up the keyboard",
    node: (
      <>
        <Sheet lines={2} />
        <Sheet lines={60} />
      </>
    ),
  },
];
