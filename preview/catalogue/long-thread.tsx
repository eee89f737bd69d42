/*
 * Shows a thread that grows at both ends, with lines of uneven height that can be opened. Talk
 * holds the lines and the open line; useThread gets a callback that puts older lines in front, and
 * LongThread draws them through draw. The two buttons below add a line at the end, and the second
 * also tells the thread that the user sent it.
 */
import { useCallback, useState } from "react";
import { View } from "react-native";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { GlowPage } from "../../src/ui/glow/GlowPage";
import { glowLook, glowText } from "../../src/ui/glow/glow-look";
import { ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { Pressable } from "../../src/ui/pressable";
import { Text } from "../../src/ui/text";
import { LongThread } from "../../src/ui/thread/LongThread";
import { useThread } from "../../src/ui/thread/use-thread";
import { Opens } from "./Opens";

/**
 * Takes in from but not to: from -3 to 0 gives -3, -2 and -1.
 */
const linesBetween = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, at) => ({ id: from + at }));

/** A thread that others write in. Pressing a line opens something under it. */
function Talk({ count, onBack }: { count: number; onBack: () => void }) {
  // Ids run up to -1, so older lines can go on below and new ones from 0 upwards without
  // renumbering. The count must be at least 1, as the first and the last line are read unchecked.
  const [lines, setLines] = useState(() => linesBetween(-count, 0));
  const [openId, setOpenId] = useState<number | null>(null);
  // Puts 30 older lines in front: if the first is -3000, those from -3030 to -3001 are added. A
  // thread of 30 lines or fewer has nothing older.
  const thread = useThread(() => {
    const [{ id }] = lines;
    if (count > 30) setLines([...linesBetween(id - 30, id), ...lines]);
  });
  // Works from the newest state, so two quick presses give two ids, such as 0 and 1.
  const say = () => setLines((now) => [...now, { id: now[now.length - 1].id + 1 }]);
  // Remade only when openId changes, so new lines alone leave the function the same. Line -3
  // repeats its sentence 4 times and opens to a height of 800; opened heights run from 200 to
  // 1200.
  const draw = useCallback(
    ({ id }: { id: number }) => (
      <Pressable
        role="button"
        aria-label={`Line ${id}`}
        aria-expanded={id === openId}
        onPress={() => setOpenId((now) => (now === id ? null : id))}
        style={[glowLook.card, { gap: 8 }]}
      >
        <Text style={glowText.label}>{`Line ${id}`}</Text>
        <Text style={glowText.line}>
          {"So much has been said. ".repeat(1 + (Math.abs(id) % 5))}
        </Text>
        {id === openId && (
          <View style={{ height: 200 * (1 + (Math.abs(id) % 6)) }}>
            <Text style={glowText.lede}>What was opened begins here.</Text>
          </View>
        )}
      </Pressable>
    ),
    [openId],
  );
  return (
    <ShellGlowHost>
      <GlowPage title="Thread" onBack={onBack}>
        <LongThread
          thread={thread}
          lines={lines}
          gap={12}
          openId={openId}
          head={<Text style={glowText.lede}>What it is about</Text>}
          style={{ flex: 1 }}
          contentContainerStyle={{ padding: 16 }}
        >
          {draw}
        </LongThread>
        <View style={{ ...glowLook.row, padding: 12 }}>
          <GlowButton label="Somebody writes" onPress={say} />
          <GlowButton
            label="The user writes"
            onPress={() => {
              // The line is added first, so that the thread hears of a sent line that is already
              // on its way into the list.
              say();
              thread.tell({ kind: "sent" });
            }}
          />
        </View>
      </GlowPage>
    </ShellGlowHost>
  );
}

export const longThreadSpecimens = [
  {
    title: "A thread of any length",
    node: (
      <>
        <Opens label="Three lines" screen={(close) => <Talk count={3} onBack={close} />} />
        <Opens
          label="Three thousand lines"
          screen={(close) => <Talk count={3000} onBack={close} />}
        />
      </>
    ),
  },
];
