import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { type MemberAction, memberActions } from "../../services/rooms/room-roles";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { TextRowButton } from "./TextButton";
import type { ListedMember } from "./use-members";

const LABELS: Record<MemberAction, string> = {
  "make-admin": "Admin",
  "make-member": "Member",
  "make-owner": "Make owner",
  remove: "Remove",
};

interface MemberCardProps {
  member: ListedMember;
  /** Of the user, in this room. */
  role: string;
  isBusy: boolean;
  onAct: (member: ListedMember, action: MemberAction) => Promise<boolean>;
}

/** Somebody in the room, with what the user may do to them. */
export const MemberCard = memo(function MemberCard(props: MemberCardProps) {
  const { member, role, isBusy, onAct } = props;
  const actions = memberActions(role, member.role);
  // Some have set up neither a name nor a handle.
  const name = member.name.trim() || "Someone";
  return (
    <View style={[styles.card, actions.length > 0 && styles.withButtons]}>
      <View accessible style={styles.who}>
        <Text style={glowText.caption}>{memberLine(member)}</Text>
        <Text numberOfLines={2} style={glowText.line}>
          {name}
        </Text>
      </View>
      {actions.length > 0 && (
        <View style={styles.buttons}>
          {actions.map((action) => (
            <TextRowButton
              key={action}
              row={member}
              label={LABELS[action]}
              done={action === "remove" ? "Removed" : undefined}
              accessibilityHint={name}
              disabled={isBusy}
              onPress={() => onAct(member, action)}
            />
          ))}
        </View>
      )}
    </View>
  );
});

/** "Admin · Friend" */
function memberLine({ role, is_friend }: ListedMember): string {
  const [first = "", ...rest] = role;
  return [first.toUpperCase() + rest.join(""), is_friend && "Friend"].filter(Boolean).join(" · ");
}

const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 2, paddingVertical: 12 },
  who: { gap: 2 },
  // The buttons bring room of their own.
  withButtons: { paddingBottom: 2 },
  buttons: { ...glowLook.wrap, columnGap: 20 },
});
