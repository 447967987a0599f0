/*
 * Plays one video in a modal window and owns the playback state that the overlay and the video
 * share. Events from the video and presses on the controls both end in `change`, which merges a
 * few fields into that state; the next render hands it to both. Seeking is the exception, as it
 * also calls the video directly through its ref.
 */
import { useIsFocused } from '@react-navigation/native';
import { Video, type VideoHandle } from '@velmora/platform/video';
import { ModalWindow } from '@velmora/xnr-shared-components/ModalWindow';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ModalProps } from '../../routes';
import { logTelemtetryEvent } from '../../services/reporting';
import { ControlOverlay } from './ControlOverlay';

export function VideoPlayer({ navigation, route: { params } }: ModalProps<'VideoPlayer'>) {
  const isFocused = useIsFocused();
  const video = useRef<VideoHandle>(null);
  // `paused` starts false, so playback needs no press to begin. The duration stays 0 until
  // `onLoad` reports it.
  const [state, setState] = useState({
    loading: true,
    paused: false,
    error: false,
    duration: 0,
    currentTime: 0,
  });
  // Merges into the latest state, not the rendered one, so two events before the next render don't
  // undo each other.
  const change = (fields: Partial<typeof state>) => setState(old => ({ ...old, ...fields }));

  function setPaused(paused: boolean) {
    change({ paused });
    logTelemtetryEvent(paused ? 'video_pause_pressed' : 'video_play_pressed');
  }

  function onSeek(currentTime: number) {
    // Shows the target before the video next reports progress. A seek also resumes a paused video,
    // unless it lands in the last fraction of a second: with a duration of 90.5, seeking to 90.5
    // pauses and seeking to 90 plays.
    change({ currentTime, paused: currentTime > Math.floor(state.duration) });
    video.current?.seek(currentTime);
    logTelemtetryEvent('video_seek_dragged');
  }

  function onClose() {
    // Asked at the moment of the press, so a second press during the closing animation neither
    // goes back twice nor logs twice.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    logTelemtetryEvent('video_close_pressed');
  }

  // A failure clears `loading` as well, because the overlay puts its spinner before the error. A
  // progress report of 0 or without a time is dropped and leaves the shown time alone.
  return (
    <ModalWindow
      visible={isFocused}
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      accessibilityLabel={params.title}
      onRequestClose={onClose}
    >
      <ControlOverlay
        {...state}
        title={params.title}
        onPause={() => setPaused(true)}
        onPlay={() => setPaused(false)}
        onSeek={onSeek}
        onClose={onClose}
      >
        <Video
          ref={video}
          testID="video"
          uri={params.url}
          paused={state.paused}
          onLoadStart={() => change({ loading: true })}
          onLoad={({ duration = 0 }) => change({ duration, loading: false })}
          onProgress={({ currentTime }) => currentTime && change({ currentTime })}
          onError={() => change({ error: true, loading: false })}
          onEnd={() => change({ paused: true })}
          style={StyleSheet.absoluteFill}
        />
      </ControlOverlay>
    </ModalWindow>
  );
}
