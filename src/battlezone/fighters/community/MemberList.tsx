import { FlatList, StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { useNextPage } from "../../../ui/glow/use-next-page";
import { Text } from "../../../ui/text";
import type { CommunityMember } from "../../core/clients/fighters-client";
import { shownName } from "../../core/people/person-name";
import { FighterFace } from "../FighterFace";
import { QuietNote } from "./QuietNote";

interface MemberListProps {
  members: CommunityMember[];
  /** Else nobody can say that there are none. */
  isKnown: boolean;
  /** Left out when all are there. */
  onLoadMore?: () => void;
}

/** Who has gathered around a fighter. */
export function MemberList({ members, isKnown, onLoadMore }: MemberListProps) {
  const nextPage = useNextPage(members.length, onLoadMore);
  if (members.length === 0 && isKnown) {
    return <QuietNote title="No members" cue="People who join show up here." />;
  }
  return (
    <FlatList
      data={members}
      keyExtractor={({ id }) => String(id)}
      ListHeaderComponent={
        <Text role="heading" style={[glowText.title, glowLook.plate]}>
          Members
        </Text>
      }
      renderItem={({ item: { name } }) => (
        <View style={styles.member}>
          <FighterFace name={name} />
          <Text numberOfLines={1} style={styles.name}>
            {shownName(name)}
          </Text>
        </View>
      )}
      {...nextPage}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  member: { ...glowLook.card, flexDirection: "row", alignItems: "center", padding: 10 },
  name: { ...glowText.line, flex: 1 },
});
