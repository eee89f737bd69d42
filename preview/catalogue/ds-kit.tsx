/*
 * Builds the specimens of the Ds components, from buttons and filters to headers, surfaces and the
 * brand marks. Most are drawn with fixed props and handlers that do nothing. Filters, tabs and the
 * list to pull answer to the user, so each has a small wrapper that holds its state. The wrappers
 * exist because the exported list is built at module level, where hooks cannot be called.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { BrandAppIcon, BrandMark, BrandWordmark } from "../../src/ui/BrandMark";
import { DsButton, DsOutlinedButton, DsTextButton } from "../../src/ui/ds/DsButton";
import { DsFilter } from "../../src/ui/ds/DsFilter";
import { DsLoadingWheel } from "../../src/ui/ds/DsLoadingWheel";
import { DsNavigationBar } from "../../src/ui/ds/DsNavigationBar";
import { DsRefreshableScroll } from "../../src/ui/ds/DsRefreshableScroll";
import { DsScreenHeader } from "../../src/ui/ds/DsScreenHeader";
import { DsSuggestion } from "../../src/ui/ds/DsSuggestion";
import { DsSurface } from "../../src/ui/ds/DsSurface";
import { DsText } from "../../src/ui/ds/DsText";
import { DsTextField } from "../../src/ui/ds/DsTextField";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { homeLook } from "../../src/ui/look/home-look";

const nothing = () => {};

/**
 * Wraps onto further lines, so that a row of samples still fits a narrow window.
 */
function Row({ children }: { children: ReactNode }) {
  return <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 12 }}>{children}</View>;
}

function Filter({ label, disabled, on }: { label: string; disabled?: boolean; on: boolean }) {
  // The prop gives only the first state, after which pressing decides. The disabled sample starts
  // as selected, to show both at once.
  const [selected, setSelected] = useState(on);
  return (
    <DsFilter
      label={label}
      selected={selected}
      onSelectedChange={setSelected}
      disabled={disabled}
    />
  );
}

/**
 * The ids are what the bar reports and compares; the labels are only for reading.
 */
const TABS = [
  { id: "chats", label: "Chats" },
  { id: "people", label: "People" },
  { id: "notes", label: "Notes" },
];

function Tabs() {
  // Has to be one of the ids in TABS. The second tab is chosen at the start, so the active mark is
  // seen between two resting tabs.
  const [active, setActive] = useState("people");
  return <DsNavigationBar items={TABS} activeId={active} onChange={setActive} />;
}

/**
 * Imitates a list that gets one new line at its top each time it is refreshed.
 */
function List() {
  // A count is enough, since the lines are numbered and can be made from it.
  const [lines, setLines] = useState(20);
  // The promise stays open for a second, which gives the scroll view a refresh to show. The line
  // is added only after the wait: 20 becomes 21.
  const load = async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    setLines(lines + 1);
  };
  return (
    <View style={{ height: 240 }}>
      <DsRefreshableScroll onRefresh={load}>
        {Array.from({ length: lines }, (_, i) => lines - i).map((line) => (
          <DsText key={line}>Line {line}</DsText>
        ))}
      </DsRefreshableScroll>
    </View>
  );
}

/**
 * A few samples depend on what surrounds them. The blocking wheel sits in a box of 180 by 180, as
 * it is meant to cover its parent and would otherwise have no bounded one. The two wordmarks stand
 * on opposite backgrounds, ink for the plain one and plate for the dark one. The last suggestion
 * has no onPress, which is what makes it one to read, not to press. The second text field uses
 * defaultValue, so it keeps its own text and needs no wrapper.
 */
export const dsSpecimens = [
  {
    title: "Buttons: ready, disabled, busy",
    node: (
      <View style={{ gap: 12 }}>
        <Row>
          <DsButton label="Save" onPress={nothing} />
          <DsButton label="Save" onPress={nothing} disabled />
          <DsButton label="Save" onPress={nothing} busy />
        </Row>
        <Row>
          <DsOutlinedButton label="Cancel" onPress={nothing} />
          <DsOutlinedButton label="Cancel" onPress={nothing} disabled />
          <DsOutlinedButton label="Cancel" onPress={nothing} busy />
        </Row>
        <Row>
          <DsTextButton label="Not now" onPress={nothing} />
          <DsTextButton label="Not now" onPress={nothing} disabled />
        </Row>
      </View>
    ),
  },
  {
    title: "Filters: off, on, disabled",
    node: (
      <Row>
        <Filter label="Short" on={false} />
        <Filter label="Warm" on />
        <Filter label="Formal" on disabled />
      </Row>
    ),
  },
  {
    title: "Suggestions: to press, filled, to read",
    node: (
      <View style={{ gap: 8 }}>
        <DsSuggestion label="See you at eight" onPress={nothing} />
        <DsSuggestion label="See you at eight" onPress={nothing} filled />
        <DsSuggestion label="I would love to come, and I will bring the cake that you liked so much" />
      </View>
    ),
  },
  {
    title: "Text fields",
    node: (
      <View style={{ gap: 8 }}>
        <DsTextField aria-label="Name" placeholder="Name" />
        <DsTextField aria-label="Town" defaultValue="Oslo" />
      </View>
    ),
  },
  {
    title: "Loading: plain, without a label, as a card, over a whole parent",
    node: (
      <Row>
        <DsLoadingWheel />
        <DsLoadingWheel label="" />
        <DsLoadingWheel overlay label="Saving" />
        <View style={{ width: 180, height: 180 }}>
          <DsLoadingWheel blocking label="Loading app" />
        </View>
      </Row>
    ),
  },
  { title: "A list to pull", node: <List /> },
  { title: "Tabs", node: <Tabs /> },
  {
    title: "Headers",
    node: (
      <>
        <DsScreenHeader title="Rooms" />
        <DsScreenHeader
          title="Your own voice in every chat"
          titleColor={homeLook.coral}
          signature="Kiru"
          onBack={nothing}
          trailing={<DsText>3 new</DsText>}
        />
      </>
    ),
  },
  {
    title: "Surfaces: plain, selected, without padding",
    node: (
      <View style={{ gap: 12 }}>
        <DsSurface>
          <DsText variant="titleSmall">A title</DsText>
          <DsText tone="onSurfaceVariant">and a line under it</DsText>
        </DsSurface>
        <DsSurface selected>
          <DsText>Selected</DsText>
        </DsSurface>
        <DsSurface padded={false}>
          <DsText>Bare</DsText>
        </DsSurface>
      </View>
    ),
  },
  {
    title: "Brand",
    node: (
      <Row>
        <BrandAppIcon />
        <BrandMark size={48} />
        <BrandMark size={20} />
        <View style={{ backgroundColor: homeOnGlow.ink }}>
          <BrandWordmark />
        </View>
        <View style={{ backgroundColor: homeOnGlow.plate }}>
          <BrandWordmark dark />
        </View>
      </Row>
    ),
  },
];
