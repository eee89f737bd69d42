import { useState } from "react";
import type { OutsideAction } from "./outside-actions";
import type { ReachPhone } from "./PhoneFrame";

interface ActionFormProps {
  action: OutsideAction;
  reach: ReachPhone;
}

export function ActionForm({ action, reach }: ActionFormProps) {
  const [texts, setTexts] = useState(action.fields);
  return (
    <form aria-label={action.title} onSubmit={(event) => event.preventDefault()}>
      <h2>{action.title}</h2>
      {Object.entries(texts).map(([label, text]) => (
        <label key={label}>
          {label}
          <input
            value={text}
            onChange={(event) => setTexts({ ...texts, [label]: event.target.value })}
          />
        </label>
      ))}
      <div className="buttons">
        {Object.entries(action.ways).map(([way, act]) => (
          <button key={way} type="button" onClick={() => reach((phone) => act(phone, texts))}>
            {way}
          </button>
        ))}
      </div>
    </form>
  );
}
