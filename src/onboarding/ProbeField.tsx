import { DsTextField } from "../ui/ds/DsTextField";

interface ProbeFieldProps {
  placeholder: string;
  label: string;
  onFocus: () => void;
}

/** A field to open the keyboard in: only then does it write down whether it has full access. */
export function ProbeField({ placeholder, label, onFocus }: ProbeFieldProps) {
  return (
    <DsTextField
      aria-label={label}
      placeholder={placeholder}
      autoCorrect={false}
      autoCapitalize="none"
      onFocus={onFocus}
    />
  );
}
