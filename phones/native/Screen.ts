import { setImmediate } from 'node:timers/promises';
import type { System } from '../offers';
import type { Animations } from './Animations';
import type { Callback, Engine } from './Engine';
import { Keys, type KeyTarget } from './Keys';
import { flatten, type Props, View } from './View';
import { AndroidWindows, type Host, type Hosts, IosWindows, type Windows } from './Windows';

const WIDTH = 390;
const HEIGHT = 844;

const isGone = ({ props }: View) => props.display === 'none';

const isHidden = (view: View) =>
  isGone(view) ||
  view.props.accessibilityElementsHidden === true ||
  view.props.importantForAccessibility === 'no-hide-descendants';

const isDisabled = ({ props }: View) =>
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

const isHost = ({ type }: View) => type === 'RCTModalHostView';

const PRIORITY = { discrete: 2, default: 32 };

/** Between two keys that come in one go, as a scanner's do. */
const KEY_GAP_MS = 5;

/** The native half of React Native's renderer. It has no layout: every view is as large as the screen. */
export class Screen implements KeyTarget {
  private surface: readonly View[] = [];
  private hosts: Hosts = new Map();
  /** In which window each view is shown, for those that are in one. */
  private places: ReadonlyMap<number, number | 'app'> = new Map();
  private dispatch: Callback = () => {};
  private priority = PRIORITY.default;
  private readonly windows: Windows;
  private readonly keys: Keys;

  constructor(
    private readonly engine: Engine,
    system: System,
    private readonly animations: Animations,
  ) {
    this.windows =
      system === 'ios' ? new IosWindows(engine, this.tellLater) : new AndroidWindows(this.tellLater);
    this.keys = new Keys(system, this);
    animations.onChange = () => this.update();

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
        this.keys.obey(view, command, args),
      findShadowNodeByTag_DEPRECATED: (tag: number) => this.find(tag) ?? null,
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

  /** Also what other screens cover, and what is out of view. */
  get allViews() {
    return flatten(this.surface);
  }

  find(tag: number) {
    return this.allViews.find(view => view.tag === tag);
  }

  windowOf(tag: number) {
    return this.places.get(tag) ?? 'none';
  }

  /** The library for screens takes those out of the window that others cover. */
  private isOutOfView = (view: View) => {
    if (!/^RNS(Modal)?Screen$/.test(view.type)) return false;
    return (this.animations.propOf(view.tag, 'activityState') ?? view.props.activityState) === 0;
  };

  /** What one window shows, from back to front. Its inner windows are windows of their own. */
  private viewsIn(window: number | 'app', isLeftOut: (view: View) => boolean = isGone) {
    const host = window === 'app' ? undefined : this.hosts.get(window)?.view;
    const views = host?.children ?? this.surface;
    const content = flatten(views, view => isHost(view) || this.isOutOfView(view) || isLeftOut(view));
    return host ? [host, ...content] : content;
  }

  private get shownWindows() {
    return ['app' as const, ...this.windows.shown];
  }

  /** Fingers and keys reach the topmost window only, and none while one moves. */
  private get front() {
    return this.windows.isMoving ? undefined : this.shownWindows.at(-1);
  }

  get visibleViews() {
    return this.shownWindows.flatMap(window => this.viewsIn(window, isHidden));
  }

  get pressableViews() {
    const { front } = this;
    return front === undefined ? [] : this.viewsIn(front, view => isHidden(view) || isDisabled(view));
  }

  get reachable() {
    const { front } = this;
    return front === undefined ? [] : this.viewsIn(front);
  }

  get focusedField() {
    return this.keys.focusedField;
  }

  openSignInPage = () => this.windows.openSignInPage();

  touch(view: View) {
    this.keys.leaveToTouch();
    const touch = { identifier: 0, target: view.tag, pageX: 0, pageY: 0, locationX: 0, locationY: 0 };
    this.act(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    this.act(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  async type(keys: string) {
    let timeStamp = Date.now();
    for (const key of keys) {
      this.keys.press(key, timeStamp);
      timeStamp += KEY_GAP_MS;
      // The app answers each key before the next, and may take longer than a scanner would.
      await setImmediate();
    }
  }

  /** Android's back key. An open window gets it in place of the app. */
  pressBack() {
    const { front } = this;
    const host = typeof front === 'number' ? this.hosts.get(front) : undefined;
    if (host) this.act(host.view, 'topRequestClose');
    else this.engine.emit('hardwareBackPress');
  }

  /** Tells of something that the person did, which the app answers before all else. */
  act(view: View, event: string, details?: Props) {
    this.priority = PRIORITY.discrete;
    this.tell(view, event, details);
    this.priority = PRIORITY.default;
  }

  tell = (view: View, event: string, details?: Props) => {
    const happened: unknown[] = [view.fiber, event, { target: view.tag, ...details }];
    this.engine.enter(this.dispatch, ...(happened as never[]));
  };

  tellLater = (view: View, event: string) => void this.engine.later(() => this.tell(view, event));

  private commit(views: readonly View[]) {
    const before = new Set(this.allViews.map(({ tag }) => tag));
    this.surface = views;
    this.update();
    this.engine.later(() => {
      for (const view of this.allViews) if (!before.has(view.tag)) this.layOut(view);
    });
  }

  /** After each change of the views, or of which screens are in view. */
  private update() {
    const before = this.places;
    this.hosts = this.findHosts(this.surface);
    this.windows.update(this.hosts);
    this.places = new Map(
      this.shownWindows.flatMap(window => this.viewsIn(window).map(({ tag }) => [tag, window] as const)),
    );
    this.keys.update(tag => before.has(tag));
  }

  private findHosts(
    views: readonly View[],
    parent?: number,
    isAttached = true,
    found = new Map<number, Host>(),
  ): Hosts {
    for (const view of views) {
      const isInView = isAttached && !this.isOutOfView(view);
      if (isHost(view)) found.set(view.tag, { view, parent, isAttached: isInView });
      // A window's content is in that window, wherever its host is.
      if (isHost(view)) this.findHosts(view.children, view.tag, true, found);
      else this.findHosts(view.children, parent, isInView, found);
    }
    return found;
  }

  private layOut(view: View) {
    const frame = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
    if (view.props.onLayout) this.tell(view, 'topLayout', { layout: frame });
    if (view.type === 'RNCSafeAreaProvider')
      this.tell(view, 'topInsetsChange', { insets: { top: 24, bottom: 16, left: 0, right: 0 }, frame });
  }
}
