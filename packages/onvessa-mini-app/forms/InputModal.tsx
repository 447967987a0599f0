/*
 * Lays out a bottom sheet that keeps no state of its own: the caller owns the text, the error and
 * the loading flag, and its callbacks decide whether the sheet closes.
 */
import { BottomSheet, PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { Paragraph } from '../components/layout';
import { ClearableField, type ClearableFieldProps } from './fields';

interface InputModalProps extends ClearableFieldProps {
  readonly visible: boolean;
  readonly onClose: () => void;
  readonly title: string;
  readonly subTitle?: string;
  readonly actionTitle: string;
  readonly onActionPress: () => void;
  readonly loading?: boolean;
  /**
   * Shown under the field as `errorMessage`. An `errorMessage` among the field's own properties
   * would replace it, since those are spread after it.
   */
  readonly error?: string;
}

/** A sheet with one field and one button. All other properties are the field's. */
export const InputModal = ({
  visible,
  onClose,
  title,
  subTitle,
  actionTitle,
  onActionPress,
  loading,
  error,
  ...field
}: InputModalProps) => (
  <BottomSheet visible={visible} title={title} onDismiss={onClose}>
    {subTitle ? <Paragraph>{subTitle}</Paragraph> : null}
    <ClearableField errorMessage={error} {...field} />
    <PrimaryButton block loading={loading} style={styles.button} onPress={onActionPress}>
      {actionTitle}
    </PrimaryButton>
  </BottomSheet>
);

const styles = StyleSheet.create({ button: { marginTop: 8 } });
