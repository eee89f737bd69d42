import { createRoutes, type Routes } from "./http";
import { page } from "./page";

/** What a browser sees of the server, and the small calls that need no device key. */
export function pageRoutes(): Routes {
  const routes = createRoutes();

  routes.get("/health", (context) => context.json({ ok: true }));

  routes.get("/download/version.json", (context) =>
    context.json({
      versionCode: 1,
      versionName: "1.0.0",
      apkUrl: new URL("/download/kiru-zolt.apk", context.req.url).href,
      forceUpdate: false,
      whatsNew: "",
    }),
  );

  // Analytics events end here; the request log shows them.
  routes.post("/capture/", (context) => context.json({ status: 1 }));

  // Stands in for the font service. Its sheet stays empty: the app draws with faces of its own.
  routes.get("/css2", (context) => context.body("", 200, { "Content-Type": "text/css" }));

  routes.get("/privacy", (context) =>
    context.html(
      page(
        "Privacy",
        `<p>Drafts, notes and captured chats are sent to this server, because it writes the
        suggestions. It keeps them in its memory and forgets them when it stops.</p>
        <p>Nothing is passed on to anybody else.</p>
        <p>You can delete your account and all that belongs to it in the settings of the app.</p>`,
      ),
    ),
  );

  routes.get("/join/:token", (context) => {
    // The app takes links from its page's address here, as a phone hands them over.
    const link = encodeURIComponent(
      `kiru://join/${encodeURIComponent(context.req.param("token"))}`,
    );
    return context.html(
      page(
        "You are invited",
        `<p>Somebody would like to have you in their room.</p>
        <p><a class="open" href="/?link=${link}">Open KIRU ZOLT</a></p>`,
      ),
    );
  });

  return routes;
}
