/*
 * Plays a file through an expo-video player and turns the player's events into the callbacks of
 * the props. The player is steered from two sides: an effect follows `paused`, and the handle's
 * `seek` sets the time directly.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import type { VideoProps } from './types';

const PROGRESS_INTERVAL_SECONDS = 0.25;

function seek(player: VideoPlayer, seconds: number) {
  player.currentTime = seconds;
}

export function Video({ uri, paused, style, testID, ref, ...events }: VideoProps) {
  const player = useVideoPlayer(uri, created => {
    created.timeUpdateEventInterval = PROGRESS_INTERVAL_SECONDS;
  });
  useImperativeHandle(ref, () => ({ seek: seconds => seek(player, seconds) }));

  useEffect(() => {
    if (paused) return player.pause();
    // Playing on from the end would show nothing more, so a file that stands at 12 of 12 seconds
    // goes back to 0 first. The check for a positive duration keeps 0 of 0 from counting as the
    // end.
    if (player.duration > 0 && player.currentTime >= player.duration) seek(player, 0);
    player.play();
  }, [player, paused]);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'loading') events.onLoadStart();
    if (status === 'readyToPlay') events.onLoad({ duration: player.duration });
    if (status === 'error') events.onError();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => events.onProgress({ currentTime }));
  useEventListener(player, 'playToEnd', () => events.onEnd());

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="contain"
      // Android's default surface would show through the controls that lie over it.
      surfaceType="textureView"
      style={style}
      testID={testID}
    />
  );
}
