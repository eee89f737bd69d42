/*
 * Shows screens that depend on movement, the keyboard or sheer length. Steps and Glows draw in
 * place; the form, the sheet and the long list are given to Opens as functions, which pass its
 * close callback on as onClose. Each of those three has a control that calls it. The form and the
 * sheet both build on Field, so focusing an input in either calls showKeyboard.
 */
import { useState } from "react";
import { View } from "react-native";
import { showKeyboard } from "../../src/platform/keyboard";
import { ActionTile } from "../../src/ui/action-tile/ActionTile";
import { BoardButton } from "../../src/ui/board/BoardButton";
import { DsButton } from "../../src/ui/ds/DsButton";
import { DsRefreshableScroll } from "../../src/ui/ds/DsRefreshableScroll";
import { DsSurface } from "../../src/ui/ds/DsSurface";
import { DsTextField } from "../../src/ui/ds/DsTextField";
import { HOME_GLOW_CANVAS, homeOnGlow } from "../../src/ui/glow/glow";
import { HomeGlowFill, ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { KeyboardScrollView } from "../../src/ui/keyboard/KeyboardScrollView";
import { KeyboardSheet } from "../../src/ui/keyboard/KeyboardSheet";
import { ScreenTransition } from "../../src/ui/ScreenTransition";
import { Text } from "../../src/ui/text";
import { Opens } from "./Opens";

const onGlow = { color: homeOnGlow.ink, padding: 24 };

function Steps() {
  // Step and direction share one state, so that no render pairs a new step with the old direction.
  // Next turns 1 into 2 with "forward", and Back then turns 2 into 1 with "back".
  const [{ step, direction }, go] = useState({ step: 1, direction: "forward" as Direction });
  return (
    <View style={{ gap: 12 }}>
      <View style={{ height: 120, backgroundColor: HOME_GLOW_CANVAS }}>
        <ScreenTransition routeKey={step} direction={direction} enter={false}>
          <Text style={onGlow}>Step {step}</Text>
        </ScreenTransition>
      </View>
      <BoardButton label="Next" onPress={() => go({ step: step + 1, direction: "forward" })} />
      <BoardButton label="Back" onPress={() => go({ step: step - 1, direction: "back" })} />
    </View>
  );
}

type Direction = "forward" | "back";

/**
 * The compact fill sits in a box 64 high with corners of 32, half its height, and the hidden
 * overflow cuts it to a pill.
 */
function Glows() {
  return (
    <View style={{ height: 600 }}>
      <ShellGlowHost>
        <HomeGlowFill />
        <Text style={onGlow}>The app's glow, with the glow of a plate</Text>
        <View style={{ height: 64, margin: 16, borderRadius: 32, overflow: "hidden" }}>
          <HomeGlowFill compact />
        </View>
      </ShellGlowHost>
    </View>
  );
}

/**
 * Each name serves as key, label and placeholder of its field, so the names have to differ.
 */
const FIELDS = ["Name", "Street", "Town", "Country", "Phone", "E-mail", "Job", "Hobby", "Motto"];

/** Brings up the keyboard, as a field on the phone does. */
function Field({ name }: { name: string }) {
  return <DsTextField aria-label={name} placeholder={name} onFocus={() => showKeyboard(300)} />;
}

function Form({ onClose }: { onClose: () => void }) {
  return (
    <ShellGlowHost>
      <KeyboardScrollView contentContainerStyle={{ gap: 24, padding: 24 }}>
        <BoardButton label="Close the form" onPress={onClose} />
        {FIELDS.map((name) => (
          <Field key={name} name={name} />
        ))}
      </KeyboardScrollView>
    </ShellGlowHost>
  );
}

function Sheet({ onClose }: { onClose: () => void }) {
  return (
    <KeyboardSheet
      style={{
        flex: 1,
        justifyContent: "flex-end",
        padding: 16,
        backgroundColor: "rgba(0, 0, 0, 0.5)",
      }}
    >
      <DsSurface>
        <Field name="Note" />
        <DsButton label="Close the sheet" onPress={onClose} />
      </DsSurface>
    </KeyboardSheet>
  );
}

/**
 * Built once on load, so a re-render reuses the same items. Ids count from 0 and labels from 1:
 * the first is "0" with "Find 1", the last "499" with "Find 500".
 */
const TILES = Array.from({ length: 500 }, (_, i) => ({
  id: String(i),
  label: `Find ${i + 1}`,
  icon: "image",
  lede: "Saved from another app",
}));

/**
 * Refreshing loads nothing: the promise just resolves after 1000 ms, so that the refresh has an
 * end. Pressing any tile closes the list.
 */
function LongList({ onClose }: { onClose: () => void }) {
  return (
    <ShellGlowHost>
      <DsRefreshableScroll
        contentContainerStyle={{ gap: 10, padding: 16 }}
        onRefresh={() => new Promise((resolve) => setTimeout(resolve, 1000))}
      >
        {TILES.map((item) => (
          <ActionTile key={item.id} item={item} clay={false} onGlow onPress={onClose} />
        ))}
      </DsRefreshableScroll>
    </ShellGlowHost>
  );
}

export const screenSpecimens = [
  { title: "Steps that arrive", node: <Steps /> },
  { title: "Glow", node: <Glows /> },
  {
    title: "A form and the keyboard",
    node: <Opens label="Fill in a form" screen={(close) => <Form onClose={close} />} />,
  },
  {
    title: "A sheet and the keyboard",
    node: <Opens label="Write a note" screen={(close) => <Sheet onClose={close} />} />,
  },
  {
    title: "Five hundred tiles",
    node: <Opens label="Look through the finds" screen={(close) => <LongList onClose={close} />} />,
  },
];
