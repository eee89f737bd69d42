/*
 * Builds the specimens of the glow components: text styles, buttons, fields, choices, headers and
 * notes, most of them set on a rounded piece of the glow. That backdrop is exported together with
 * a field that remembers what is typed, so other parts of the catalogue can use them. Where a
 * sample has to react, a small component holds its state; the others show fixed props. The brief
 * news is the exception, as the button and the note that shows its message are linked through a
 * platform module and not by props or state here.
 */
import { type ComponentProps, type ReactNode, useState } from "react";
import { View } from "react-native";
import { tellBriefly } from "../../src/platform/brief-news";
import { BriefNewsNote } from "../../src/ui/BriefNewsNote";
import { ChoiceChips } from "../../src/ui/glow/ChoiceChips";
import { EmptyNote } from "../../src/ui/glow/EmptyNote";
import { ErrorNote } from "../../src/ui/glow/ErrorNote";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { GlowField } from "../../src/ui/glow/GlowField";
import { GlowHeader } from "../../src/ui/glow/GlowHeader";
import { GlowSection } from "../../src/ui/glow/GlowSection";
import { GlowSwitch } from "../../src/ui/glow/GlowSwitch";
import { HOME_GLOW_CANVAS, homeGlowCompactStyle } from "../../src/ui/glow/glow";
import { glowLook, glowText } from "../../src/ui/glow/glow-look";
import { IconButton } from "../../src/ui/glow/IconButton";
import { LampLine } from "../../src/ui/glow/LampLine";
import { Lede } from "../../src/ui/glow/Lede";
import { icons } from "../../src/ui/icons";
import { Text } from "../../src/ui/text";

/**
 * Being async, it fits handlers that expect a promise as well as those that expect nothing back.
 */
const nothing = async () => {};

/** The glow with its bright middle, which everything must be readable on. */
export function OnGlow({ children }: { children: ReactNode }) {
  // The shared style is spread first, so the spacing and corners given here win over its own.
  // Hiding the overflow clips whatever is drawn inside to the rounded corners.
  return (
    <View
      style={{
        ...homeGlowCompactStyle,
        gap: 12,
        padding: 20,
        borderRadius: 24,
        overflow: "hidden",
      }}
    >
      {children}
    </View>
  );
}

/** A field to type in. */
export function TypedField({
  value: start = "",
  ...props
}: Partial<ComponentProps<typeof GlowField>>) {
  // The value given is renamed to start because it is only the initial text; passing another one
  // later does not change the field. The state's value and handler come after the spread, so props
  // cannot replace them and break the typing.
  const [text, setText] = useState(start);
  return <GlowField {...props} value={text} onChangeText={setText} />;
}

/**
 * Draws one tone in four forms: plain label, icon before, icon after, and busy. Calling it once
 * per tone keeps the forms the same, so the tones can be compared row by row.
 */
function Buttons({
  tone,
  large,
}: {
  /**
   * Listed by hand, so a tone added to GlowButton has to be added here and given a row in the
   * specimens below.
   */
  tone: "bright" | "danger" | "quiet" | "plain";
  large?: boolean;
}) {
  // Shared by the four buttons. The last still receives the handler and adds disabled and
  // aria-busy, so it shows a button at work, not one without a purpose.
  const look = { tone, large, onPress: nothing };
  return (
    <View style={glowLook.wrap}>
      <GlowButton {...look} label="Save" />
      <GlowButton {...look} label="Copy" icon={icons.copy} />
      <GlowButton {...look} label="Go on" iconAfter={icons.arrow} />
      <GlowButton {...look} label="Saving" aria-busy disabled />
    </View>
  );
}

/**
 * One choice for each form a chip can take: label alone, with an emoji, with an icon, and with a
 * label long enough to test the width.
 */
const SHELVES = [
  { id: "all", label: "All" },
  { id: "recipes", label: "Recipes", emoji: "✦" },
  { id: "private", label: "Private", icon: icons.lock },
  { id: "places", label: "Places for the weekend" },
];

function Shelves({ wraps }: { wraps?: boolean }) {
  // Has to match an id in SHELVES for a chip to start as chosen. Each of the two samples has its
  // own state, so choosing in one leaves the other alone.
  const [chosen, setChosen] = useState("recipes");
  return <ChoiceChips choices={SHELVES} chosen={chosen} onChoose={setChosen} wraps={wraps} />;
}

/**
 * The names are both the keys into glowText and the words printed, so the first sample reads: A
 * headline of the app. Because of as const they keep their literal types, and a name that glowText
 * lacks is a type error.
 */
const TEXTS = ["headline", "title", "line", "lede", "label", "caption"] as const;

/**
 * Samples that only show a state use the component directly with a fixed value: the switches stay
 * on and off when pressed, since their handler does nothing, and the handle and email fields keep
 * their text. The icon button that only stands there is the one without onPress. In the last
 * specimen the box has a minimum height of 140, which leaves room for the note, and the note
 * appears only after Publish is pressed.
 */
export const glowSpecimens = [
  {
    title: "Text, on a card",
    node: (
      <OnGlow>
        <View style={glowLook.card}>
          {TEXTS.map((name) => (
            <Text key={name} style={glowText[name]}>
              A {name} of the app
            </Text>
          ))}
          <Text style={[glowText.caption, glowText.capitals]}>A caption in capitals</Text>
        </View>
        <Text style={[glowText.label, glowLook.plate]}>A line on a plate</Text>
      </OnGlow>
    ),
  },
  {
    title: "Buttons: bright, danger, quiet and plain, the last of each disabled",
    node: (
      <OnGlow>
        <Buttons tone="bright" />
        <Buttons tone="danger" />
        <Buttons tone="quiet" />
        <Buttons tone="plain" />
      </OnGlow>
    ),
  },
  {
    title: "Buttons of a whole page",
    node: (
      <OnGlow>
        <GlowButton
          large
          tone="bright"
          label="Continue"
          iconAfter={icons.arrow}
          onPress={nothing}
        />
        <GlowButton large label="Email instead" onPress={nothing} />
        <GlowButton large tone="plain" label="Don't ask again" onPress={nothing} />
        <GlowButton
          large
          tone="bright"
          label="Keep it on the shelf of the places that you want to see again"
          onPress={nothing}
        />
      </OnGlow>
    ),
  },
  {
    title: "Icon buttons: to press, disabled, and one that only stands there",
    node: (
      <OnGlow>
        <View style={glowLook.row}>
          <IconButton label="Copy" icon={icons.copy} onPress={nothing} />
          <IconButton label="Copy" icon={icons.copy} onPress={nothing} disabled />
          <IconButton label="Tuning" icon={icons.sliders} />
          <IconButton label="Search" icon={icons.search} onPress={nothing} expanded />
        </View>
      </OnGlow>
    ),
  },
  {
    title: "Fields: empty, with a long hint, filled, for several lines, and one that only tells",
    node: (
      <OnGlow>
        <TypedField aria-label="Name" icon={icons.person} placeholder="Your name" />
        <TypedField
          aria-label="Place"
          placeholder="Where people meet, for those who have never been there before"
        />
        <GlowField aria-label="Handle" icon={<Text style={glowText.line}>@</Text>} value="asha_k" />
        <TypedField
          aria-label="Bio"
          multiline
          value={"Rivers, rice and one good book.\nBased in Pune."}
        />
        <GlowField
          aria-label="Email"
          icon={icons.mail}
          editable={false}
          value="asha@kiru.example"
        />
      </OnGlow>
    ),
  },
  {
    title: "A choice: sideways, and all in sight",
    node: (
      <OnGlow>
        <Shelves />
        <Shelves wraps />
      </OnGlow>
    ),
  },
  {
    title: "A section, with a switch on and off",
    node: (
      <OnGlow>
        <GlowSection title="Who may come">
          <View style={glowLook.row}>
            <GlowSwitch label="Public room" value onValueChange={nothing} />
            <GlowSwitch label="Friends only" value={false} onValueChange={nothing} />
          </View>
        </GlowSection>
      </OnGlow>
    ),
  },
  {
    title: "Headers",
    node: (
      <View style={{ backgroundColor: HOME_GLOW_CANVAS }}>
        <GlowHeader title="Room chats" onBack={nothing} />
        <GlowHeader title="Places for a long weekend" signature="inside" onBack={nothing} />
        <GlowHeader
          title="Rooms"
          kicker={<Text style={glowText.caption}>KIRU</Text>}
          subtitle={<Text style={glowText.caption}>Shared spaces and finds</Text>}
          onBack={nothing}
        >
          <IconButton label="Search" icon={icons.radar} onPress={nothing} />
        </GlowHeader>
      </View>
    ),
  },
  {
    title: "What a page is about",
    node: (
      <OnGlow>
        <Lede text="Gentle pings from your shared spaces and circles. No urgent red dots." />
      </OnGlow>
    ),
  },
  {
    title: "Nothing there, and what failed",
    node: (
      <OnGlow>
        <EmptyNote title="Nothing on this shelf" text="Paste a link or a note to keep it here.">
          <GlowButton label="Add a save" onPress={nothing} />
        </EmptyNote>
        <ErrorNote error="Could not load your rooms" onTryAgain={nothing} />
        <LampLine role="status" text="Loading setup" />
        <ErrorNote error="The server takes a rest. It will be back in an hour, and so will your rooms." />
      </OnGlow>
    ),
  },
  {
    title: "What was done, for some seconds",
    node: (
      <View style={{ minHeight: 140 }}>
        <GlowButton label="Publish" onPress={() => tellBriefly("Published to Weekend Cooks")} />
        <BriefNewsNote />
      </View>
    ),
  },
];
