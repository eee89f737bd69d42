/*
 * Presents one whole reply that mixes bold, prices, a tagged and a bracketed link, a picture, a
 * date and a label.
 */
import { presentReply } from "./presented-reply";

const REPLY = `Here are three places near **Hall B**:

- **Cafe Blue** — ₹400 for two, open till 11 pm src=https://cafe-blue.example/menu
- Green Bowl — ₹350 for two (https://green-bowl.example) img=find:7
- Corner Deli — ₹300 for two, closed on 12 March

Shall I book a table? [source]`;

export const benches: Record<string, () => void> = {
  "one presented reply": () => {
    presentReply(REPLY);
  },
};
