import { fieldsOf } from "../http/json-record";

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
  const envelope = fieldsOf(value);
  const version = Math.floor(Number(envelope.version));
  return {
    version: Number.isFinite(version) ? Math.max(1, version) : 1,
    data: parseData(envelope.data ?? envelope),
  };
}

/** The defaults, with flags as sent. For the server the text "false" is on, and null is off. */
export function parseFlags<Defaults extends object>(value: unknown, defaults: Defaults): Defaults {
  const sent = fieldsOf(value);
  const flags = Object.entries(defaults)
    .filter(([name, usual]) => typeof usual === "boolean" && sent[name] !== undefined)
    .map(([name]) => [name, Boolean(sent[name])] as const);
  return { ...defaults, ...Object.fromEntries(flags) };
}
