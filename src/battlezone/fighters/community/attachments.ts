/** What a post can have besides its text: web addresses. */
export const ATTACHMENTS = [
  {
    id: "link_url",
    label: "Link",
    placeholder: "Link address",
    addLabel: "Add a link",
    icon: "M10.5 13.5a4 4 0 0 0 5.7 0l3-3a4 4 0 0 0-5.7-5.7l-1.2 1.2M13.5 10.5a4 4 0 0 0-5.7 0l-3 3a4 4 0 0 0 5.7 5.7l1.2-1.2",
    complaint: "Link needs http or https.",
  },
  {
    id: "image_url",
    label: "Image address",
    placeholder: "Image address",
    addLabel: "Add an image",
    icon: "M4 5.5h16v13H4zM4 16l5-5 4 4 2.5-2.5L20 16.5M15.5 9v.01",
    complaint: "Image needs http or https.",
  },
] as const;

export type AttachmentId = (typeof ATTACHMENTS)[number]["id"];
