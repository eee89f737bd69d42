import { base64ToFloat, downsampleFloat, parsePcmRate } from "./sound";

declare global {
  interface Window {
    AudioContext?: typeof AudioContext;
    /** What older browsers call it. */
    webkitAudioContext: typeof AudioContext;
  }
}

/** Begins with this much in hand, so that a late piece leaves no gap. */
const SECONDS_IN_HAND = 0.2;

/** Plays what arrives in pieces without gaps, on the clock of the sound card. */
export class PcmQueuePlayer {
  private context: AudioContext | null = null;
  private waiting: Float32Array[] = [];
  private scheduled: AudioBufferSourceNode[] = [];
  /** Samples that wait or still play. */
  private queued = 0;
  private primed = false;
  private nextStart = 0;
  /** Tells the pieces of before a reset from those after it. */
  private epoch = 0;
  private isResting = false;

  open(): AudioContext {
    if (!this.context) {
      this.context = new (window.AudioContext || window.webkitAudioContext)();
      this.context.onstatechange = () => this.pump();
    }
    return this.context;
  }

  /** Browsers let a page sound only once it was touched, and refuse before that. */
  resume(): Promise<void> {
    const context = this.open();
    return Promise.resolve(this.isResting ? context.suspend() : context.resume()).catch(() => {});
  }

  /** Stands still, or goes on where it stood: what comes meanwhile waits. */
  rest(isResting: boolean): void {
    this.isResting = isResting;
    this.resume();
  }

  enqueue(data: string, mimeType: string): void {
    const context = this.open();
    const heard = base64ToFloat(data);
    if (heard.length === 0) return;
    const samples = downsampleFloat(heard, parsePcmRate(mimeType), context.sampleRate);
    this.waiting.push(samples);
    this.queued += samples.length;
    if (context.state === "running") this.pump();
    else this.resume().then(() => this.pump());
  }

  private pump() {
    const { context } = this;
    if (context?.state !== "running") return;
    if (!this.primed && this.queued < Math.floor(SECONDS_IN_HAND * context.sampleRate)) return;
    this.primed = true;
    this.nextStart = Math.max(this.nextStart, context.currentTime);
    for (const samples of this.waiting.splice(0)) this.schedule(context, samples);
  }

  private schedule(context: AudioContext, samples: Float32Array) {
    const buffer = context.createBuffer(1, samples.length, context.sampleRate);
    buffer.getChannelData(0).set(samples);
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.connect(context.destination);
    source.start(this.nextStart);
    this.nextStart += buffer.duration;
    this.scheduled.push(source);
    const { epoch } = this;
    source.onended = () => {
      if (epoch !== this.epoch) return;
      this.queued = Math.max(0, this.queued - samples.length);
      this.scheduled.splice(this.scheduled.indexOf(source), 1);
    };
  }

  audible(): boolean {
    return !!this.context && this.primed && this.nextStart > this.context.currentTime + 0.03;
  }

  resetSchedule(): void {
    this.epoch += 1;
    this.waiting = [];
    this.queued = 0;
    this.primed = false;
    this.nextStart = 0;
    for (const source of this.scheduled.splice(0)) {
      try {
        source.stop();
      } catch {}
    }
  }

  close(): void {
    this.resetSchedule();
    if (this.context) Promise.resolve(this.context.close()).catch(() => {});
    this.context = null;
  }
}
