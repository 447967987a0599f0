import { setImmediate } from 'node:timers/promises';
import type { System } from '../offers';
import type { Callback, Engine } from './Engine';

export type Props = Readonly<Record<string, unknown>>;

const WIDTH = 390;
const HEIGHT = 844;

/** One view as React committed it. A change makes a new one with the same tag. */
export class View {
  constructor(
    readonly tag: number,
    readonly type: string,
    readonly props: Props,
    /** What React knows it by. */
    readonly fiber: object,
    readonly children: View[] = [],
  ) {
    // As objects of the native side do, it claims to have every name. The animation library goes by that.
    // biome-ignore lint/correctness/noConstructorReturn: it is the same view.
    return new Proxy(this, { has: () => true, getPrototypeOf: () => null });
  }

  get text(): string {
    return this.type === 'RCTRawText'
      ? String(this.props.text)
      : this.children.map(child => child.text).join('');
  }

  change(props?: Props, children: readonly View[] = []) {
    return new View(this.tag, this.type, { ...this.props, ...props }, this.fiber, [...children]);
  }
}

const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.visible === false ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

const isDisabled = ({ props }: View) =>
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

const isWindow = ({ type }: View) => type === 'RCTModalHostView';

/** All views, from back to front, but for those that are left out with all that they hold. */
const flatten = (views: readonly View[], isLeftOut: (view: View) => boolean = () => false): View[] =>
  views.flatMap(view => (isLeftOut(view) ? [] : [view, ...flatten(view.children, isLeftOut)]));

const windowsIn = (views: readonly View[]): View[] =>
  views.flatMap(view => (isWindow(view) ? [view] : windowsIn(view.children)));

const PRIORITY = { discrete: 2, default: 32 };

/** Between two keys that come in one go, as a scanner's do. */
const KEY_GAP_MS = 5;

/** The native half of React Native's renderer. It has no layout: every view is as large as the screen. */
export class Screen {
  private surface: readonly View[] = [];
  private dispatch: Callback = () => {};
  private priority = PRIORITY.default;
  /** The field that gets the keys. */
  private focus?: { readonly tag: number; text: string; changes: number };

  constructor(
    private readonly engine: Engine,
    private readonly system: System,
  ) {
    const answerSize = (answer: Callback) => answer(...([0, 0, WIDTH, HEIGHT, 0, 0] as never[]));
    engine.globals.nativeFabricUIManager = {
      createNode: (tag: number, type: string, _surface: number, props: Props, fiber: object) =>
        new View(tag, type, { ...props }, fiber),
      cloneNodeWithNewChildren: (view: View) => view.change(),
      cloneNodeWithNewProps: (view: View, props: Props) => view.change(props, view.children),
      cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => view.change(props),
      appendChild: (parent: View, child: View) => void parent.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      completeRoot: (_surface: number, views: readonly View[]) => this.commit(views),
      measure: (_view: View, answer: Callback) => answerSize(answer),
      measureInWindow: (_view: View, answer: Callback) => answerSize(answer),
      measureLayout: (_view: View, _other: View, _fail: Callback, answer: Callback) => answerSize(answer),
      dispatchCommand: (view: View, command: string, args: readonly unknown[]) =>
        this.obey(view, command, args),
      setIsJSResponder() {},
      sendAccessibilityEvent() {},
      configureNextLayoutAnimation() {},
      registerEventHandler: (dispatch: Callback) => {
        this.dispatch = dispatch;
      },
      unstable_DefaultEventPriority: PRIORITY.default,
      unstable_DiscreteEventPriority: PRIORITY.discrete,
      unstable_getCurrentEventPriority: () => this.priority,
    };
  }

  /** Also what other screens cover. */
  get allViews() {
    return flatten(this.surface);
  }

  get visibleViews() {
    return flatten(this.surface, isHidden);
  }

  /** Fingers and keys reach the topmost window only. */
  private get front() {
    const window = this.visibleViews.findLast(isWindow);
    return window ? [window] : this.surface;
  }

  get pressableViews() {
    return flatten(this.front, view => isHidden(view) || isDisabled(view));
  }

  get focusedField() {
    return flatten(this.front).find(({ tag }) => tag === this.focus?.tag);
  }

  touch(view: View) {
    const touch = { identifier: 0, target: view.tag, pageX: 0, pageY: 0, locationX: 0, locationY: 0 };
    this.act(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    this.act(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  async type(keys: string) {
    let timeStamp = Date.now();
    for (const key of keys) {
      this.pressKey(key, timeStamp);
      timeStamp += KEY_GAP_MS;
      // The app answers each key before the next, and may take longer than a scanner would.
      await setImmediate();
    }
  }

  private pressKey(key: string, timeStamp: number) {
    const { focus, focusedField: field } = this;
    if (!focus || !field) return;
    const isEnter = key === '\n';
    this.act(field, 'topKeyPress', { timeStamp, key: isEnter ? 'Enter' : key });
    if (isEnter) {
      this.act(field, 'topSubmitEditing', { timeStamp, text: focus.text });
      if (field.props.submitBehavior === 'blurAndSubmit') this.blur(field);
      return;
    }
    focus.text += key;
    this.act(field, 'topChange', { timeStamp, text: focus.text, eventCount: ++focus.changes });
  }

  /** Android's back key. An open window gets it in place of the app. */
  pressBack() {
    const window = this.visibleViews.findLast(isWindow);
    if (window) this.act(window, 'topRequestClose');
    else this.engine.emit('hardwareBackPress');
  }

  /** Tells of something that the person did, which the app answers before all else. */
  private act(view: View, event: string, details?: Props) {
    this.priority = PRIORITY.discrete;
    this.tell(view, event, details);
    this.priority = PRIORITY.default;
  }

  private tell(view: View, event: string, details?: Props) {
    const happened: unknown[] = [view.fiber, event, { target: view.tag, ...details }];
    this.engine.enter(this.dispatch, ...(happened as never[]));
  }

  private obey(view: View, command: string, args: readonly unknown[]) {
    if (command === 'focus') {
      this.focus = { tag: view.tag, text: '', changes: 0 };
      this.tell(view, 'topFocus');
    }
    if (this.focus?.tag !== view.tag) return;
    if (command === 'setTextAndSelection' && Number(args[0]) >= this.focus.changes)
      this.focus.text = String(args[1] ?? '');
    if (command === 'blur') this.blur(view);
  }

  private blur(view: View) {
    this.focus = undefined;
    this.tell(view, 'topBlur');
  }

  private commit(views: readonly View[]) {
    const before = new Map(this.allViews.map(view => [view.tag, view]));
    this.surface = views;
    const [first, second] = windowsIn(views);
    if (this.system === 'ios' && second)
      this.engine.faults.report(
        `iOS shows no window beside another: "${second.text}" beside "${first?.text}"`,
      );
    this.engine.later(() => {
      for (const view of this.allViews) {
        const old = before.get(view.tag);
        if (!old) this.layOut(view);
        // iOS tells when a window has gone, and sheets wait for that.
        if (old && isWindow(view) && old.props.visible && !view.props.visible) this.tell(view, 'topDismiss');
      }
    });
  }

  private layOut(view: View) {
    const frame = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
    if (view.props.onLayout) this.tell(view, 'topLayout', { layout: frame });
    if (view.type === 'RNCSafeAreaProvider')
      this.tell(view, 'topInsetsChange', { insets: { top: 24, bottom: 16, left: 0, right: 0 }, frame });
    if (isWindow(view)) this.tell(view, 'topShow');
  }
}
