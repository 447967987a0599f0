import type { System } from '../offers';
import type { Props, View } from './View';

interface Focus {
  readonly tag: number;
  /** What has come in through a field since it has the focus. */
  text: string;
  changes: number;
}

/** What the keys of a scanner or a keyboard need of the screen. */
export interface KeyTarget {
  /** The views that keys can reach now, in the tree's order. */
  readonly reachable: readonly View[];
  /** All that there are, in the tree's order. */
  readonly allViews: readonly View[];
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

/**
 * Who gets the keys. On Android something always does, once keys have come: whenever nothing has the focus, the first
 * view gets it that can. From a key until the next touch, these are buttons, too.
 */
export class Keys {
  /** Each of Android's windows keeps a focus of its own; an iPhone has one. */
  private readonly focuses = new Map<unknown, Focus>();
  private isTouched = true;
  /** The fields with `autoFocus` that have had it, which is once. */
  private readonly started = new Set<number>();

  constructor(
    private readonly system: System,
    private readonly screen: KeyTarget,
  ) {}

  private scopeOf(tag: number) {
    return this.system === 'android' ? this.screen.windowOf(tag) : 'all';
  }

  private get current() {
    for (const view of this.screen.reachable) {
      const focus = this.focuses.get(this.scopeOf(view.tag));
      if (focus?.tag === view.tag) return { focus, view };
    }
    return undefined;
  }

  get focusedField() {
    const view = this.current?.view;
    return view && isField(view) ? view : undefined;
  }

  /**
   * After each change: what is no longer in a window has lost the focus, and its code hears of that if it is left. As
   * views go before others come, the next focus is for one that `wasThere`.
   */
  update(wasThere: (tag: number) => boolean) {
    for (const [scope, { tag }] of this.focuses) {
      if (this.screen.windowOf(tag) !== 'none') continue;
      this.focuses.delete(scope);
      const left = this.screen.find(tag);
      if (left && isField(left)) this.screen.tellLater(left, 'topBlur');
      if (this.system === 'ios') continue;
      const rest = this.screen.allViews.filter(
        view => this.scopeOf(view.tag) === scope && wasThere(view.tag),
      );
      this.focusFirst(rest, this.screen.tellLater);
    }
    for (const view of this.screen.allViews) {
      const { tag, props } = view;
      if (!props.autoFocus || this.started.has(tag) || this.screen.windowOf(tag) === 'none') continue;
      this.started.add(tag);
      this.focus(view, this.screen.tellLater);
    }
  }

  leaveToTouch() {
    this.isTouched = true;
    for (const [scope, { tag }] of this.focuses) {
      const view = this.screen.find(tag);
      if (!view || !isField(view)) this.focuses.delete(scope);
    }
  }

  obey(view: View, command: string, args: readonly unknown[]) {
    if (command === 'focus') this.focus(view);
    const scope = this.scopeOf(view.tag);
    const focus = this.focuses.get(scope);
    if (focus?.tag !== view.tag) return;
    if (command === 'setTextAndSelection' && Number(args[0]) >= focus.changes)
      focus.text = String(args[1] ?? '');
    if (command === 'blur') this.blur(view);
  }

  private focus(view: View, tell: KeyTarget['tell'] = this.screen.tell) {
    const scope = this.scopeOf(view.tag);
    const former = this.focuses.get(scope);
    if (scope === 'none' || this.screen.windowOf(view.tag) === 'none' || former?.tag === view.tag) return;
    this.focuses.set(scope, { tag: view.tag, text: '', changes: 0 });
    const left = former && this.screen.find(former.tag);
    if (left && isField(left)) tell(left, 'topBlur');
    if (isField(view)) tell(view, 'topFocus');
  }

  private focusFirst(views: readonly View[], tell?: KeyTarget['tell']) {
    const first = views.find(view => isField(view) || (!this.isTouched && isFocusable(view)));
    if (first) this.focus(first, tell);
  }

  private blur(view: View) {
    this.focuses.delete(this.scopeOf(view.tag));
    this.screen.tell(view, 'topBlur');
    if (!this.isTouched) this.focusFirst(this.screen.reachable);
  }

  press(key: string, timeStamp: number) {
    const isEnter = key === '\n';
    if (this.system === 'android') {
      this.isTouched = false;
      if (!this.current) {
        this.focusFirst(this.screen.reachable);
        // It only found the focus.
        if (isEnter) return;
      }
    }
    const { current } = this;
    if (!current) return;
    const { focus, view } = current;
    if (!isField(view)) {
      if (isEnter && view.props.focusable) this.screen.act(view, 'topClick');
      return;
    }
    this.screen.act(view, 'topKeyPress', { timeStamp, key: isEnter ? 'Enter' : key });
    if (isEnter) {
      this.screen.act(view, 'topSubmitEditing', { timeStamp, text: focus.text });
      if (view.props.submitBehavior === 'blurAndSubmit') this.blur(view);
      return;
    }
    focus.text += key;
    this.screen.act(view, 'topChange', { timeStamp, text: focus.text, eventCount: ++focus.changes });
  }
}
