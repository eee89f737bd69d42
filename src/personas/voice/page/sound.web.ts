// Sound as the interviewer's service has it: 16-bit samples, little-endian, in base64.

export function downsampleFloat(samples: Float32Array, fromRate: number, toRate: number) {
  if (fromRate === toRate) return samples;
  const ratio = fromRate / toRate;
  const last = samples.length - 1;
  const length = Math.max(1, Math.floor(samples.length / ratio));
  return Float32Array.from({ length }, (_, at) => {
    const before = Math.min(Math.floor(at * ratio), last);
    const after = Math.min(before + 1, last);
    return samples[before] + (samples[after] - samples[before]) * ((at * ratio) % 1);
  });
}

export function floatTo16BitPCM(samples: Float32Array): Int16Array {
  return Int16Array.from(samples, (sample) => {
    const clamped = Math.max(-1, Math.min(1, sample));
    return clamped * (clamped < 0 ? 32768 : 32767);
  });
}

export function pcm16ToBase64(samples: Int16Array): string {
  const bytes = new DataView(new ArrayBuffer(samples.length * 2));
  samples.forEach((sample, at) => {
    bytes.setInt16(at * 2, sample, true);
  });
  return btoa(String.fromCharCode(...new Uint8Array(bytes.buffer)));
}

/** Nothing for data that is damaged. */
export function base64ToFloat(data: string): Float32Array {
  let bytes = "";
  try {
    bytes = atob(data);
  } catch {}
  if (bytes.length % 2) return new Float32Array(0);
  return Float32Array.from({ length: bytes.length / 2 }, (_, at) => {
    const sample = bytes.charCodeAt(at * 2) + (bytes.charCodeAt(at * 2 + 1) << 8);
    return (sample < 32768 ? sample : sample - 65536) / 32768;
  });
}

export function parsePcmRate(mimeType: string): number {
  const rate = /rate=(\d+)/i.exec(mimeType);
  return rate ? Number(rate[1]) : 24000;
}
