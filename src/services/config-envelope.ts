import { recordOf } from "./json-record";

/** One of the server's configurations; the version changes with the data. */
export interface ConfigEnvelope<Data> {
  version: number;
  data: Data;
}

/** Takes a bare data record for an envelope too. */
export function parseConfigEnvelope<Data>(
  value: unknown,
  parseData: (data: unknown) => Data,
): ConfigEnvelope<Data> {
  const envelope = recordOf(value);
  const version = Math.floor(Number(envelope.version));
  return {
    version: Number.isFinite(version) ? Math.max(1, version) : 1,
    data: parseData(envelope.data ?? envelope),
  };
}

/** Reads the flags that the defaults name. To the server the text "false" is on and null is off. */
export function parseFlags<Flags extends Record<keyof Flags, boolean>>(
  value: unknown,
  defaults: Flags,
): Flags {
  const sent = recordOf(value);
  const flags = { ...defaults };
  for (const name in defaults) {
    if (sent[name] !== undefined) flags[name] = Boolean(sent[name]) as Flags[typeof name];
  }
  return flags;
}
