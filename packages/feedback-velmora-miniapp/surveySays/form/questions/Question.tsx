/*
 * Picks the widget for a question by its type and puts the heading above it. The type is the
 * service's own string, looked up in a map whose keys come from SurveySaysQuestionType. Props pass
 * through untouched, so the answer and the onAnswer callback link the form directly to the widget.
 */
import { Display, Subheader, Title } from '@velmora/xnr-shared-components';
import type { ComponentType } from 'react';
import { formTexts } from '../formTexts';
import { SurveySaysQuestionType as Type } from '../survey';
import { SurveySaysMatrix, SurveySaysRating, SurveySaysSingleChoice } from './buttonRows';
import { SurveySaysDropdown, SurveySaysMultiChoice, SurveySaysTextAnswer } from './fields';
import { SurveySaysThumbs } from './SurveySaysThumbs';
import type { WidgetProps } from './types';

// biome-ignore lint/suspicious/noExplicitAny: a widget is only ever handed the answer that it gave
const WIDGETS = new Map<string, ComponentType<WidgetProps<any>>>([
  [Type.Rating, SurveySaysRating],
  [Type.SingleSelection, SurveySaysSingleChoice],
  [Type.MultiSelection, SurveySaysMultiChoice],
  [Type.ShortFormAnswer, SurveySaysTextAnswer],
  [Type.LongFormAnswer, SurveySaysTextAnswer],
  [Type.ThumbsUpDown, SurveySaysThumbs],
  [Type.Dropdown, SurveySaysDropdown],
  [Type.Matrix, SurveySaysMatrix],
]);

export function Question(props: WidgetProps<unknown>) {
  const { type, title, description } = props.question;
  // A type outside the map gets a notice instead of a crash. Hidden questions do not get this far,
  // since surveySaysMapper takes them out of the list.
  const Widget = WIDGETS.get(type);
  if (!Widget) return <Subheader>{formTexts.unsupported}</Subheader>;

  // The text box shows the description as its placeholder.
  const isText = Widget === SurveySaysTextAnswer;
  // Text and rating questions get Title, the other known types Display.
  const Heading = isText || type === Type.Rating ? Title : Display;
  return (
    <>
      <Heading accessibilityRole="header">{title}</Heading>
      {description && !isText ? <Subheader>{description}</Subheader> : null}
      <Widget {...props} />
    </>
  );
}
