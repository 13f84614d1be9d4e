namespace Pavik.Engine;

/// <summary>An order for the sound device, such as to play or to stop a sound. The engine keeps the time itself, so the device may be missing.</summary>
/// <param name="VoiceId">The number of the sound, which stays the same from its start to its end.</param>
/// <param name="PlaybackTime">The position in the clip, in seconds.</param>
public readonly record struct SoundCommand(
    SoundCommandKind Kind, int VoiceId, AudioClip Clip, float Volume, float Pitch, bool Loops, float PlaybackTime);
