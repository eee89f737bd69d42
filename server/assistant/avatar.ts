import { accountStateOf } from "../accounts";
import { SECOND } from "../clock";
import { accountOf, bodyOf, createRoutes, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { drawAvatar, isStyle } from "./avatar-styles";

/** Strict, because the photo becomes a part of a drawing. */
const PHOTO = /^data:image\/(?:jpe?g|png|webp|gif);base64,[a-z\d+/]+=*$/i;
const UNREADABLE = "I can't read that photo. Please try another one.";

const avatarOf = accountStateOf(() => ({
  /** What styles are drawn from. */
  photo: "",
  /** What the app shows. */
  image: "",
}));

/** The user's picture in the assistant. */
export function avatarRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/assistant/avatar", (context) =>
    context.json({ image: avatarOf(world, accountOf(context)).image }),
  );

  /** Takes a photo, or none for the last one, and "photo" or the style to draw it in. */
  routes.post("/assistant/avatar", async (context) => {
    const avatar = avatarOf(world, accountOf(context));
    const body = await bodyOf(context);
    const style = textOf(body.style);
    const photo = textOf(body.image) || avatar.photo;
    if (!photo) refuse(400, "Choose a photo first.");
    if (!PHOTO.test(photo)) refuse(400, UNREADABLE);
    if (style !== "photo" && !isStyle(style)) refuse(400, "I don't know that style.");

    if (style !== "photo") await world.pause(3 * SECOND);
    const image = style === "photo" ? photo : drawAvatar(photo, style);
    if (!image) return refuse(400, UNREADABLE);
    Object.assign(avatar, { photo, image });
    return context.json({ image });
  });

  return routes;
}
