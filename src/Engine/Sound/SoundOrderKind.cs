namespace Pavik.Engine;

public enum SoundOrderKind
{
    /// <summary>Starts the voice at the order's position.</summary>
    Play,
    Stop,
    Pause,
    Resume,

    /// <summary>Volume, pitch, loop and pan have changed.</summary>
    Change,

    /// <summary>Jumps to the order's position.</summary>
    Seek,
}
