import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowComposer } from "../../../ui/glow/GlowComposer";
import { GlowField } from "../../../ui/glow/GlowField";
import { IconButton } from "../../../ui/glow/IconButton";
import { stan } from "../../core/look/stan";
import { ATTACHMENTS } from "./attachments";
import type { OpenedCommunity } from "./use-community";
import type { NewPost } from "./use-new-post";

interface PostComposerProps extends Pick<OpenedCommunity, "busy" | "error"> {
  post: NewPost;
}

/** Where the user writes to a community. */
export function PostComposer({ post, busy, error }: PostComposerProps) {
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
      <GlowComposer
        aria-label="Message"
        placeholder="Message"
        multiline
        submitBehavior="submit"
        maxLength={LONGEST}
        {...post.fieldOf("text")}
        before={ATTACHMENTS.map(({ id, addLabel, icon }) => (
          <IconButton
            key={id}
            label={addLabel}
            icon={icon}
            selected={post.isOpen(id)}
            disabled={post.isSending}
            onPress={() => post.toggle(id)}
          />
        ))}
        canSend={!post.isEmpty && busy === ""}
        isSending={post.isSending}
        sendButton={SEND}
        onSend={post.send}
      />
    </>
  );
}

const LONGEST = 2000;
const SEND = {
  label: "Send message",
  icon: "M20.5 3.5L3.5 10.5l7 3 3 7zM10.5 13.5l10-10",
  ready: { fill: stan.lime, ink: stan.onLime },
};
