/*
 * Shows the camera's picture in a video element and looks for a barcode in it at most five times a
 * second. On mount, one effect opens the camera, gives the stream to the element, loads the
 * decoder and loops until unmount; whatever throws on the way ends the loop and becomes a reported
 * problem. A second effect waits for the track and then follows the torch setting.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { CameraProblem, CameraProps } from './types';

// Not expo-camera's browser view: that one keeps its first listener for ever, and leaves the camera on
// when it closes while the person is still being asked.

const READ_INTERVAL_MS = 200;

const fillParent = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

const PROBLEMS: Readonly<Record<string, CameraProblem>> = {
  NotAllowedError: 'refused',
  SecurityError: 'refused',
  NotFoundError: 'missing',
  NotSupportedError: 'missing',
  // Another program has it.
  NotReadableError: 'missing',
};

async function openCamera() {
  // Pages without HTTPS are given no devices.
  if (!navigator.mediaDevices) throw new DOMException('This page has no camera', 'NotFoundError');
  // Both wishes are ideals and not demands, so a laptop with only a front camera still gives a
  // picture.
  return navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 } },
  });
}

export function Camera({ isTorchOn, onRead, onProblem }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [track, setTrack] = useState<MediaStreamTrack>();
  const read = useEffectEvent(onRead);
  const report = useEffectEvent(onProblem);

  useEffect(() => {
    let shown = true;
    let opened: MediaStreamTrack | undefined;

    async function scan(picture: HTMLVideoElement) {
      const stream = await openCamera();
      [opened] = stream.getVideoTracks();
      // The person may answer after the unmount, when the cleanup found nothing to stop yet.
      // Without this the camera would stay on.
      if (!shown) return opened?.stop();
      // Browsers send `ended` when the device goes, not after our own `stop()`, so an unmount
      // reports nothing.
      opened?.addEventListener('ended', () => report('missing', 'The camera was disconnected'));
      picture.srcObject = stream;
      setTrack(opened);

      const decoder = await (await import('./decoder.web')).loadDecoder();
      while (shown) {
        // Until the first frame has arrived there is nothing to decode, and the round is skipped.
        const [found] = picture.readyState >= picture.HAVE_CURRENT_DATA ? await decoder.detect(picture) : [];
        if (found && shown) read(found.format, found.rawValue);
        await new Promise(resolve => setTimeout(resolve, READ_INTERVAL_MS));
      }
    }

    // A name that the table lacks, as when the decoder cannot be loaded, counts as `failed`.
    if (video.current)
      scan(video.current).catch(error => shown && report(PROBLEMS[error?.name] ?? 'failed', String(error)));
    return () => {
      shown = false;
      opened?.stop();
    };
  }, []);

  useEffect(() => {
    if (!track || !('torch' in (track.getCapabilities?.() ?? {}))) return;
    track.applyConstraints({ advanced: [{ torch: isTorchOn } as MediaTrackConstraintSet] }).catch(() => {});
  }, [track, isTorchOn]);

  return <video ref={video} autoPlay playsInline muted style={fillParent} />;
}
