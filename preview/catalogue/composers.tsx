/*
 * Builds the specimens of the message composer: one line or several, empty, filled, sending,
 * closed, with buttons around it and at the foot of a page. A wrapper holds the text and plays a
 * send that takes two seconds, so the samples react to typing without a server.
 */
import { type ComponentProps, useState } from "react";
import { Dock } from "../../src/ui/glow/Dock";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { GlowComposer, SEND_READY } from "../../src/ui/glow/GlowComposer";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { IconButton } from "../../src/ui/glow/IconButton";
import { icons } from "../../src/ui/icons";
import { OnGlow } from "./glow-kit";

/**
 * The usual send button. Samples that want other colours spread it and add to it.
 */
const SEND = { label: "Send", icon: icons.arrow };
const LONG =
  "The bus leaves at 10.40 at night from the second gate, not the first. Bring a jacket, a cup and something that can't be explained to a conductor.";

/** Sends for two seconds. */
function Composer({
  starts = "",
  ...props
}: Partial<ComponentProps<typeof GlowComposer>> & { starts?: string }) {
  // The given text is only the start; typing and sending change it afterwards.
  const [text, setText] = useState(starts);
  const [isSending, setSending] = useState(false);
  // The text stays in the field while the send runs and is cleared when it ends, so the sending
  // state can be seen with its text.
  const send = () => {
    setSending(true);
    setTimeout(() => {
      setSending(false);
      setText("");
    }, 2000);
  };
  // The props are spread last, so a sample can override whatever stands above them. That is how
  // the sample with isSending stays in that state for good: its prop hides the wrapper's own flag.
  return (
    <GlowComposer
      aria-label="Message"
      placeholder="Message"
      value={text}
      onChangeText={setText}
      sendButton={SEND}
      isSending={isSending}
      onSend={send}
      {...props}
    />
  );
}

/**
 * The long text appears twice in the second specimen, once with a maxHeight of 66, so that one
 * field can grow while the other has to scroll.
 */
export const composerSpecimens = [
  {
    title: "A composer of one line: empty, typed in, sending, and closed",
    node: (
      <OnGlow>
        <Composer />
        <Composer starts="Window seat" />
        <Composer starts="Window seat" isSending />
        <Composer starts="Window seat" editable={false} />
      </OnGlow>
    ),
  },
  {
    title: "One that grows with its text: empty, typed in, and scrolling",
    node: (
      <OnGlow>
        <Composer multiline />
        <Composer multiline starts={LONG} />
        <Composer multiline starts={LONG} maxHeight={66} />
      </OnGlow>
    ),
  },
  {
    title: "Buttons around the field, and words or colours of its own to send with",
    node: (
      <OnGlow>
        <Composer
          multiline
          starts={LONG}
          before={<GlowButton label="Suggest" />}
          sendButton={{ label: "Copy", word: "copy" }}
        />
        <Composer
          after={<IconButton label="Add" icon={icons.plus} />}
          sendButton={{ ...SEND, resting: { ...SEND_READY, opacity: 0.4 } }}
        />
        <Composer
          starts="Window seat"
          sendButton={{ ...SEND, ready: { fill: "#B9A3E3", ink: homeOnGlow.plate } }}
        />
      </OnGlow>
    ),
  },
  {
    title: "At the foot of a page",
    node: (
      <Dock style={{ backgroundColor: homeOnGlow.plate }}>
        <Composer />
      </Dock>
    ),
  },
];
