/*
 * Builds the battle section of the catalogue: headers, countdowns, a long name in a narrow box, a
 * chat and a list of people. The data is made up here, and no server is asked for it. The room and
 * the chat keep React state, so granting a role, switching the microphone or sending a line shows
 * at once and is gone after a reload. Chat text takes a detour: it is read from the draft store
 * under a key, and only then joins the lines on show.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { ChatRow } from "../../src/battlezone/battles/chat/ChatRow";
import { RoomList } from "../../src/battlezone/battles/people/RoomList";
import { Countdown } from "../../src/battlezone/battles/stage/Countdown";
import { WatchHeader } from "../../src/battlezone/battles/stage/WatchHeader";
import { useChatFold } from "../../src/battlezone/core/chat/use-chat-fold";
import type { LiveChat } from "../../src/battlezone/core/chat/use-live-chat";
import type { PrivateZone, ZonePerson } from "../../src/battlezone/core/clients/zones-client";
import { NameLine } from "../../src/battlezone/core/people/NameLine";
import { draftAt } from "../../src/services/drafts";
import { homeGlowStyle } from "../../src/ui/glow/glow";
import { glowText } from "../../src/ui/glow/glow-look";

const nothing = () => {};

const Glow = ({ children }: { children: ReactNode }) => (
  <View style={{ ...homeGlowStyle, maxWidth: 390, padding: 16 }}>{children}</View>
);

/**
 * Names that strain a layout: an emoji joined from several characters, a right-to-left script, a
 * very long name and one in lower case.
 */
const NAMES = ["Kabir", "👩‍🍳 Farhan", "سارة", "Bartholomew Featherstonehaugh", "priya"];

/**
 * 45 people whose roles follow from their place. Place 3 is the host and speaks; places 4, 13, 22,
 * 31 and 40 speak too, as they leave 4 when divided by 9. Place 7 is the user, named Asha instead
 * of the name that 7 % 5 would pick.
 */
const PEOPLE: ZonePerson[] = Array.from({ length: 45 }, (_, place) => ({
  user_id: `${place}`,
  display_name: place === 7 ? "Asha" : (NAMES[place % NAMES.length] ?? ""),
  identity: `phone-${place}`,
  avatar_url: "",
  is_host: place === 3,
  is_speaker: place === 3 || place % 9 === 4,
  is_you: place === 7,
}));

export const blankZone: PrivateZone = {
  id: "zone-1",
  room_id: "room-1",
  name: "Window seat",
  fight_type: "blink",
  status: "live",
  empty_since: "",
  you_are_host: false,
  you_are_inside: true,
  pulse_balance: 0,
  people: PEOPLE,
};
/**
 * Holds identities, not user ids. Both belong to speakers in PEOPLE (places 3 and 4), so a change
 * to the role rules there has to be matched here.
 */
const OPEN_MICS = new Set(["phone-3", "phone-4"]);

/** A zone in which roles are given at once. */
function Room({ isHost }: { isHost: boolean }) {
  // Grants are written into this copy and PEOPLE stays untouched. A grant sets the field named is_
  // plus its kind, so a kind of speaker would set is_speaker to true; nothing here takes a role
  // back. In the host's view the user is made a host at render time, next to the host at place 3.
  const [people, setPeople] = useState(PEOPLE);
  // The user's microphone is kept apart from OPEN_MICS, which lists other people only.
  const [isMicOn, setMicOn] = useState(false);
  return (
    <Glow>
      <RoomList
        zone={{
          ...blankZone,
          you_are_host: isHost,
          people: people.map((person) =>
            person.is_you && isHost ? { ...person, is_host: true } : person,
          ),
        }}
        isBusy={false}
        isYourMicOn={isMicOn}
        canSwitchMic
        openMics={OPEN_MICS}
        onYourMic={() => setMicOn(!isMicOn)}
        onGrant={(kind, { user_id }) =>
          setPeople(
            people.map((person) =>
              person.user_id === user_id ? { ...person, [`is_${kind}`]: true } : person,
            ),
          )
        }
      />
    </Glow>
  );
}

/**
 * Short lines, one with a line break, and one of 180 characters without a space.
 */
const LINES = ["Go!", "Lower, lower!", "Who carries the tent?\nNot me.", "boulders-".repeat(20)];

/** A chat in which the user alone speaks. */
function Chat({ topic, said = [] }: { topic: string; said?: string[] }) {
  // Starts with what was said and only grows at the end. That lets the index tell the speaker:
  // with four lines given, indexes 0 to 3 are Kabir's and index 4, the first one typed, is Asha's.
  // It also keeps the ids, index plus one, stable.
  const [texts, setTexts] = useState(said);
  // The topic is part of the key, so the two chats on the page do not share a draft.
  const draftKey: LiveChat["draftKey"] = ["catalogue", "battle chat", topic];
  const chat: LiveChat = {
    lines: texts.map((text, index) => ({
      id: index + 1,
      user_id: index < said.length ? "1" : "you",
      display_name: index < said.length ? "Kabir" : "Asha",
      text,
    })),
    isLoading: false,
    error: "",
    draftKey,
    loadOlder: async () => {},
    setReadingBack: nothing,
    // Takes no text as an argument: the draft under draftKey is the source.
    send() {
      const text = draftAt(...draftKey)
        .get()
        .trim();
      // A draft of nothing but spaces is empty after trimming and adds no line.
      if (!text) return;
      // The draft store is told of the trimmed text, the same string that is added to the chat
      // next.
      draftAt(...draftKey).sent(text);
      setTexts([...texts, text]);
    },
  };
  return (
    <Glow>
      <ChatRow chat={chat} youId="you" fold={useChatFold(0, false)} />
    </Glow>
  );
}

export const battleSpecimens = [
  {
    title: "Header",
    node: (
      <Glow>
        <WatchHeader title="Asha · Kabir" section="Jumping jacks" onBack={nothing} />
        <WatchHeader title="Bartholomew Featherstonehaugh · Asha" isLive onBack={nothing} />
      </Glow>
    ),
  },
  {
    title: "Countdown",
    node: (
      <Glow>
        <Countdown value="3" label="Starts in 3 seconds" caption="Get ready" />
        <Countdown value="0:42" label="42 seconds left" />
      </Glow>
    ),
  },
  {
    title: "Names that don't fit",
    node: (
      <Glow>
        {["Asha", "Bartholomew Featherstonehaugh"].map((name) => (
          <View key={name} style={{ width: 160 }}>
            <NameLine name={name} isYou style={glowText.label} />
          </View>
        ))}
      </Glow>
    ),
  },
  { title: "Chat in a row", node: <Chat topic="some" said={LINES} /> },
  { title: "Chat in a row, nothing said", node: <Chat topic="none" /> },
  { title: "People, as their host sees them", node: <Room isHost /> },
  { title: "People, as others see them", node: <Room isHost={false} /> },
];
