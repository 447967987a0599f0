import { useEffect, useEffectEvent } from 'react';
import { codes } from '../scanKeys/codes';
import type { ScanKeys } from '../scanKeys/types';
import type { CameraProblem, CameraProps } from '../scannerView/types';

const cameras = new Set<() => CameraProps>();

export function Camera(props: CameraProps) {
  const getProps = useEffectEvent(() => props);
  useEffect(() => {
    const camera = () => getProps();
    cameras.add(camera);
    return () => void cameras.delete(camera);
  }, []);
  return null;
}

export const scanKeys: ScanKeys = { listen: codes.listen };

export const ScanKeysField = () => null;

const openCameras = () => [...cameras].map(camera => camera());

/** The camera and the hardware scanner of a unit test. Wrap what changes a screen in `act`. */
export const fakeScanner = {
  /** Holds a code before the camera. The view's throttle applies: move the (fake) clock between two reads. */
  showToCamera(value: string, type = 'UPC A') {
    if (cameras.size === 0) throw new Error('No camera is open');
    for (const { onRead } of openCameras()) onRead(type, value);
  },

  breakCamera(problem: CameraProblem = 'failed') {
    for (const { onProblem } of openCameras()) onProblem(problem, 'Broken by a test');
  },

  isCameraOpen: () => cameras.size > 0,
  isTorchOn: () => openCameras().some(camera => camera.isTorchOn),

  /** A scan with the hardware scanner; the symbology follows from the code's shape. */
  pullTrigger: codes.send,
  isListening: codes.hasListener,
};
