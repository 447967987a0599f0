import type { System } from '../offers';
import type { Props, View } from './View';

interface FocusedField {
  readonly tag: number;
  text: string;
  changes: number;
}

/** What the keys of a scanner or a keyboard need of the screen. */
export interface KeyTarget {
  /** The views that keys can reach now, in the tree's order. */
  readonly reachable: readonly View[];
  /** The window in which a view is shown, or 'none'. */
  windowOf(tag: number): number | 'app' | 'none';
  find(tag: number): View | undefined;
  /** Tells of something that the person did. */
  act(view: View, event: string, details?: Props): void;
  tell(view: View, event: string): void;
  /** As the native side does after a change of the views, which the app must have finished first. */
  tellLater(view: View, event: string): void;
}

const isField = ({ type }: View) => /TextInput/.test(type);
const isFocusable = ({ props }: View) => props.focusable === true || props.accessible === true;

/** Who gets the keys. */
export class Keys {
  /** Each of Android's windows keeps a focus of its own; an iPhone has one. */
  private readonly fields = new Map<unknown, FocusedField>();
  /** On Android also a button can have the focus, from the first key until the next touch. */
  private button?: number;

  constructor(
    private readonly system: System,
    private readonly screen: KeyTarget,
  ) {}

  private scopeOf(tag: number) {
    return this.system === 'android' ? this.screen.windowOf(tag) : 'all';
  }

  private get current() {
    for (const view of this.screen.reachable) {
      const field = this.fields.get(this.scopeOf(view.tag));
      if (field?.tag === view.tag) return { field, view };
    }
    return undefined;
  }

  get focusedField() {
    return this.current?.view;
  }

  /** After each change: a field that is no longer in a window has lost the focus. Its code hears of it if it is left. */
  update() {
    for (const [scope, { tag }] of this.fields) {
      if (this.screen.windowOf(tag) !== 'none') continue;
      this.fields.delete(scope);
      const left = this.screen.find(tag);
      if (left) this.screen.tellLater(left, 'topBlur');
    }
  }

  leaveToTouch() {
    this.button = undefined;
  }

  obey(view: View, command: string, args: readonly unknown[]) {
    if (command === 'focus') this.focus(view);
    const scope = this.scopeOf(view.tag);
    const field = this.fields.get(scope);
    if (field?.tag !== view.tag) return;
    if (command === 'setTextAndSelection' && Number(args[0]) >= field.changes)
      field.text = String(args[1] ?? '');
    if (command === 'blur') this.blur(view);
  }

  private focus(view: View) {
    const scope = this.scopeOf(view.tag);
    const former = this.fields.get(scope);
    if (scope === 'none' || this.screen.windowOf(view.tag) === 'none' || former?.tag === view.tag) return;
    this.fields.set(scope, { tag: view.tag, text: '', changes: 0 });
    const left = former && this.screen.find(former.tag);
    if (left) this.screen.tell(left, 'topBlur');
    this.screen.tell(view, 'topFocus');
  }

  private blur(view: View) {
    this.fields.delete(this.scopeOf(view.tag));
    this.screen.tell(view, 'topBlur');
  }

  press(key: string, timeStamp: number) {
    const { current } = this;
    if (!current) return this.system === 'android' && this.pressWithoutField(key, timeStamp);
    const { field, view } = current;
    const isEnter = key === '\n';
    this.screen.act(view, 'topKeyPress', { timeStamp, key: isEnter ? 'Enter' : key });
    if (isEnter) {
      this.screen.act(view, 'topSubmitEditing', { timeStamp, text: field.text });
      if (view.props.submitBehavior === 'blurAndSubmit') this.blur(view);
      return;
    }
    field.text += key;
    this.screen.act(view, 'topChange', { timeStamp, text: field.text, eventCount: ++field.changes });
  }

  /** Android then gives the focus to the first view that can have it, where Enter presses a button. */
  private pressWithoutField(key: string, timeStamp: number) {
    const views = this.screen.reachable;
    const isEnter = key === '\n';
    const button = views.find(({ tag }) => tag === this.button);
    if (button) {
      if (isEnter && button.props.focusable) this.screen.act(button, 'topClick');
      return;
    }
    const first = views.find(view => isField(view) || isFocusable(view));
    if (!first) return;
    if (isField(first)) {
      this.focus(first);
      if (!isEnter) this.press(key, timeStamp);
    } else this.button = first.tag;
  }
}
