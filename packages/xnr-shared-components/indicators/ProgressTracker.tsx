/*
 * Draws a line with evenly spaced dots, one for each step, and fills it up to the current step. An
 * optional header, step labels and a link stand around it. The line, the dots and the labels share
 * one scale, percentAt, so a label stands under its dot. Only the line carries the progress role;
 * the caller's other props go to the outer view.
 */
import { View, type ViewProps } from 'react-native';
import { type ButtonProps, LinkButton, type LinkButtonProps, PrimaryButton } from '../buttons/buttons';
import { useTheme } from '../theme/ThemeProvider';
import { clamp, range } from '../theme/values';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';
import { useProgressRole } from './useProgressRole';

export interface ProgressTrackerProps extends ViewProps {
  readonly stepCount: number;
  /**
   * Counts from 1, while steps count from 0. At 0 no step is current and no dot is filled.
   */
  readonly completeCount: number;
  /**
   * Found by step number. An undefined or empty entry leaves its step without a label and does not
   * shift the others.
   */
  readonly labels?: readonly (string | undefined)[];
  readonly title?: string;
  readonly subtitle?: string;
  readonly button?: ButtonProps & { readonly title: string };
  readonly link?: LinkButtonProps & { readonly title: string };
  readonly type?: 'default' | 'active' | 'delayed' | 'delivered';
}

/**
 * Turns a title into children, which is how the buttons take their text. The theme's style is set
 * after these props are spread, so it replaces a style given with them.
 */
const labelled = <Props extends { readonly title: string }>({ title, ...others }: Props) => ({
  ...others,
  children: title,
});

export function ProgressTracker({
  stepCount,
  completeCount,
  labels = [],
  title,
  subtitle,
  button,
  link,
  type = 'default',
  style,
  ...others
}: ProgressTrackerProps) {
  const theme = useTheme(composed, 'indicator.progressTracker', type);
  const steps = range(stepCount);
  const current = completeCount - 1;
  // The first step lies at 0% and the last at 100%, so there is one gap fewer than there are
  // steps: with 5 steps, step 1 is at 25%. The clamp holds a current step of -1 at 0 and one past
  // the end at 100.
  const percentAt = (step: number) => clamp((100 * step) / (stepCount - 1), 0, 100);
  // Read by the current step's label if it has one, else by the title, else by the default text in
  // useProgressRole.
  const role = useProgressRole(percentAt(current), labels[current] ?? title);

  return (
    <View {...others} style={[theme.part('container'), style]}>
      {title || subtitle || button ? (
        <View style={theme.part('header')}>
          <View style={theme.part('headerContainer')}>
            <Body style={theme.part('title')}>{title}</Body>
            {button ? <PrimaryButton small {...labelled(button)} style={theme.part('button')} /> : null}
          </View>
          {subtitle ? <Body style={theme.part('subtitle')}>{subtitle}</Body> : null}
        </View>
      ) : null}
      <View {...role} style={theme.part('progress')}>
        {current > 0 ? <View style={[theme.part('complete'), { width: `${percentAt(current)}%` }]} /> : null}
        {steps.map(step => (
          <View
            key={`ProgressTracker_dotContainer_${step}`}
            style={[
              theme.part(step === current ? 'dotContainerComplete' : 'dotContainer'),
              { left: `${percentAt(step)}%` },
            ]}
          >
            <View
              key={`ProgressTracker_dot_${step}`}
              style={theme.part(step <= current ? 'dotComplete' : 'dot')}
            />
          </View>
        ))}
      </View>
      {labels.length > 0 ? (
        <View style={theme.part('labels')}>
          {steps
            .filter(step => labels[step])
            .map(step => (
              <Body
                key={`ProgressTracker_labels_${step}`}
                style={[
                  theme.part('label'),
                  step === 0 && theme.part('labelFirst'),
                  step === stepCount - 1 && theme.part('labelLast'),
                  step === current && theme.part('labelCurrent'),
                  { left: `${percentAt(step)}%` },
                ]}
              >
                {labels[step]}
              </Body>
            ))}
        </View>
      ) : null}
      {link ? <LinkButton small {...labelled(link)} style={theme.part('link')} /> : null}
    </View>
  );
}
