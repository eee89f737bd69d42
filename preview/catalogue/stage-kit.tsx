/*
 * Lays out the stage kit's buttons, texts, chips, headers and panels in their variants, each
 * specimen on the kit's own background. The pieces get fixed props and handlers that do nothing,
 * except the chips: Filter keeps their selection, so they can be switched. OnStage stacks a
 * specimen's content, and Row groups pieces of it.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { BoardHeader } from "../../src/battlezone/core/stage-kit/BoardHeader";
import { BoardPanel } from "../../src/battlezone/core/stage-kit/BoardPanel";
import { BoardSection } from "../../src/battlezone/core/stage-kit/BoardSection";
import { DsBackground } from "../../src/battlezone/core/stage-kit/DsBackground";
import { DsText } from "../../src/battlezone/core/stage-kit/DsText";
import { DsTextField } from "../../src/battlezone/core/stage-kit/DsTextField";
import {
  DsButton,
  DsFilter,
  DsOutlinedButton,
  DsTextButton,
} from "../../src/battlezone/core/stage-kit/stage-buttons";
import { LivePill, RecPill } from "../../src/battlezone/core/stage-kit/stage-pills";
import { glowLook } from "../../src/ui/glow/glow-look";

/**
 * Lets a button be pressed without changing anything in the catalogue.
 */
const nothing = () => {};

/**
 * The gap of 12 parts the direct children only, so a Row counts as one item and its inner spacing
 * comes from glowLook.wrap.
 */
const OnStage = ({ children }: { children: ReactNode }) => (
  <DsBackground>
    <View style={{ gap: 12, padding: 16 }}>{children}</View>
  </DsBackground>
);

const Row = ({ children }: { children: ReactNode }) => (
  <View style={glowLook.wrap}>{children}</View>
);

/**
 * DsFilter is told whether it is selected and reports changes through onSelectedChange, so the
 * state has to live here for a press to show.
 */
function Filter({ label, disabled, on }: { label: string; disabled?: boolean; on: boolean }) {
  // `on` sets only the first value, and a later change of the prop has no effect. "Blink Me"
  // starts selected, "Draw" does not.
  const [selected, setSelected] = useState(on);
  return <DsFilter {...{ label, selected, disabled }} onSelectedChange={setSelected} />;
}

/**
 * The first entry runs three button types through three states, nine buttons in all. The key of a
 * row is the component's own `name`, so the types in that array need different ones.
 */
export const stageSpecimens = [
  {
    title: "Buttons: ready, disabled, busy",
    node: (
      <OnStage>
        {[DsButton, DsOutlinedButton, DsTextButton].map((Button) => (
          <Row key={Button.name}>
            <Button label="Try again" onPress={nothing} />
            <Button label="Try again" onPress={nothing} disabled />
            <Button label="Try again" onPress={nothing} busy />
          </Row>
        ))}
      </OnStage>
    ),
  },
  {
    title: "Texts, in every size and tone",
    node: (
      <OnStage>
        <DsText variant="headlineMedium">Nobody is in here</DsText>
        <DsText variant="headlineSmall">Nobody is in here</DsText>
        <DsText variant="titleMedium">Nobody is in here</DsText>
        <DsText variant="titleSmall">Nobody is in here</DsText>
        <DsText variant="labelLarge">Nobody is in here</DsText>
        <DsText variant="bodyLarge">Come back in and this zone is live again.</DsText>
        <DsText tone="onSurfaceVariant">Come back in and this zone is live again.</DsText>
        <DsText variant="bodySmall" tone="error">
          Could not enter
        </DsText>
      </OnStage>
    ),
  },
  {
    title: "Chips and a field",
    node: (
      <OnStage>
        <Row>
          <Filter label="Blink Me" on />
          <Filter label="Draw" on={false} />
          <Filter label="Statue" on={false} disabled />
        </Row>
        <DsTextField aria-label="Zone name" placeholder="Name this zone" />
      </OnStage>
    ),
  },
  {
    title: "Headers, a section and a panel",
    node: (
      <OnStage>
        <BoardHeader title="Private zone" />
        <BoardHeader title="Late night staring contest" trailing={<LivePill />} onBack={nothing} />
        <BoardSection title="Who is in">
          <BoardPanel>
            <View style={{ padding: 16 }}>
              <DsText>Asha Kale</DsText>
            </View>
          </BoardPanel>
        </BoardSection>
        <Row>
          <LivePill label="OPEN" />
          <RecPill />
        </Row>
      </OnStage>
    ),
  },
];
