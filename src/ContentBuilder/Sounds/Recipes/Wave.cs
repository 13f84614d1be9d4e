namespace Pavik.ContentBuilder;

/// <summary>The forms of a tone, from dull to bright, and noise.</summary>
internal enum Wave
{
    Sine,
    Triangle,
    Pulse,
    Saw,
    Noise,
}
