/*
 * Builds the public buttons on top of `ButtonBase`. Each one picks a theme node by its variant and
 * sets how far its touch area reaches beyond the face. The capsule and icon buttons go through
 * `ThemedButton`, which adds the spinner; banner and link buttons use the base directly and have
 * no loading state.
 */
import type { ReactElement, ReactNode } from 'react';
import { Text } from 'react-native';
import { Spinner } from '../spinner/Spinner';
import { useTheme } from '../theme/ThemeProvider';
import { removeChildren } from '../theme/values';
import { ButtonBase, type ButtonBaseProps } from './ButtonBase';
import { type ButtonVariant, composed } from './theme';

type CommonProps = Omit<ButtonBaseProps, 'theme' | 'loadingIndicator'>;
type NeverLoading = Omit<CommonProps, 'loading' | 'allowPressWhileLoading'>;

export interface ButtonProps extends CommonProps {
  readonly small?: boolean;
}

export interface IconButtonProps extends CommonProps {
  readonly icon: ReactElement;
}

export interface BannerButtonProps extends NeverLoading {
  readonly title: ReactNode;
  readonly description?: ReactNode;
}

export interface LinkButtonProps extends NeverLoading {
  readonly white?: boolean;
  readonly small?: boolean;
}

// Gloves need more room than the face shows.
const CAPSULE_REACH = { top: 4, bottom: 4 };
/**
 * A single number reaches out on all four sides, unlike the two pairs, which only add room above
 * and below.
 */
const ICON_REACH = 5;
const LINK_REACH = { top: 8, bottom: 8 };

// The button itself tells a screen reader that it is busy.
const LOADING_INDICATOR = <Spinner small animated aria-hidden />;

/**
 * The caller's `hitSlop` replaces the default one, which is how icon buttons get their own reach.
 * Theme and spinner come after the spread and stay fixed.
 */
function ThemedButton({ type, ...others }: CommonProps & { readonly type: ButtonVariant }) {
  const theme = useTheme(composed, 'buttons', type);
  return (
    <ButtonBase hitSlop={CAPSULE_REACH} {...others} theme={theme} loadingIndicator={LOADING_INDICATOR} />
  );
}

type Capsule = 'primary' | 'secondary' | 'transparent' | 'destructive' | 'povPrimary' | 'povSecondary';

/**
 * `small` only changes the variant's name: "primary" becomes "primarySmall", so each capsule needs
 * both entries in the theme. Call this at module level: a component made during a render would be
 * a new type each time and lose its state.
 */
const capsuleButton =
  (type: Capsule) =>
  ({ small, ...others }: ButtonProps) => <ThemedButton {...others} type={small ? `${type}Small` : type} />;

export const PrimaryButton = capsuleButton('primary');
export const SecondaryButton = capsuleButton('secondary');
export const TransparentButton = capsuleButton('transparent');
export const DestructiveButton = capsuleButton('destructive');
export const POVPrimaryButton = capsuleButton('povPrimary');
export const POVSecondaryButton = capsuleButton('povSecondary');

/**
 * Children are taken out so that no label is drawn, and without a label the icon needs no gap
 * beside it.
 */
const iconButton = (type: ButtonVariant) => (props: IconButtonProps) => (
  <ThemedButton hitSlop={ICON_REACH} {...removeChildren(props)} type={type} iconNoMargin />
);

export const IconButton = iconButton('icon');
export const TransparentIconButton = iconButton('transparentIcon');

/**
 * Title and description become nested texts within one label, which is why a newline parts them.
 */
export function BannerButton({ title, description, ...others }: BannerButtonProps) {
  const theme = useTheme(composed, 'buttons.banner');
  return (
    <ButtonBase block {...others} theme={theme} iconNoMargin>
      <Text style={theme.part('default.title')}>{title}</Text>
      {'\n'}
      <Text style={theme.part('default.description')}>{description}</Text>
    </ButtonBase>
  );
}

export function LinkButton({ white, small, ...others }: LinkButtonProps) {
  // The name is put together in a fixed order: with both flags it is "buttons.linkWhiteSmall",
  // with none "buttons.link".
  const theme = useTheme(composed, `buttons.link${white ? 'White' : ''}${small ? 'Small' : ''}`);
  return <ButtonBase hitSlop={LINK_REACH} {...others} theme={theme} />;
}
