/*
 * Builds the assistant's section of the catalogue: a list of titled nodes that show chat messages,
 * the typing bubble and suggestion chips on a glow as wide as a phone. Each sample message names
 * only the fields that matter to it and is laid over a blank assistant message, so the row gets a
 * value for the rest. A message then lives in the state of its own component, where changes
 * reported by the row replace it. Handlers that would lead out of the page do nothing, and one
 * conversation object, made when the module loads, is shared by all message rows.
 */
import { useState } from "react";
import { View } from "react-native";
import type { AssistantMessage } from "../../src/assistant/assistant-client";
import { createConversation } from "../../src/assistant/conversation";
import { MessageRow } from "../../src/assistant/messages/MessageRow";
import { SuggestionChips } from "../../src/assistant/messages/SuggestionChips";
import { TypingBubble } from "../../src/assistant/messages/TypingBubble";
import type { ReplyCard } from "../../src/assistant/types";
import { homeGlowStyle } from "../../src/ui/glow/glow";
import { picture } from "./picture";

const nothing = () => {};
/**
 * Made once at module level, so a render of a message hands the row the same object again instead
 * of starting a new conversation.
 */
const conversation = createConversation();
/**
 * Writes cards into a message body as JSON between two markers, because a body is plain text. A
 * list with the one card Rain, 10% becomes [[cards]][{"title":"Rain","detail":"10%"}][[/cards]].
 * Fields that a card leaves out are absent from the JSON, which is how the samples get cards
 * without a picture or link.
 */
const cards = (list: Partial<ReplyCard>[]) => `[[cards]]${JSON.stringify(list)}[[/cards]]`;

/**
 * The base under each sample. Its role is assistant, so only samples of the user's own words have
 * to set a role.
 */
const blank: AssistantMessage = {
  id: "1",
  role: "assistant",
  body: "",
  draft: "",
  note_id: "",
  clone_offer: false,
  suggestions: [],
  pending_mail: undefined,
  pending_event: undefined,
};
/**
 * The event without its status, which the two event samples add: pending in one, added in the
 * other. The times carry no zone, so JavaScript reads them as local time.
 */
const dentist = {
  title: "Dentist",
  starts_at: "2026-12-25T16:00:00",
  ends_at: "2026-12-25T17:00:00",
  all_day: false,
  location: "",
};
/**
 * 95 characters (19 times 5) without a space, to show how a layout copes with text that offers no
 * space to wrap at.
 */
const endless = "boulders-and-buses-".repeat(5);

/**
 * The key serves as the specimen's title and as the message's id, so it has to be unique. The
 * order here is the order on the page.
 */
const MESSAGES: Record<string, Partial<AssistantMessage>> = {
  "What the user said": { role: "user", body: "Is https://kiru.example/hampi still open?" },
  "A word without end": { role: "user", body: endless },
  "Words alone": { body: "It is, until six: https://kiru.example/hampi. **Go early.**" },
  Remarks: { body: `Before you go:\n- Bring a cup\n- Wear shoes that can get wet\n- ${endless}` },
  "Things with pictures": {
    body: `Among your saves:\n${cards([
      {
        title: "Hampi in two days",
        detail: "On foot",
        image: picture("camp-1"),
        url: "kiru://find/1",
      },
      { title: "A theatre in a matchbox", detail: "₹250, Hall B", image: picture("bowl-2") },
      { title: "No picture there", detail: "3 March 2026", image: picture("gone/for/good") },
      { title: endless, detail: endless, url: "https://kiru.example/long" },
    ])}`,
  },
  "Things with a link, a date or a fact": {
    body: `These come up:\n${cards([
      { title: "Sketching by the lake", detail: "3 March 2026", url: "https://kiru.example/lake" },
      { title: "سارة عبد الرحمن", detail: "كتبت لك اليوم", url: "kiru://person/sara" },
      { title: "Gouache set", detail: "₹1,299 from Kagaz Art", url: "kiru://find/2" },
      { title: endless, detail: "12 April 2026", image: picture("sea-3") },
      { title: "Bring a jacket" },
    ])}`,
  },
  "Figures, and a row that is none": {
    body: `Goa, tomorrow:\n${cards([
      { title: "Now", detail: "29°C" },
      { title: "Rain", detail: "10%" },
      { title: "Wind on the open beaches in the north", detail: "14 km/h" },
      { title: "Sunset walk", detail: "6 March 2026" },
      { title: "Bring a hat" },
    ])}`,
  },
  "A draft": { draft: "Hi Diya,\n\nthe bus leaves at 10.40. Bring a cup!\n\nAsha" },
  "A page that was saved": { body: "I have read it.", note_id: "7" },
  "An offer to write as the user does": { body: "I can sound like you.", clone_offer: true },
  "A mail that waits": {
    draft: "The bus leaves at 10.40.",
    pending_mail: { status: "pending", to: "Bartholomew Featherstonehaugh-Cholmondeley" },
  },
  "A mail that was sent": { draft: "Hi!", pending_mail: { status: "sent", to: "Leena" } },
  "An event that waits": { pending_event: { ...dentist, status: "pending" } },
  "An event that was added": { pending_event: { ...dentist, status: "added" } },
};

/** A talk as wide as a phone. */
const Talk = ({ children }: { children: React.ReactNode }) => (
  <View style={{ ...homeGlowStyle, gap: 12, maxWidth: 390, padding: 16 }}>{children}</View>
);

function Message({ id, message }: { id: string; message: Partial<AssistantMessage> }) {
  // The spread order matters: blank first, then the id, then the sample, so that the sample's
  // fields win. The sample only seeds the state; later changes come through onChange, which
  // replaces the whole message and therefore needs a complete one, not just the changed fields.
  const [shown, setShown] = useState({ ...blank, id, ...message });
  return (
    <Talk>
      <MessageRow
        apiBaseUrl={window.location.origin}
        deviceKey=""
        threadId="catalogue"
        message={shown}
        cloneAccepted={false}
        isBusy={false}
        accountEmail=""
        onOpenSource={nothing}
        onAcceptClone={nothing}
        onChange={(_, changed) => setShown(changed)}
        conversation={conversation}
      />
    </Talk>
  );
}

/**
 * Two chips carry a text to send and one a text to fill in. The filled text ends in a space so
 * that typing can go on right after it.
 */
const chips = [
  { label: "What's next", send: "what's next" },
  { label: "Weather", fill: "weather in " },
  { label: "Everything that I have saved about Hampi", send: "what did I save about Hampi?" },
];

/**
 * The chips appear twice, idle and busy, from one map over false and true; the title is picked by
 * the same flag, so the two cannot drift apart.
 */
export const assistantSpecimens = [
  ...Object.entries(MESSAGES).map(([title, message]) => ({
    title,
    node: <Message id={title} message={message} />,
  })),
  {
    title: "The assistant is at it",
    node: (
      <Talk>
        <TypingBubble />
      </Talk>
    ),
  },
  ...[false, true].map((isBusy) => ({
    title: isBusy ? "What could be said next, while it is at it" : "What could be said next",
    node: (
      <Talk>
        <SuggestionChips chips={chips} isBusy={isBusy} onSend={nothing} onFill={nothing} />
      </Talk>
    ),
  })),
];
