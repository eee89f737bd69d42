import { findsRequest } from "../finds/finds-request";
import type { HttpMethod } from "../http/api-call";

/** A call of the rooms clients; the path continues "/api/v1/finds/rooms". */
export const roomsRequest = <Answer>(
  baseUrl: string,
  deviceKey: string,
  method: HttpMethod,
  path: string,
  body?: unknown,
) => findsRequest<Answer>(baseUrl, deviceKey, method, `/rooms${path}`, body);
