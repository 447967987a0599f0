/*
 * Tells the person, in place of the picture, why there is none and what to do about it. The
 * problem and the declared language pick a title and a piece of advice. Retrying is left to the
 * owner through `onRetry`, while the settings are opened from here.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { links } from '../links';
import { getDeclaredLanguage } from '../pageLanguage';
import type { CameraProblem } from './types';

/**
 * Each language needs an entry for every `CameraProblem`, since the problem itself is the key. `as
 * const` keeps the pairs as tuples, so that title and advice can be taken apart by position.
 */
const TEXTS = {
  en: {
    refused: ['Camera access is off', 'Allow the camera in your settings to scan barcodes.'],
    missing: ['No camera available', 'This device has no camera, or another app is using it.'],
    failed: ['The scanner could not start', 'Check your connection and try again.'],
    settings: 'Open settings',
    retry: 'Try again',
  },
  es: {
    refused: ['La cámara no tiene permiso', 'Permite la cámara en la configuración para escanear códigos.'],
    missing: [
      'No hay cámara disponible',
      'Este dispositivo no tiene cámara u otra aplicación la está usando.',
    ],
    failed: ['No se pudo iniciar el escáner', 'Revisa tu conexión e inténtalo de nuevo.'],
    settings: 'Abrir configuración',
    retry: 'Reintentar',
  },
} as const;

function Action({ label, onPress }: { readonly label: string; readonly onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.action}>
      <Text style={styles.actionLabel}>{label}</Text>
    </Pressable>
  );
}

export function ProblemMessage({
  problem,
  onRetry,
}: {
  readonly problem: CameraProblem;
  /**
   * The owner is expected to take this message away and mount the camera again; nothing here
   * changes by itself.
   */
  readonly onRetry: () => void;
}) {
  // A tag such as `es-MX` gives Spanish, and whatever does not begin with `es` gives English.
  const texts = TEXTS[getDeclaredLanguage().startsWith('es') ? 'es' : 'en'];
  const [title, advice] = texts[problem];
  // Only a refusal can be undone in the settings, so the other problems offer just the retry. The
  // alert role lets screen readers announce the text when it appears, and the buttons stay outside
  // it.
  return (
    <ScrollView contentContainerStyle={styles.message}>
      <View role="alert">
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.advice}>{advice}</Text>
      </View>
      <View style={styles.actions}>
        {problem === 'refused' && <Action label={texts.settings} onPress={() => void links.openSettings()} />}
        <Action label={texts.retry} onPress={onRetry} />
      </View>
    </ScrollView>
  );
}

/**
 * `flexGrow` lets a short message fill the box and sit in its middle, while one that is too tall
 * for a small box can still be scrolled.
 */
const styles = StyleSheet.create({
  // Screens lay their hints over the top, and their panels and buttons over the bottom.
  message: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingTop: 64,
    paddingBottom: 140,
  },
  title: { color: 'white', fontFamily: 'Tarnel-Bold', fontSize: 18, textAlign: 'center', marginBottom: 8 },
  advice: { color: 'white', fontFamily: 'Tarnel-Regular', fontSize: 16, lineHeight: 22, textAlign: 'center' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  action: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: 'white',
  },
  actionLabel: { color: 'black', fontFamily: 'Tarnel-Bold', fontSize: 16 },
});
