import type { Phone } from "../phone";

/** Something that reaches the app from outside, with the texts it carries. */
export interface OutsideAction {
  title: string;
  /** Labels of the fields, each with the text that it starts with. */
  fields: Record<string, string>;
  /** Ways to do it: each is a button. */
  ways: Record<string, (phone: Phone, texts: Record<string, string>) => void>;
}

const noticeOf = ({ Title, Body, Data }: Record<string, string>) => ({
  notification: { title: Title, body: Body },
  data: Object.fromEntries(new URLSearchParams(Data)),
});

export const OUTSIDE_ACTIONS: OutsideAction[] = [
  {
    title: "Share into the app",
    fields: {
      Link: "https://www.instagram.com/reel/monsoon-walk/",
      Text: "",
      "From app": "com.instagram.android",
    },
    ways: {
      Share: (phone, texts) =>
        void phone.share({ url: texts.Link, text: texts.Text, source_app: texts["From app"] }),
    },
  },
  {
    title: "Open a link",
    fields: { Address: "kiru://friends/requests" },
    ways: { Open: (phone, { Address = "" }) => phone.openLink(Address) },
  },
  {
    title: "Send a notice",
    fields: {
      Title: "Kabir Sethi",
      Body: "Sent you a friend request",
      Data: "open=friends&tab=requests",
    },
    ways: {
      "While in use": (phone, texts) => phone.sendPush(noticeOf(texts)),
      "Opened by a tap": (phone, texts) => phone.openNotice(noticeOf(texts)),
      "Starts the app": (phone, texts) => phone.startFromNotice(noticeOf(texts)),
    },
  },
  {
    title: "A text message comes in",
    fields: {
      Sender: "VM-LOTUSB",
      Says: "Rs.350.00 debited from A/c XX4821 to CHAI CORNER. - Lotus Bank",
    },
    ways: { Receive: (phone, { Sender = "", Says = "" }) => phone.receiveText(Sender, Says) },
  },
  {
    title: "Keyboard captured a chat",
    fields: { With: "Diya", Says: "Are you coming on Saturday or not?" },
    ways: {
      Capture: (phone, { With = "", Says = "" }) =>
        void phone.captureChat({
          snapshot_json: JSON.stringify({
            app_package: "com.whatsapp",
            contact_name: With,
            messages: [{ role: "them", text: Says }],
          }),
          status: "ok",
          summary: `1 message with ${With}`,
          at: new Date().toISOString(),
          trigger: "suggest",
        }),
    },
  },
];
