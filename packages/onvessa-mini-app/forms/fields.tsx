import { CloseCircleFillIcon, TextField, type TextFieldProps } from '@velmora/xnr-shared-components';
import { Colors } from '../theme';

export interface ClearableFieldProps extends TextFieldProps {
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

const LONGEST_NAME = 15;

/** The properties of a field for a name on a badge. */
export const nameInput = { maxLength: LONGEST_NAME, autoCapitalize: 'characters' } as const;

/** What the field begins with. It limits only what is typed, and the service refuses a longer name. */
export const toBadgeName = (name: string) => name.slice(0, LONGEST_NAME).trim();

/** What keeps a name off a badge, whose printer knows only plain letters. */
export function findNameFault(name: string) {
  if (!name) return 'missing';
  return /^[A-Za-z '’-]+$/.test(name) ? undefined : 'unprintable';
}
