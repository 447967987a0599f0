/*
 * Gives out `FieldFrame` itself under a narrower type, without `type`, `active` and `onPress`.
 */
import type { ReactNode } from 'react';
import { FieldFrame, type FieldFrameProps } from './FieldFrame';

export type TextFieldProps = Omit<FieldFrameProps, 'type' | 'active' | 'onPress'>;

export const TextField: (props: TextFieldProps) => ReactNode = FieldFrame;
