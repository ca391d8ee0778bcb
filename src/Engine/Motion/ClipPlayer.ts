import { stages } from '../Base/Steps';
import { Component, type Fields } from '../Scene/Component';
import type { Node } from '../Scene/Node';
import type { ClipProperty, ClipSet } from './ClipSet';
import { Playhead } from './Playhead';
import type { Track } from './Track';

/** What a player emits on its node, with the clip's name and, for marks, the name of the mark. */
export const ClipEvent = {
  /** A pass of the clip is over. */
  Finished: 'clip-finished',
  Marked: 'clip-marked',
} as const;

interface Binding {
  node: Node;
  property: ClipProperty;
  track: Track;
}

/** Plays clips that move the nodes beneath its own. One clip runs at a time, while the node is live. */
export class ClipPlayer extends Component {
  static override readonly type = 'ClipPlayer';
  static override readonly fields: Fields = { clips: 'clip', defaultClip: 'value', playOnLoad: 'value' };

  clips: ClipSet | null = null;
  defaultClip = '';
  /** Whether the default clip begins by itself when the node first comes into the scene. */
  playOnLoad = false;

  /** The name of the running clip, "" when none runs. */
  playing = '';

  private loaded = false;
  private playhead: Playhead | null = null;
  private bindings: Binding[] = [];

  /** Begins a clip, the default one if not named, with its first picture shown at once. */
  play(name = this.defaultClip): void {
    const clip = this.clips?.get(name);
    if (!clip) return;
    this.playing = name;
    this.playhead = new Playhead(clip.duration, clip.loop, clip.events);
    this.bindings = [];
    for (const { path, property, track } of clip.tracks) {
      const node = path ? this.node.find(path) : this.node;
      if (node) this.bindings.push({ node, property, track });
    }
    this.show(0);
  }

  /** Ends the clip where it is. */
  stop(): void {
    this.playing = '';
    this.playhead = null;
  }

  override onLive(): void {
    stages.motion.add(this);
    if (this.playOnLoad && !this.loaded) this.play();
    this.loaded = true;
  }

  override onIdle(): void {
    stages.motion.remove(this);
  }

  step(dt: number): void {
    const { playhead, playing } = this;
    if (!playhead) return;
    const moments = playhead.advance(dt);
    this.show(playhead.time);
    if (playhead.finished) this.stop();
    for (const name of moments) {
      if (name === null) this.node.emit(ClipEvent.Finished, playing);
      else this.node.emit(ClipEvent.Marked, playing, name);
    }
  }

  private show(time: number): void {
    for (const { node, property, track } of this.bindings) {
      const value = track.at(time);
      if (property === 'active') node.active = value > 0;
      else node[property] = value;
    }
  }
}
