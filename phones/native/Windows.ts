import type { Engine } from './Engine';
import type { View } from './View';

/** What the app's tree has in place of a window: the system shows the children elsewhere. */
export interface Host {
  readonly view: View;
  /** The host whose window it lies in. Without one it lies in the app's own. */
  readonly parent?: number;
  /** False in a screen that is taken out of view. */
  readonly isAttached: boolean;
}

export type Hosts = ReadonlyMap<number, Host>;
export type Tell = (host: View, event: 'topShow' | 'topDismiss') => void;

/** How a system shows windows. */
export interface Windows {
  /** After each change of the views or of what is in view. */
  update(hosts: Hosts): void;
  /** The hosts' tags, from back to front. */
  readonly shown: readonly number[];
  /** Nothing takes a touch or a key now. */
  readonly isMoving: boolean;
  /** The system's page to sign in, above all else. Gives the way to take it down. */
  openSignInPage(): () => void;
}

/** ReactModalHostView: each window is a dialog of the system, on its own and at once. */
export class AndroidWindows implements Windows {
  readonly isMoving = false;
  private hosts: Hosts = new Map();
  private dialogs: readonly number[] = [];

  constructor(private readonly tell: Tell) {}

  get shown() {
    return this.dialogs;
  }

  update(hosts: Hosts) {
    const before = this.hosts;
    this.hosts = hosts;
    // It goes with its host, and also when that leaves the window.
    this.dialogs = this.dialogs.filter(tag => {
      const isDetached = before.get(tag)?.isAttached && !hosts.get(tag)?.isAttached;
      return hosts.has(tag) && !isDetached;
    });
    for (const [tag, { view, isAttached }] of hosts) {
      const old = before.get(tag);
      // Any change of a property shows it, even from a screen that is out of view.
      const isAsked = !old || old.view.props !== view.props || (isAttached && !old.isAttached);
      if (!isAsked || this.dialogs.includes(tag)) continue;
      this.dialogs = [...this.dialogs, tag];
      this.tell(view, 'topShow');
    }
  }

  /** A browser of its own, while the app is in the background. */
  openSignInPage = () => () => {};
}

/** How long windows take to come or go, by their `animationType`. */
const MOVE_MS: Readonly<Record<string, number>> = { fade: 350, slide: 500 };
const SIGN_IN_PAGE_MS = 450;
const NEVER_SHOWN_AFTER_MS = 5000;

const moveMsOf = ({ props }: View) => MOVE_MS[String(props.animationType)] ?? 0;

interface Controller {
  readonly tag: number;
  readonly name: string;
  readonly parent?: number;
  state: 'refused' | 'coming' | 'up' | 'leaving';
  /** What the host believes: it asks only once for each change of `visible`. */
  isPresented: boolean;
}

const SIGN_IN_PAGE = -1;

/**
 * RCTModalHostViewComponentView over UIKit: a window is presented by the one below it, which takes one at a time,
 * refuses others, and can't send it away while it moves or has one above itself. Nobody is told.
 */
export class IosWindows implements Windows {
  private hosts: Hosts = new Map();
  private readonly controllers = new Map<number, Controller>();

  constructor(
    private readonly engine: Engine,
    private readonly tell: Tell,
  ) {}

  get shown() {
    const tags: number[] = [];
    for (let top = this.above(); top; top = this.above(top.tag)) tags.push(top.tag);
    return tags;
  }

  get isMoving() {
    return [...this.controllers.values()].some(({ state }) => state === 'coming' || state === 'leaving');
  }

  private above(parent?: number) {
    return [...this.controllers.values()].find(one => one.parent === parent && one.state !== 'refused');
  }

  update(hosts: Hosts) {
    const depth = (tag?: number): number =>
      tag === undefined ? 0 : 1 + depth((hosts.get(tag) ?? this.hosts.get(tag))?.parent);
    // React Native takes children away before their parents.
    const unwanted = [...this.controllers.values()]
      .filter(
        ({ tag, isPresented }) => isPresented && tag !== SIGN_IN_PAGE && !hosts.get(tag)?.view.props.visible,
      )
      .sort((a, b) => depth(b.tag) - depth(a.tag));
    for (const controller of unwanted) {
      const host = hosts.get(controller.tag) ?? this.hosts.get(controller.tag);
      this.dismiss(controller, host ? moveMsOf(host.view) : 0);
    }
    this.hosts = hosts;
    for (const [tag, { view, parent, isAttached }] of hosts)
      if (isAttached && view.props.visible && !this.controllers.get(tag)?.isPresented)
        this.present(view, parent);
  }

  private present(view: View, parent?: number) {
    const { tag, props } = view;
    const moveMs = moveMsOf(view);
    const name = view.text.slice(0, 60) || String(props.testID);
    const isRefused =
      this.above(parent) || (parent !== undefined && this.controllers.get(parent)?.state !== 'up');
    // Without an animation it is there at once, and only the word comes later.
    const arrived = moveMs > 0 ? 'coming' : 'up';
    const state = isRefused ? 'refused' : arrived;
    const controller: Controller = { tag, name, parent, state, isPresented: true };
    this.controllers.set(tag, controller);
    if (isRefused) {
      this.engine.later(() => {
        if (this.controllers.get(tag) === controller && controller.isPresented)
          this.engine.faults.note(`iOS refused the window "${name}", and nobody asked for it again`);
      }, NEVER_SHOWN_AFTER_MS);
      return;
    }
    this.engine.later(() => {
      if (controller.state === 'coming') controller.state = 'up';
      this.tellHost(tag, 'topShow');
    }, moveMs);
  }

  private dismiss(controller: Controller, moveMs: number) {
    const { tag, name, state } = controller;
    controller.isPresented = false;
    if (state === 'refused') {
      this.controllers.delete(tag);
      return;
    }
    const above = this.above(tag);
    if (above || state !== 'up') {
      const reason = above ? `"${above.name}" was above it` : 'it was moving';
      this.engine.faults.note(`iOS keeps the window "${name}" for ever, as ${reason} when it was to go`);
      return;
    }
    controller.state = 'leaving';
    this.engine.later(() => {
      if (this.controllers.get(tag) === controller) this.controllers.delete(tag);
      this.tellHost(tag, 'topDismiss');
    }, moveMs);
  }

  private tellHost(tag: number, event: Parameters<Tell>[1]) {
    const host = this.hosts.get(tag);
    if (host) this.tell(host.view, event);
  }

  /** It tells the app of its end when it begins to leave. */
  openSignInPage() {
    const page: Controller = {
      tag: SIGN_IN_PAGE,
      name: 'the sign-in page',
      state: 'up',
      isPresented: true,
    };
    this.controllers.set(SIGN_IN_PAGE, page);
    return () => {
      page.state = 'leaving';
      this.engine.later(() => this.controllers.delete(SIGN_IN_PAGE), SIGN_IN_PAGE_MS);
    };
  }
}
