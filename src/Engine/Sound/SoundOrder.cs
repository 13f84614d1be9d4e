namespace Pavik.Engine;

/// <summary>One thing the sound device is to do; the engine keeps the time itself, so the device may be missing.</summary>
/// <param name="Voice">Names one sound from its start to its end.</param>
/// <param name="Position">In seconds of the clip.</param>
public readonly record struct SoundOrder(
    SoundOrderKind Kind, int Voice, AudioClip Clip, float Volume, float Pitch, bool Loops, float Position);
