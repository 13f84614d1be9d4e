namespace Pavik.Engine;

public enum SoundOrderKind
{
    /// <summary>Begins to sound at the order's position; a pause ends the voice and this goes on with it.</summary>
    Play,

    /// <summary>Silent at once. A sound that has come to its end needs no order.</summary>
    Stop,

    /// <summary>Volume, pitch or loop have changed.</summary>
    Change,
}
