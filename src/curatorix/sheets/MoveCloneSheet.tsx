import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SingleFind } from "../../services/finds/find";
import type { Session } from "../../services/http/session";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { otherShelves, shelfMeant } from "./other-shelves";
import { SheetRow } from "./SheetRow";
import { type Filing, useFiling } from "./use-filing";

type MoveCloneAction = Filing | "delete";

export interface MoveCloneSheetProps extends Session {
  visible: boolean;
  findId: string | null;
  /** Where the find lies now; it isn't offered. */
  currentShelf: string;
  /** The user's shelves, as far as they are known. */
  shelves: readonly { category: string }[];
  /** Opens the sheet on the choice of a shelf for this, without the other actions. */
  mode?: Filing;
  /** Left without a change. */
  onClose: () => void;
  /** `result` is the find as moved, or its copy; null after a deletion. */
  onDone: (result: SingleFind | null, action: MoveCloneAction, shelf: string) => void;
}

/** Where a find of the user's own goes: to another shelf, on another shelf too, or away. */
export function MoveCloneSheet({ visible, ...props }: MoveCloneSheetProps) {
  // Each opening is a sheet of its own: nothing typed, failed or under way reaches the next.
  return (
    visible && <OpenSheet key={[props.deviceKey, props.findId, props.mode].join()} {...props} />
  );
}

const WORDS = {
  move: { title: "Move to collection", here: "Move here" },
  clone: { title: "Clone to collection", here: "Clone here" },
};

function OpenSheet(props: Omit<MoveCloneSheetProps, "visible">) {
  const { findId, currentShelf, shelves, mode, onClose, onDone, ...session } = props;
  const [filing, setFiling] = useState(mode);
  const [name, setName] = useState("");
  const shelf = currentShelf.trim();
  const { isBusy, isDeleting, error, calm, file, remove } = useFiling({
    ...session,
    findId,
    shelves,
    onFiled: onDone,
    onDeleted: () => onDone(null, "delete", shelf),
  });
  const turnTo = (next?: Filing) => {
    calm();
    setFiling(next);
  };

  if (!filing) {
    return (
      <GlowSheet
        visible
        title="Collection"
        hint={shelf && `Now in ${shelf}`}
        error={error}
        isBusy={isBusy}
        onClose={onClose}
        footer={<GlowButton large label="Close" disabled={isBusy} onPress={onClose} />}
      >
        <GlowButton
          large
          tone="bright"
          label="Move to another collection"
          onPress={() => turnTo("move")}
        />
        <GlowButton
          large
          tone="bright"
          label="Clone to another collection"
          onPress={() => turnTo("clone")}
        />
        <GlowButton
          large
          tone="danger"
          label={isDeleting ? "Deleting" : "Delete this save"}
          disabled={isBusy}
          onPress={remove}
        />
      </GlowSheet>
    );
  }

  const { title, here } = WORDS[filing];
  const others = otherShelves(shelves, currentShelf);
  const typedShelf = shelfMeant(name, others);
  const fileTyped = () => file(filing, typedShelf);
  return (
    <GlowSheet
      visible
      title={title}
      error={error}
      isBusy={isBusy}
      onClose={onClose}
      bodyStyle={styles.shelves}
      field={
        <GlowField
          aria-label="New collection name"
          placeholder="New collection name"
          returnKeyType="done"
          value={name}
          onChangeText={(text) => {
            calm();
            setName(text);
          }}
          onSubmitEditing={fileTyped}
        />
      }
      footer={
        <View style={styles.buttons}>
          <GlowButton
            large
            tone="bright"
            label={isBusy ? "Saving" : here}
            disabled={isBusy || !typedShelf}
            onPress={fileTyped}
            style={styles.button}
          />
          <GlowButton
            large
            label={mode ? "Close" : "Back"}
            disabled={isBusy}
            onPress={mode ? onClose : () => turnTo()}
            style={styles.button}
          />
        </View>
      }
    >
      {others.map((offered) => (
        <SheetRow
          key={offered}
          name={offered}
          label={`Use ${offered}`}
          disabled={isBusy}
          onPress={() => file(filing, offered)}
        />
      ))}
    </GlowSheet>
  );
}

const styles = StyleSheet.create({
  // A row that is cut off shows that there are more.
  shelves: { maxHeight: 216 },
  // Side by side they leave room for the shelves above the keyboard.
  buttons: { flexDirection: "row", gap: 10 },
  button: { flex: 1 },
});
