import { ActivityIndicator, StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowField } from "../../../ui/glow/GlowField";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook } from "../../../ui/glow/glow-look";
import { IconButton } from "../../../ui/glow/IconButton";
import { LineIcon } from "../../../ui/LineIcon";
import { TextInput } from "../../../ui/text";
import { stan } from "../../core/look/stan";
import { ATTACHMENTS } from "./attachments";
import type { OpenedCommunity } from "./use-community";
import { useNewPost } from "./use-new-post";

type PostComposerProps = Pick<OpenedCommunity, "place" | "busy" | "error" | "onSend">;

/** Where the user writes to a community. */
export function PostComposer({ busy, error, ...community }: PostComposerProps) {
  const post = useNewPost(community);
  const isSending = busy === "post";
  const canSend = !post.isEmpty && busy === "";
  return (
    <>
      <ErrorNote error={post.complaint || error} />
      {ATTACHMENTS.map(
        ({ id, label, placeholder }) =>
          post.isOpen(id) && (
            <GlowField
              key={id}
              aria-label={label}
              placeholder={placeholder}
              inputMode="url"
              autoCapitalize="none"
              autoCorrect={false}
              maxLength={LONGEST}
              {...post.fieldOf(id)}
            />
          ),
      )}
      <View style={[glowLook.composer, styles.bar]}>
        {ATTACHMENTS.map(({ id, addLabel, icon }) => (
          <IconButton
            key={id}
            label={addLabel}
            icon={icon}
            selected={post.isAttached(id)}
            onPress={() => post.toggle(id)}
          />
        ))}
        <TextInput
          aria-label="Message"
          placeholder="Message"
          placeholderTextColor={homeOnGlow.muted}
          maxLength={LONGEST}
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={canSend ? post.send : undefined}
          {...post.fieldOf("text")}
          style={styles.field}
        />
        <CalmButton
          aria-label="Send message"
          aria-busy={isSending}
          disabled={!canSend}
          pressScale={0.98}
          onPress={post.send}
          style={[styles.send, canSend && styles.ready]}
        >
          {isSending ? (
            <ActivityIndicator size="small" color={homeOnGlow.muted} />
          ) : (
            <LineIcon path={PLANE} size={20} color={canSend ? stan.onLime : homeOnGlow.muted} />
          )}
        </CalmButton>
      </View>
    </>
  );
}

const LONGEST = 2000;
const PLANE = "M20.5 3.5L3.5 10.5l7 3 3 7zM10.5 13.5l10-10";

const styles = StyleSheet.create({
  bar: { alignItems: "center" },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingHorizontal: 4,
    fontSize: 16,
    color: homeOnGlow.ink,
    // The bar around the field tells of the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  send: {
    alignItems: "center",
    justifyContent: "center",
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: homeOnGlow.chip,
  },
  ready: { backgroundColor: stan.lime },
});
