import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { StyleSheet, View } from 'react-native';
import { getMomentTimeString } from '../shared/dates';
import { type PunchRecord, pendingPunchImageMap } from '../shared/punchCodes';
import { getTestProps } from '../shared/testProps';
import { TIME_FORMAT_AM_PM } from '../shared/timeFormats';
import { useTexts, useTranslated } from '../texts';
import { colors, metrics } from '../theme';
import { IconPress } from './IconPress';
import { Picture } from './Picture';
import { PunchLabel } from './PunchLabel';

interface PunchRowProps {
  readonly punch: PunchRecord;
  readonly showUnderline?: boolean;
  readonly isEditable?: boolean;
  readonly isDisabled?: boolean;
  readonly editText?: string;
  readonly onActionPress?: () => void;
  readonly showNoPunchActivity?: boolean;
  readonly source?: string;
  readonly checkColor?: string;
  /** Without it the time shows in the zone that it carries. */
  readonly timeZone?: string | null;
  readonly testID?: string;
}

function EditControl({ punch, editText, isDisabled, onActionPress }: PunchRowProps) {
  const t = useTexts();
  const name = useTranslated()(punch.punchTypeStr);
  const text = editText ?? t('buttons.addTimeText');
  return punch.punchTime ? (
    <IconPress
      label={`${t('buttons.editButton')} ${name}`}
      onPress={onActionPress}
      {...getTestProps('editTime')}
    >
      <Picture name="edit" />
    </IconPress>
  ) : (
    <LinkButton
      small
      accessibilityLabel={`${text}: ${name}`}
      disabled={isDisabled}
      hitSlop={metrics.margins.large}
      onPress={() => onActionPress?.()}
    >
      {text}
    </LinkButton>
  );
}

export function PunchRow(props: PunchRowProps) {
  const { punch, timeZone } = props;
  const { punchTime } = punch;
  const time =
    punchTime && (timeZone ? getMomentTimeString(punchTime, timeZone) : punchTime.format(TIME_FORMAT_AM_PM));
  return (
    <View testID={props.testID} style={[styles.row, props.showUnderline && styles.underline]}>
      <Picture
        name={time ? 'checkmark' : pendingPunchImageMap[punch.punchType]}
        style={!!time && !!props.checkColor && { tintColor: props.checkColor }}
      />
      <PunchLabel
        style={styles.label}
        punchType={punch.punchTypeStr}
        punchTime={time ?? undefined}
        systemGenerated={punch.isEstimatedPunch || punch.isPhantomPunch}
        showNoPunchActivity={props.showNoPunchActivity}
        source={props.source}
      />
      {props.isEditable && <EditControl {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: metrics.margins.large,
    minHeight: 60,
    paddingVertical: metrics.margins.base,
  },
  underline: {
    borderBottomWidth: metrics.horizontalLineHeight,
    borderBottomColor: colors.warningBoxBackground,
  },
  label: { flex: 1 },
});
