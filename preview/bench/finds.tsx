import { useState } from "react";
import { View } from "react-native";
import { collectionOf } from "../../src/curatorix/media/collection-of";
import { MoveCloneSheet } from "../../src/curatorix/sheets/MoveCloneSheet";
import { PublishToRoomSheet } from "../../src/curatorix/sheets/PublishToRoomSheet";
import { ShareToFriendSheet } from "../../src/curatorix/sheets/ShareToFriendSheet";
import { useLibrary } from "../../src/curatorix/use-library";
import type { Session } from "../../src/services/http/session";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { glowLook, glowText } from "../../src/ui/glow/glow-look";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

const SHEETS = ["Move, clone or delete", "Move", "Clone", "Publish", "Share", "Share the shelf"];

/** The newest find that has been read, with every sheet that it can go somewhere by. */
function FindSheets({ session }: { session: Session }) {
  const { answer: library } = useLibrary(session);
  const [open, setOpen] = useState("");
  const [told, setTold] = useState("");
  const find = library?.items.find(({ title }) => title);
  if (!library || !find) return <Text style={glowText.line}>No finds</Text>;

  const shelf = collectionOf({ category: find.category });
  const close = () => setOpen("");
  const tell = (what: string) => {
    setTold(what);
    close();
  };
  const filing = {
    ...session,
    findId: find.id,
    currentShelf: shelf,
    shelves: library.shelves,
    onClose: close,
    onDone: (_: unknown, action: string, to: string) => tell(`${action}: ${to}`),
  };
  const shared = { ...session, onClose: close, onDone: () => tell("shared") };
  return (
    <View style={{ gap: 12, padding: 20, paddingTop: 48 }}>
      <View style={glowLook.card}>
        <Text style={glowText.title}>{find.title}</Text>
        <Text style={glowText.lede}>{shelf}</Text>
        <Text role="status" style={glowText.lede}>
          {told}
        </Text>
      </View>
      {SHEETS.map((name) => (
        <GlowButton key={name} label={name} onPress={() => setOpen(name)} />
      ))}
      <MoveCloneSheet {...filing} visible={open === "Move, clone or delete"} />
      <MoveCloneSheet {...filing} mode="move" visible={open === "Move"} />
      <MoveCloneSheet {...filing} mode="clone" visible={open === "Clone"} />
      <PublishToRoomSheet
        {...session}
        findId={find.id}
        visible={open === "Publish"}
        onClose={close}
        onDone={({ name }) => tell(`published to ${name}`)}
      />
      <ShareToFriendSheet {...shared} findId={find.id} visible={open === "Share"} />
      <ShareToFriendSheet {...shared} shelfName={shelf} visible={open === "Share the shelf"} />
    </View>
  );
}

export const findParts: BenchParts = { "Sheets of a find": FindSheets };
