namespace Pavik.ContentBuilder;

/// <summary>The shapes of a wave, from dull to bright, and noise.</summary>
internal enum Waveform
{
    Sine,
    Triangle,
    Pulse,
    Saw,
    Noise,
}
