/*
 * Puts the sections together into one page. The fragment adds no view of its own, so layout is up
 * to the parent, and the sections appear in the order written here.
 */
import { Buttons } from './Buttons';
import { ChartsAndCodes } from './ChartsAndCodes';
import { Choices, Fields } from './Fields';
import { Colors, Icons, Type } from './Foundations';
import { Indicators } from './Indicators';
import { Labels } from './Labels';
import { Layers } from './Layers';
import { Messages } from './Messages';
import { Surfaces } from './Surfaces';

export const DesignSystem = () => (
  <>
    <Colors />
    <Type />
    <Icons />
    <Buttons />
    <Messages />
    <Fields />
    <Choices />
    <Labels />
    <Indicators />
    <Surfaces />
    <Layers />
    <ChartsAndCodes />
  </>
);
