import { useId } from "react";
import type { Session } from "../../services/http/session";
import { type ComingList, useAnswer } from "../../services/server-data/use-answer";
import { tellDone } from "../../services/tell-done";
import { useSaves } from "../../services/use-saves";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { isolated } from "../../words/isolated";
import { SheetRow } from "./SheetRow";
import { SheetRows } from "./SheetRows";

interface SendSheetProps<Receiver> extends Session {
  words: {
    title: string;
    hint: string;
    loading: string;
    /** In place of a list without anybody in it. */
    empty: string;
    /** On the row that is being sent to. */
    sending: string;
    /** Before the name of who has it. */
    sent: string;
    /** For failures that say nothing a user could read. */
    notLoaded: string;
    notSent: string;
  };
  /** `tell` hears those that have come so far. */
  load: (tell: (soFar: Receiver[]) => void) => Promise<Receiver[]>;
  rowOf: (receiver: Receiver) => { id: string; name: string; line: string; label: string };
  send: (receiver: Receiver) => Promise<void>;
  onClose: () => void;
  onDone: (receiver: Receiver) => void;
}

/** Shows to whom something can go, and sends it with one tap. Lives for one opening. */
export function SendSheet<Receiver>(props: SendSheetProps<Receiver>) {
  const { deviceKey, words, load, rowOf, send, onClose, onDone } = props;
  const receivers = useAnswer<ComingList<Receiver>>({
    // Asked anew at each opening, and then forgotten.
    queryKey: [deviceKey, "receivers", useId()],
    gcTime: 0,
    async ask(show) {
      const items = await load((soFar) => show({ items: soFar, isWhole: false }));
      return { items, isWhole: true };
    },
    failed: words.notLoaded,
  });
  const { busy, error, save } = useSaves({ oneAtATime: true });
  const { items = [], isWhole = !receivers.isFirstLoad } = receivers.answer ?? {};
  const rows = items.map((receiver) => ({ receiver, ...rowOf(receiver) }));

  return (
    <GlowSheet
      visible
      title={words.title}
      hint={words.hint}
      error={error}
      isBusy={busy !== ""}
      onClose={onClose}
      footer={<GlowButton large label="Close" disabled={busy !== ""} onPress={onClose} />}
    >
      <ErrorNote error={receivers.error} onTryAgain={receivers.reload} />
      {receivers.answer && items.length === 0 && !receivers.error && (
        <Text style={glowText.line}>{words.empty}</Text>
      )}
      <SheetRows loading={isWhole || receivers.error ? "" : words.loading}>
        {rows.map(({ receiver, id, name, line, label }) => {
          const isBusy = id === busy;
          return (
            <SheetRow
              key={id}
              name={name}
              line={isBusy ? words.sending : line}
              label={label}
              disabled={busy !== ""}
              isBusy={isBusy}
              onPress={() =>
                void save(
                  id,
                  words.notSent,
                  async () => {
                    await send(receiver);
                    tellDone(props, `${words.sent} ${isolated(name)}`);
                  },
                  () => onDone(receiver),
                )
              }
            />
          );
        })}
      </SheetRows>
    </GlowSheet>
  );
}
