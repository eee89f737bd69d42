import { StyleSheet, View } from "react-native";
import type { FriendPerson } from "../../services/friends/friends-client";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSection } from "../../ui/glow/GlowSection";
import { glowText } from "../../ui/glow/glow-look";
import { useSettledRows } from "../../ui/settled-rows";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { DividedRows } from "./DividedRows";
import { TextButton, TextRowButton } from "./TextButton";
import type { FriendsToInvite } from "./use-friends-to-invite";

interface PeopleSectionProps {
  adding: FriendsToInvite;
  /** What is under way, by its name. */
  saving: readonly string[];
}

/** Stands over the members of a room, and brings friends in. */
export const PeopleSection = ({ adding, saving }: PeopleSectionProps) => (
  <GlowSection title="People">
    <GlowButton label="Add from friends" onPress={adding.open} />
    {adding.isOpen && (
      <>
        <Friends adding={adding} saving={saving} />
        <TextButton label="Close" onPress={adding.close} />
      </>
    )}
  </GlowSection>
);

function Friends({ adding, saving }: PeopleSectionProps) {
  const lines = useLines();
  const { error, reload, invite } = adding;
  const friends = useSettledRows(adding.friends ?? NOBODY, "user_id");
  if (error) return <ErrorNote error={error} onTryAgain={reload} />;
  if (!adding.friends) return <Text style={glowText.lede}>Loading…</Text>;
  if (friends.length === 0) return <Text style={glowText.lede}>No friends left to invite.</Text>;
  return (
    <DividedRows>
      {friends.map((friend) => {
        const { user_id, display_name, username } = friend;
        const name = display_name || username || "Friend";
        return (
          <View key={user_id} style={styles.friend}>
            <Text numberOfLines={lines(1)} style={glowText.line}>
              {name}
            </Text>
            {username !== "" && (
              <Text numberOfLines={lines(1)} style={glowText.caption}>
                @{username}
              </Text>
            )}
            <TextRowButton
              row={friend}
              label="Invite"
              done="Invited"
              accessibilityHint={name}
              disabled={saving.includes(user_id)}
              onPress={() => invite(friend)}
            />
          </View>
        );
      })}
    </DividedRows>
  );
}

const NOBODY: readonly FriendPerson[] = [];

const styles = StyleSheet.create({
  friend: { paddingTop: 10 },
});
