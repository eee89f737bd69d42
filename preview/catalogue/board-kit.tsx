/*
 * Builds the board section of the catalogue, with buttons, headers, panels, sections, switches and
 * chips in their variants. The specimens are made once, at module level, where hooks cannot run.
 * Whatever needs the theme or state is therefore wrapped in a small component that calls its hooks
 * when the catalogue renders it.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { BoardButton } from "../../src/ui/board/BoardButton";
import { BoardHeader } from "../../src/ui/board/BoardHeader";
import { BoardPanel } from "../../src/ui/board/BoardPanel";
import { BoardSection } from "../../src/ui/board/BoardSection";
import { BoardSwitch } from "../../src/ui/board/BoardSwitch";
import { boardCard, boardOff, boardOn, useBoard } from "../../src/ui/board/board-theme";
import { Text } from "../../src/ui/text";

/**
 * Handed to handlers that have to be present for a variant to show, such as the header's way back,
 * but need no effect here.
 */
const nothing = () => {};

/**
 * Takes the text colour from the current board theme, so the samples stay in step with the light
 * or dark look chosen for the page.
 */
function Ink({ children }: { children: ReactNode }) {
  return <Text style={{ color: useBoard().ink }}>{children}</Text>;
}

function Switch({ disabled, on }: { disabled?: boolean; on: boolean }) {
  // The prop only sets where the switch starts; from then on the state decides. Two of the samples
  // are disabled, one starting off and one on.
  const [value, setValue] = useState(on);
  return <BoardSwitch label="Sounds" value={value} disabled={disabled} onValueChange={setValue} />;
}

/**
 * Shows the selected and unselected styles side by side. In a style array later entries win, so
 * boardOn or boardOff goes over the card's style, and the padding comes last.
 */
function Chips() {
  const board = useBoard();
  return (
    <View style={{ flexDirection: "row", gap: 8 }}>
      <View style={[boardCard(board), boardOn(board), { padding: 12 }]}>
        <Ink>Selected</Ink>
      </View>
      <View style={[boardCard(board), boardOff(board), { padding: 12 }]}>
        <Ink>Not selected</Ink>
      </View>
    </View>
  );
}

/**
 * Titles double as React keys in the catalogue, so no two in this list may be equal.
 */
export const boardSpecimens = [
  { title: "Button", node: <BoardButton label="Continue" onPress={nothing} /> },
  { title: "Header", node: <BoardHeader title="Setup" /> },
  {
    title: "Header with a way back, a signature and an end",
    node: (
      <BoardHeader
        title="Your own voice in every chat"
        signature="Kiru"
        trailing={<Switch on />}
        onBack={nothing}
      />
    ),
  },
  {
    title: "Panels",
    node: (
      <>
        <BoardPanel>
          <Ink>Bare</Ink>
        </BoardPanel>
        <BoardPanel padded style={{ marginTop: 12 }}>
          <Ink>Padded</Ink>
        </BoardPanel>
      </>
    ),
  },
  {
    title: "Sections",
    node: (
      <>
        <BoardSection title="Plain">
          <Ink>Content</Ink>
        </BoardSection>
        <BoardSection
          title="Opens and copies"
          titleHint="Copied"
          onTitlePress={nothing}
          onTitleLongPress={nothing}
        >
          <Ink>Content</Ink>
        </BoardSection>
        <BoardSection
          title="Copies, close to the band above"
          titleHint="Copied"
          band={false}
          onTitleLongPress={nothing}
        >
          <Ink>Content</Ink>
        </BoardSection>
      </>
    ),
  },
  {
    title: "Switches: off, on, disabled",
    node: (
      <View style={{ flexDirection: "row" }}>
        <Switch on={false} />
        <Switch on />
        <Switch on={false} disabled />
        <Switch on disabled />
      </View>
    ),
  },
  { title: "Chips", node: <Chips /> },
];
