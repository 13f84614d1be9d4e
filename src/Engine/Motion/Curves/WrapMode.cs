namespace Pavik.Engine;

/// <summary>What follows when a curve or clip has reached its end.</summary>
public enum WrapMode
{
    /// <summary>The curve or clip stays at its last value.</summary>
    Once,

    /// <summary>The curve or clip starts again from its beginning.</summary>
    Loop,

    /// <summary>The curve or clip runs back and forth.</summary>
    PingPong,
}
