/*
 * Turns the kind of a notice into a dialog: enroll the device, download the app, or simply clock
 * in. The contents for all kinds are built on each render, `kind` picks one, and its fields go to
 * the shared `Modal`. The platform decides the wording and the store.
 */
import { Platform, StyleSheet, Text } from 'react-native';
import { ANDROID_STORE_URL, BYOD_ENROLL_URL, IOS_STORE_URL } from '../addresses';
import { Black, TARNEL_BOLD } from '../constants';
import { Modal, type ModalProps, ModalText } from '../dialogs/Modal';
import { useTexts } from '../texts';
import { openAddress } from '../utils/openAddress';
import type { MenuNotice } from './types';

interface NoticeModalProps extends MenuNotice {
  readonly visible: boolean;
  readonly onClose: () => void;
}

/**
 * Any platform other than iOS gets the Android store.
 */
const getDownloadUrl = () => (Platform.OS === 'ios' ? IOS_STORE_URL : ANDROID_STORE_URL);

export function NoticeModal({ kind, appName, visible, onClose }: NoticeModalProps) {
  const t = useTexts();
  const values = { appName };
  const ios = Platform.OS === 'ios';
  // `as const` keeps the literal type, so keys such as `acces_app_byod_content_ios_1` can be
  // checked; the spelling is part of the key.
  const byodContent = `acces_app_byod_content_${ios ? 'ios' : 'android'}` as const;

  const notices: Record<MenuNotice['kind'], ModalProps> = {
    byod: {
      title: t(ios ? 'access_app_byod_title_ios' : 'access_app_byod_title', values),
      // Built from three texts because only the middle one is bold.
      contentComponent: () => (
        <ModalText>
          {t(`${byodContent}_1`, values)}
          <Text style={styles.bold}>{t(`${byodContent}_2`)}</Text>
          {t(`${byodContent}_3`, values)}
        </ModalText>
      ),
      primaryButton: {
        title: t(ios ? 'acces_app_byod_enroll_title_ios' : 'enroll_byod_button'),
        onPress: () => openAddress(BYOD_ENROLL_URL),
      },
    },
    download: {
      title: t('download_app_title', values),
      content: t('download_app_content', values),
      primaryButton: { title: t('download_app_button'), onPress: () => openAddress(getDownloadUrl()) },
    },
    clockIn: { title: t('clocked_in_title'), content: t('clocked_in_content', values) },
  };

  // Spread last, so a notice's own fields win.
  return <Modal allowClosing backdropClose visible={visible} onClose={onClose} {...notices[kind]} />;
}

const styles = StyleSheet.create({ bold: { fontFamily: TARNEL_BOLD, color: Black } });
