/*
 * Shows the parts of a battle zone without a server or a call: buttons, room marks, blank and
 * failed stages, headers, sheet, dialog, report and the stages themselves. People, fights and
 * times are written in by hand, and the handlers that would reach outside do nothing. What moves
 * is kept in local state: Opened holds whether its sheet or dialog is visible, and Fight whether
 * the microphone is on. OnGlow or Stage gives many of the specimens their ground or their height.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { FightFacts } from "../../src/battlezone/core/look/FightFacts";
import { nameTone } from "../../src/battlezone/core/look/name-tone";
import { RoomMark } from "../../src/battlezone/core/look/RoomMark";
import { StageBlank } from "../../src/battlezone/core/look/StageBlank";
import { StageFailed } from "../../src/battlezone/core/look/StageFailed";
import { StageHeader } from "../../src/battlezone/core/look/StageHeader";
import { stan } from "../../src/battlezone/core/look/stan";
import { ZoneDialog } from "../../src/battlezone/core/look/ZoneDialog";
import { ZonePress } from "../../src/battlezone/core/look/ZonePress";
import { ZoneReport } from "../../src/battlezone/core/look/ZoneReport";
import { ZoneSheet } from "../../src/battlezone/core/look/ZoneSheet";
import { SoloStage } from "../../src/battlezone/stages/SoloStage";
import { StageTools } from "../../src/battlezone/stages/StageTools";
import { ZoneLiveStage } from "../../src/battlezone/stages/ZoneLiveStage";
import { EmptyNote } from "../../src/ui/glow/EmptyNote";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";
import { glowLook, glowText } from "../../src/ui/glow/glow-look";
import { icons } from "../../src/ui/icons";
import { Text } from "../../src/ui/text";
import { OnGlow } from "./glow-kit";

/**
 * Async, so that it also fits handlers whose promise is awaited.
 */
const nothing = async () => {};

/**
 * The same five buttons in both forms, to be compared side by side: three tones, one disabled and
 * one busy.
 */
function Presses({ isFilled = false }) {
  // Shared by all five buttons and spread first, so that a button's own props would win over it.
  const look = { isFilled, onPress: nothing };
  return (
    <View style={glowLook.wrap}>
      <ZonePress {...look} label="Accept" />
      <ZonePress {...look} label="Try again" tone="accent" />
      <ZonePress {...look} label="Withdraw" tone="danger" />
      <ZonePress {...look} label="Resting" disabled />
      <ZonePress {...look} label="Busy" isBusy />
    </View>
  );
}

/**
 * One state and one close serve both forms, and isSheet picks which is drawn. Each Opened on the
 * page has its own state, so the sheet and the dialog open independently.
 */
function Opened({ isSheet = false }) {
  const [isOpen, setOpen] = useState(false);
  // Passed to the sheet or dialog and also to the button inside the dialog, so each way of closing
  // ends in the same state.
  const close = () => setOpen(false);
  return (
    <>
      <ZonePress label={isSheet ? "Open a sheet" : "Open a dialog"} onPress={() => setOpen(true)} />
      {isSheet ? (
        <ZoneSheet visible={isOpen} title="Challenge Ben" onClose={close}>
          <Text style={glowText.line}>Who loses gives the other the stake.</Text>
        </ZoneSheet>
      ) : (
        <ZoneDialog visible={isOpen} label="Close the result" onClose={close}>
          <EmptyNote title="Ben wins" text="12 pulses go to him.">
            <ZonePress label="Close" onPress={close} />
          </EmptyNote>
        </ZoneDialog>
      )}
    </>
  );
}

/**
 * The id serves as user_id and identity alike, so a person can be found by either. Only isYou
 * differs between the people of a fight; each is a speaker and none is the host.
 */
const person = (id: string, name: string, isYou = false) => ({
  user_id: id,
  display_name: name,
  identity: id,
  avatar_url: "",
  is_host: false,
  is_speaker: true,
  is_you: isYou,
});

/**
 * A fixed height for stages, which here have no screen around them to take it from.
 */
const Stage = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 480 }}>{children}</View>
);

/**
 * The ids in fighters have to match those of people: "a" is Asha, the user, who sent the
 * challenge, and "b" is Ben, who received it. No tiles are handed over, so both are shown without
 * any.
 */
function Fight() {
  // Only the microphone answers to a press. The camera stays at isFront, since its flip does
  // nothing.
  const [isOn, setOn] = useState(true);
  return (
    <Stage>
      <ZoneLiveStage
        people={[person("a", "Asha Kale", true), person("b", "Ben")]}
        tiles={[]}
        fighters={{ sender_id: "a", sender_name: "", recipient_id: "b", recipient_name: "" }}
        mic={{ isOn, toggle: () => setOn(!isOn) }}
        camera={{ isFront: true, flip: nothing }}
      />
    </Stage>
  );
}

/**
 * Most entries hold fixed props and can be changed freely. The report's onSend resolves after 2000
 * milliseconds, long enough to see what it shows while sending. The names serve as React keys as
 * well as input for nameTone, so a name may be listed only once.
 */
export const liveZoneSpecimens = [
  {
    title: "Buttons, and filled ones",
    node: (
      <OnGlow>
        <Presses />
        <Presses isFilled />
        <View style={glowLook.row}>
          <ZonePress grows label="Decline" onPress={nothing} />
          <ZonePress grows isFilled label="Accept" onPress={nothing} />
        </View>
      </OnGlow>
    ),
  },
  {
    title: "How a room stands",
    node: (
      <OnGlow>
        <RoomMark tone="live" label="live" />
        <RoomMark tone="quiet" label="empty" />
        <RoomMark tone="failed" label="failed" />
        <RoomMark tone="live" label="Open" icon={icons.swords} />
      </OnGlow>
    ),
  },
  {
    title: "Where there is nothing to see",
    node: (
      <OnGlow>
        <StageBlank mark="quiet" title="No zone is live" cue="Create one." />
        <StageFailed title="Zones did not open" error="The network is gone." onTryAgain={nothing} />
      </OnGlow>
    ),
  },
  {
    title: "What is fought",
    node: (
      <OnGlow>
        <View style={glowLook.card}>
          <FightFacts
            fight={{ fight_type: "squat", length_minutes: 15 }}
            time={{ label: "Starts", value: "Today, 6:30 PM" }}
          />
        </View>
      </OnGlow>
    ),
  },
  {
    title: "Headers",
    node: (
      <View style={{ backgroundColor: HOME_GLOW_CANVAS }}>
        <StageHeader title="Private zone" onBack={nothing} />
        <StageHeader title="Late night staring contest" meta="zone #9c3f" onBack={nothing}>
          <RoomMark tone="live" label="live" />
        </StageHeader>
      </View>
    ),
  },
  {
    title: "A sheet and a dialog",
    node: (
      <OnGlow>
        <Opened isSheet />
        <Opened />
        <ZoneReport onSend={() => new Promise((done) => setTimeout(done, 2000))} />
      </OnGlow>
    ),
  },
  {
    title: "Names, each in its own tone",
    node: (
      <View style={{ padding: 16, backgroundColor: stan.page }}>
        {["Asha", "Ben", "Cara", "Leo"].map((name) => (
          <Text key={name} style={[glowText.line, { color: nameTone(name) }]}>
            {name}
          </Text>
        ))}
      </View>
    ),
  },
  { title: "A fight in a private zone", node: <Fight /> },
  {
    title: "Alone on the stage",
    node: (
      <Stage>
        <SoloStage seat={{ name: "Asha Kale", isYou: true, track: null, isMirrored: false }}>
          <StageTools camera={{ isFront: false, flip: nothing }} />
        </SoloStage>
      </Stage>
    ),
  },
];
