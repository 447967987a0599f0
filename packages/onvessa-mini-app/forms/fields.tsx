import { CloseCircleFillIcon, TextField, type TextFieldProps } from '@velmora/xnr-shared-components';
import { Colors } from '../theme';

interface ClearableFieldProps extends TextFieldProps {
  readonly value: string;
  readonly onTextChange: (text: string) => void;
}

export const ClearableField = (props: ClearableFieldProps) => (
  <TextField
    spellCheck={false}
    autoCorrect={false}
    state={props.errorMessage ? 'error' : undefined}
    trailingIcon={
      props.value !== '' && <CloseCircleFillIcon size={20} style={{ tintColor: Colors.placeholderText }} />
    }
    onTrailingIconPress={() => props.onTextChange('')}
    {...props}
  />
);

export const NameField = (props: ClearableFieldProps) => (
  <ClearableField maxLength={15} autoCapitalize="characters" {...props} />
);

/** What keeps a name off a badge, whose printer knows only plain letters. */
export function findNameFault(name: string) {
  if (!name) return 'missing';
  return /^[A-Za-z '’-]+$/.test(name) ? undefined : 'unprintable';
}
