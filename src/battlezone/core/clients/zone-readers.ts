/** How the records of Vazuva Vive are read where they differ from the app's others. */
import { type Reader, text } from "../../../services/http/record-reader";

/** A number, also one that comes as a text; else 0. */
export const amount: Reader<number> = (sent) => {
  const isGiven = typeof sent === "number" || typeof sent === "string";
  return (isGiven && Number.isFinite(Number(sent)) && Number(sent)) || 0;
};

/** Never below zero. */
export const balance: Reader<number> = (sent) => Math.max(0, amount(sent));

/** A whole number that the server counts; a text is none. */
export const wholeCount: Reader<number> = (sent) =>
  typeof sent === "number" && Number.isFinite(sent) ? Math.max(0, Math.floor(sent)) : 0;

/** Set by anything but false, 0 and nothing. */
export const set: Reader<boolean> = Boolean;

export const textOr =
  (usual: string): Reader<string> =>
  (sent) =>
    text(sent) || usual;

/** Without the blanks around it. */
export const trimmedOr =
  (usual: string): Reader<string> =>
  (sent) =>
    String(sent || "").trim() || usual;

/** The id of somebody or something that there needn't be. */
export const idOrNull: Reader<string | null> = (sent) => (sent ? String(sent) : null);
