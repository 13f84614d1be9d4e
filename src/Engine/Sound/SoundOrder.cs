namespace Pavik.Engine;

/// <summary>One thing the sound device is to do; the engine keeps the time itself, so the device may be missing.</summary>
public readonly record struct SoundOrder(
    SoundOrderKind Kind, int Voice, AudioClip? Clip, float Volume, float Pitch, bool Loops, float Position);
