import { fieldsOf } from "../http/json-record";

/** One of the server's configurations; the version changes with the data. */
export interface ConfigEnvelope<Data> {
  version: number;
  data: Data;
}

/** A whole number from 1 up. */
export function versionOf(sent: unknown): number {
  const version = Math.floor(Number(sent));
  return Number.isFinite(version) ? Math.max(1, version) : 1;
}

/** Takes a bare data record for an envelope too. */
export function parseConfigEnvelope<Data>(
  value: unknown,
  parseData: (data: unknown) => Data,
): ConfigEnvelope<Data> {
  const envelope = fieldsOf(value);
  return {
    version: versionOf(envelope.version),
    data: parseData(envelope.data ?? envelope),
  };
}

type Flags<Data> = {
  [Name in keyof Data as Data[Name] extends boolean ? Name : never]: boolean;
};

/** The flags alone, as sent, else as usual. For the server the text "false" is on, and null is off. */
export function parseFlags<Data extends object>(value: unknown, defaults: Data): Flags<Data> {
  const sent = fieldsOf(value);
  const flags = Object.entries(defaults)
    .filter(([, usual]) => typeof usual === "boolean")
    .map(([name, usual]) => [name, sent[name] === undefined ? usual : Boolean(sent[name])]);
  return Object.fromEntries(flags);
}
