import { sentence } from "../../words/sentence";
import { firstNameOf } from "../greeting/greeting-words";

/** What the store calls the user: the first word of the name, as names are written. */
export const storeName = (displayName = ""): string =>
  sentence(firstNameOf(displayName).toLowerCase());
