import { type ReactNode, useEffect, useState } from "react";
import {
  getSharedItem,
  keyboardGrants,
  setSharedItem,
} from "../../src/platform/keyboard-side/shared-storage";
import { permissionAnswers } from "../../src/platform/permissions";
import type { Permission } from "../../src/platform/permissions.types";
import { useStore } from "../../src/platform/store";
import { type SystemPage, showSystemPage } from "../../src/platform/system";
import { CalendarEvents } from "./CalendarEvents";
import { useBackPress } from "./use-back-press";

const PAGES: Record<SystemPage, { title: string; Body: () => ReactNode }> = {
  accessibility: { title: "Accessibility", Body: Accessibility },
  "input-methods": { title: "On-screen keyboard", Body: InputMethods },
  "input-method-picker": { title: "Choose input method", Body: InputMethodPicker },
  "app-details": { title: "KIRU ZOLT", Body: AppDetails },
  "keyboard-settings": { title: "KIRU ZOLT keyboard", Body: KeyboardSettings },
  calendar: { title: "Calendar", Body: CalendarEvents },
};

/** A page of the phone's settings, with the switches that an app can't press itself. */
export function SettingsPage({ page }: { page: SystemPage }) {
  const { title, Body } = PAGES[page];
  useBackPress(() => showSystemPage(null));
  return (
    <section className={`settings-page ${page}`} aria-label={`Settings: ${title}`}>
      <header>
        <button type="button" aria-label="Close settings" onClick={() => showSystemPage(null)}>
          ←
        </button>
        <h1>{title}</h1>
      </header>
      <Body />
    </section>
  );
}

interface SwitchProps {
  label: string;
  hint?: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

function Switch({ label, hint, on, onChange, disabled }: SwitchProps) {
  return (
    <label className="switch">
      <span>
        {label}
        {hint && <small>{hint}</small>}
      </span>
      <input
        type="checkbox"
        role="switch"
        checked={on}
        aria-checked={on}
        disabled={disabled}
        onChange={(event) => onChange(event.target.checked)}
      />
    </label>
  );
}

function Accessibility() {
  const grants = useStore(keyboardGrants);
  return (
    <Switch
      label="KIRU ZOLT"
      hint="Reads the chat on the screen when you tap Suggest"
      on={grants.readsChats}
      onChange={(readsChats) => keyboardGrants.set({ ...grants, readsChats })}
    />
  );
}

function InputMethods() {
  const grants = useStore(keyboardGrants);
  const [fullAccess, setFullAccess] = useState(false);
  useEffect(() => {
    void getSharedItem("full_access_enabled").then((text) => setFullAccess(text === "true"));
  }, []);

  return (
    <>
      <Switch label="Phone keyboard" on disabled onChange={() => {}} />
      <Switch
        label="KIRU ZOLT keyboard"
        on={grants.enabled}
        onChange={(enabled) =>
          keyboardGrants.set({ ...grants, enabled, selected: enabled && grants.selected })
        }
      />
      <Switch
        label="Allow full access"
        hint="Lets the keyboard fetch suggestions"
        on={fullAccess}
        disabled={!grants.enabled}
        onChange={(on) => {
          setFullAccess(on);
          void setSharedItem("full_access_enabled", String(on));
        }}
      />
    </>
  );
}

function InputMethodPicker() {
  const grants = useStore(keyboardGrants);
  const choose = (selected: boolean) => {
    keyboardGrants.set({ ...grants, selected });
    showSystemPage(null);
  };
  return (
    <div role="radiogroup" aria-label="Input method">
      {[false, true].map((ours) => (
        <label key={String(ours)} className="switch">
          <span>{ours ? "KIRU ZOLT keyboard" : "Phone keyboard"}</span>
          <input
            type="radio"
            name="input-method"
            disabled={ours && !grants.enabled}
            checked={grants.selected === ours}
            onChange={() => choose(ours)}
          />
        </label>
      ))}
    </div>
  );
}

const PERMISSION_NAMES: Record<Permission, string> = {
  microphone: "Microphone",
  location: "Location",
  camera: "Camera",
  notifications: "Notifications",
  sms: "SMS",
  calendar: "Calendar",
  calendarChanges: "Add events to the calendar",
};

function AppDetails() {
  const answers = useStore(permissionAnswers);
  return (Object.keys(PERMISSION_NAMES) as Permission[]).map((permission) => (
    <Switch
      key={permission}
      label={PERMISSION_NAMES[permission]}
      on={answers[permission] === "granted"}
      onChange={(on) =>
        permissionAnswers.set({ ...answers, [permission]: on ? "granted" : "denied" })
      }
    />
  ));
}

function KeyboardSettings() {
  return <p>The keyboard's own settings: layout, clipboard, dictionaries.</p>;
}
