import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoProps } from './types';

const fillParent = { width: '100%', height: '100%', objectFit: 'contain' } as const;

export function Video({ uri, paused, style, testID, ref, ...events }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  useEffect(() => {
    if (paused) video.current?.pause();
    // It also rejects when a pause overtakes it. A file that cannot be played is told by the error event.
    else video.current?.play().catch(() => {});
  }, [paused]);

  return (
    <View style={style}>
      {/* biome-ignore lint/a11y/useMediaCaption: the services send no captions */}
      <video
        ref={video}
        src={uri}
        playsInline
        onLoadStart={events.onLoadStart}
        onLoadedMetadata={({ currentTarget: { duration } }) =>
          events.onLoad({ duration: Number.isFinite(duration) ? duration : undefined })
        }
        onTimeUpdate={({ currentTarget: { currentTime } }) => events.onProgress({ currentTime })}
        onError={events.onError}
        onEnded={events.onEnd}
        data-testid={testID}
        style={fillParent}
      />
    </View>
  );
}
