import { useRef, useState } from 'react';
import { createWedge } from './wedge';

/**
 * On a phone a scan's keys go to the text field that has the focus. A field that must not take them tells here of
 * each key and of its submit key, which closes a scan: then it gets its former value back.
 * It must hear of every key, so it limits its text by itself and not with `maxLength`.
 */
export function useScanUndo<Value>(value: Value, putBack: (value: Value) => void) {
  const [feed] = useState(createWedge);
  const former = useRef(value);
  return {
    noteKey() {
      if (feed('0', Date.now()).isFirst) former.current = value;
    },
    /** Tells whether it closed a scan. */
    onSubmitEditing() {
      const isScan = !!feed('Enter', Date.now()).code;
      if (isScan) putBack(former.current);
      return isScan;
    },
  };
}
