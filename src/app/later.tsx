import { type ReactNode, useLayoutEffect, useState } from "react";
import { createStore, type Store, useStore } from "../platform/store";

type Screen<Props> = (props: Props) => ReactNode;
type PropsOf<Member> = Member extends Screen<infer Props extends object> ? Props : never;

interface Code<Props> {
  screen: Store<Screen<Props> | null>;
  load: () => Promise<void>;
}

const allLoads: (() => Promise<void>)[] = [];

/** Fetches the code of every screen, one after the other: none opens as an empty page then. */
export async function loadAhead(): Promise<void> {
  // A screen that fails now is tried again when it shows.
  for (const load of allLoads) await load().catch(() => {});
}

/**
 * A screen whose code comes when it is first shown, or when somebody calls its `load`. `name` is what
 * the screen is called in its module.
 */
export function later<Module, Name extends keyof Module>(
  importModule: () => Promise<Module>,
  name: Name,
) {
  type Props = PropsOf<Module[Name]>;
  const screen = createStore<Screen<Props> | null>(null);
  const load = async () => screen.set((await importModule())[name] as Screen<Props>);
  allLoads.push(load);
  return Object.assign((props: Props) => <Later code={{ screen, load }} props={props} />, { load });
}

function Later<Props extends object>({ code, props }: { code: Code<Props>; props: Props }) {
  const { screen, load } = code;
  const Screen = useStore(screen);
  const [, fail] = useState();
  useLayoutEffect(() => {
    if (Screen) return;
    load().catch((error) => {
      // Thrown while drawing, so that it is dealt with as any failure of a screen.
      fail(() => {
        throw error;
      });
    });
  }, [Screen, load]);
  return Screen && <Screen {...props} />;
}
