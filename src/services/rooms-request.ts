import type { HttpMethod } from "./api-call";
import { findsRequest } from "./finds-request";

/** A call of the rooms clients; the path continues "/api/v1/finds/rooms". */
export const roomsRequest = <Answer>(
  baseUrl: string,
  deviceKey: string,
  method: HttpMethod,
  path: string,
  body?: unknown,
) => findsRequest<Answer>(baseUrl, deviceKey, method, `/rooms${path}`, body);
