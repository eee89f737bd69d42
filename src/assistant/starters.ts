import type { AssistantChip } from "./assistant-client";

/** What an empty task offers to begin with. */
export const ASSISTANT_STARTERS: readonly Partial<AssistantChip>[] = [
  { label: "What's going on", send: "what's going on" },
  { label: "What did I save?", send: "what did I save?" },
  { label: "People", send: "who is on People?" },
  { label: "Weather", fill: "weather in " },
  { label: "Read a page", fill: "read the page I saved about " },
  { label: "Draft", fill: "Draft a message: " },
  { label: "Inbox", send: "what's in my inbox" },
  { label: "Unread", send: "unread mail" },
  { label: "Mail from", fill: "mail from " },
  { label: "Email", fill: "Email " },
  { label: "Spent today", send: "analyze my payment for today" },
  { label: "My budget", send: "how's my budget" },
  { label: "My payments", send: "list my payments" },
  { label: "Deliveries", send: "list my deliveries" },
  { label: "Today", send: "what's on today" },
  { label: "Tomorrow", send: "what's on tomorrow" },
  { label: "My events", send: "list my events" },
  { label: "What's next", send: "what's next" },
  { label: "Add event", fill: "add " },
];
