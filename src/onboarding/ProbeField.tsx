import { DsTextField } from "../ui/ds/DsTextField";
import { useLines } from "../ui/use-lines";

interface ProbeFieldProps {
  placeholder: string;
  label: string;
  onFocus: () => void;
}

/** A field to open the keyboard in: only then does it write down whether it has full access. */
export function ProbeField({ placeholder, label, onFocus }: ProbeFieldProps) {
  const lines = useLines();
  return (
    <DsTextField
      aria-label={label}
      placeholder={placeholder}
      multiline
      numberOfLines={lines(1)}
      autoCorrect={false}
      autoCapitalize="none"
      onFocus={onFocus}
    />
  );
}
