import { createStore } from "../../platform/store";

/** What stands in the write composer. It stays while the app runs, wherever the user goes. */
export const writeDraft = createStore("");

/** The next person on this phone starts with an empty page. */
export const clearWriteDraft = () => writeDraft.set("");
