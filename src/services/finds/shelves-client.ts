import { findsRequest } from "./finds-request";

// A shelf is known by its name.

export const createShelf = (baseUrl: string, deviceKey: string, name: string) =>
  findsRequest<unknown>(baseUrl, deviceKey, "POST", "/shelves", { name });

export const renameShelf = (baseUrl: string, deviceKey: string, name: string, newName: string) =>
  findsRequest<unknown>(baseUrl, deviceKey, "PATCH", "/shelves", { name, new_name: newName });

export const deleteShelf = async (baseUrl: string, deviceKey: string, name: string) =>
  findsRequest<unknown>(baseUrl, deviceKey, "DELETE", `/shelves?name=${encodeURIComponent(name)}`);

export const setShelfFriendVisibility = (
  baseUrl: string,
  deviceKey: string,
  shelfName: string,
  visible: boolean,
) =>
  findsRequest<unknown>(baseUrl, deviceKey, "POST", "/shelves/friend-visibility", {
    shelf_name: shelfName,
    visible,
  });
