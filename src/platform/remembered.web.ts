import { parseJson } from "./parse-json";
import { createStore, type Store } from "./store";

/** Forgets everything that the browser's phone remembers, as a factory reset does. */
export function forgetEverything(): void {
  localStorage.clear();
}

/** A value that survives a reload of the page; a damaged one reads as the initial one. */
export function createRemembered<T extends object>(name: string, initial: T): Store<T> {
  const key = `phone/${name}`;
  const remembered = parseJson(localStorage.getItem(key) ?? "") as T | null;
  const store = createStore<T>({ ...initial, ...remembered });
  store.subscribe(() => localStorage.setItem(key, JSON.stringify(store.get())));
  return store;
}
