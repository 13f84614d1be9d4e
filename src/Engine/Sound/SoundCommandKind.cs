namespace Pavik.Engine;

public enum SoundCommandKind
{
    /// <summary>Plays the sound from the order's position on; also after a pause, for which the sound was stopped.</summary>
    Play,

    /// <summary>Silent at once. A sound that has come to its end needs no order.</summary>
    Stop,

    /// <summary>Volume, pitch or loop have changed.</summary>
    ChangeSettings,
}
