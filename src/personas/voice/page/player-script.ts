/** Plays what arrives in pieces without gaps, on the clock of the sound card. */
export const PLAYER_SCRIPT = `
  // Begins with this much in hand, so that a late piece leaves no gap.
  const SECONDS_IN_HAND = 0.2;

  class PcmQueuePlayer {
    constructor() {
      this.context = null;
      this.scheduled = [];
      // Tells the pieces of before a reset from those after it.
      this.epoch = 0;
      this.resetSchedule();
    }

    open() {
      if (!this.context) {
        this.context = new (window.AudioContext || window.webkitAudioContext)();
        this.context.onstatechange = () => this.pump();
      }
      return this.context;
    }

    // Browsers let a page sound only once it was touched, and refuse before that.
    resume() {
      return Promise.resolve(this.open().resume()).catch(() => {});
    }

    enqueue(data, mimeType) {
      const context = this.open();
      const heard = base64ToFloat(data);
      if (heard.length === 0) return;
      const samples = downsampleFloat(heard, parsePcmRate(mimeType), context.sampleRate);
      this.waiting.push(samples);
      this.queued += samples.length;
      if (context.state === "running") this.pump();
      else this.resume().then(() => this.pump());
    }

    pump() {
      const context = this.context;
      if (!context || context.state !== "running") return;
      if (!this.primed && this.queued < Math.floor(SECONDS_IN_HAND * context.sampleRate)) return;
      this.primed = true;
      this.nextStart = Math.max(this.nextStart, context.currentTime);
      this.waiting.splice(0).forEach((samples) => this.schedule(samples));
    }

    schedule(samples) {
      const buffer = this.context.createBuffer(1, samples.length, this.context.sampleRate);
      buffer.getChannelData(0).set(samples);
      const source = this.context.createBufferSource();
      source.buffer = buffer;
      source.connect(this.context.destination);
      source.start(this.nextStart);
      this.nextStart += buffer.duration;
      this.scheduled.push(source);
      const epoch = this.epoch;
      source.onended = () => {
        if (epoch !== this.epoch) return;
        this.queued = Math.max(0, this.queued - samples.length);
        this.scheduled.splice(this.scheduled.indexOf(source), 1);
      };
    }

    audible() {
      return Boolean(this.context) && this.primed && this.nextStart > this.context.currentTime + 0.03;
    }

    resetSchedule() {
      this.epoch += 1;
      this.waiting = [];
      this.queued = 0;
      this.primed = false;
      this.nextStart = 0;
      this.scheduled.splice(0).forEach((source) => {
        try {
          source.stop();
        } catch (error) {}
      });
    }

    close() {
      this.resetSchedule();
      if (this.context) Promise.resolve(this.context.close()).catch(() => {});
      this.context = null;
    }
  }
`;
