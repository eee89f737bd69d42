import { ApiError } from "./api-error";

/**
 * An id as one part of a request's path. Ids also come from links and pushes: one like "../me"
 * would lead the request to another place of the server. Called in async functions, so that a
 * refused id reaches their callers like every other failure.
 */
export function pathId(id: string): string {
  refuseDots(id);
  return id.replace(/[/\\?#%\s\p{Cc}]/gu, (character) => encodeURIComponent(character));
}

/** The same for texts that the server takes fully encoded. */
export function encodedPathId(id: string): string {
  refuseDots(id);
  return encodeURIComponent(id);
}

/** HTTP clients resolve these two even when they are encoded. */
function refuseDots(id: string): void {
  if (id === "." || id === "..") throw new ApiError(404, "Not found");
}
