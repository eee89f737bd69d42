import { useMemo, useState } from "react";
import { serverNow } from "../../../platform/server-clock";
import { useDraft, useOnItsWay } from "../../../services/drafts";
import type { ThreadLine } from "../../../ui/thread/near-lines";
import { firstWebAddress, wordsAround } from "../../../words/web-address";
import type { CommunityPost, NewCommunityPost } from "../../core/clients/fighters-client";
import { ATTACHMENTS, type AttachmentId } from "./attachments";
import type { OpenedCommunity } from "./use-community";

/** An address may be pasted with words around it; without one, what stands there. */
const addressIn = (typed: string) => firstWebAddress(typed) || typed.trim();

export type NewPost = ReturnType<typeof useNewPost>;

/** What the user writes for a community. */
export function useNewPost({ draftKey, onSend }: Pick<OpenedCommunity, "draftKey" | "onSend">) {
  const drafts = {
    text: useDraft(...draftKey, "text"),
    link_url: useDraft(...draftKey, "link_url"),
    image_url: useDraft(...draftKey, "image_url"),
  };
  // What waits in a field shows there: nobody sends what they can't see.
  const [openFields, setOpenFields] = useState<readonly AttachmentId[]>(() =>
    ATTACHMENTS.map(({ id }) => id).filter((id) => drafts[id].text.trim() !== ""),
  );
  const [complaint, setComplaint] = useState("");

  const isOpen = (id: AttachmentId) => openFields.includes(id);
  const attached = (id: AttachmentId) => (isOpen(id) ? addressIn(drafts[id].text) : "");
  const post: NewCommunityPost = {
    text: [
      drafts.text.text.trim(),
      ...ATTACHMENTS.map(({ id }) => wordsAround(attached(id), isOpen(id) ? drafts[id].text : "")),
    ]
      .filter(Boolean)
      .join("\n"),
    link_url: attached("link_url"),
    image_url: attached("image_url"),
  };
  const isEmpty = !post.text && !post.link_url && !post.image_url;

  const { isSending } = drafts.text;
  const words = useOnItsWay(...draftKey, "text");
  const { link_url, image_url } = post;
  const sending = useMemo(
    () => (isSending ? postOnItsWay({ text: words, link_url, image_url }) : null),
    [isSending, words, link_url, image_url],
  );

  const close = (id: AttachmentId) => setOpenFields((open) => open.filter((other) => other !== id));

  return {
    isEmpty,
    isSending,
    /** What is on its way, as it will stand in the thread. */
    sending,
    /** What must change before it can be sent. */
    complaint,
    fieldOf: (field: keyof NewCommunityPost) => ({
      value: drafts[field].text,
      onChangeText(typed: string) {
        setComplaint("");
        drafts[field].type(typed);
      },
    }),
    /** A field that is closed keeps its address, which isn't sent. What is on its way stands in the thread. */
    isOpen: (id: AttachmentId) => isOpen(id) && !isSending,
    toggle: (id: AttachmentId) => (isOpen(id) ? close(id) : setOpenFields([...openFields, id])),

    send(): void {
      if (isEmpty) return;
      const wrong = ATTACHMENTS.find(({ id }) => post[id] && !firstWebAddress(post[id]));
      setComplaint(wrong?.complaint ?? "");
      if (wrong) return;
      // Words around an address go with the message: after a failure they are back there.
      if (post.text !== drafts.text.text.trim()) {
        drafts.text.type(post.text);
        for (const { id } of ATTACHMENTS) if (isOpen(id)) drafts[id].type(post[id]);
      }
      onSend(post, () => {
        for (const { id } of ATTACHMENTS) {
          if (addressIn(drafts[id].get()) !== post[id]) continue;
          drafts[id].forget();
          close(id);
        }
      });
    },
  };
}

/** Nothing once all of it is known to be there. */
function postOnItsWay(post: NewCommunityPost): (CommunityPost & ThreadLine) | null {
  const onItsWay = post.text || post.link_url || post.image_url;
  return onItsWay
    ? {
        ...post,
        id: 0,
        onItsWay,
        posted_at: new Date(serverNow()).toISOString(),
        recording_url: "",
        is_recording: false,
        author_name: "",
        mine: true,
        reactions: [],
      }
    : null;
}
