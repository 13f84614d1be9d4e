namespace Pavik.Engine;

/// <summary>What follows when a curve or clip has reached its end.</summary>
public enum WrapMode
{
    /// <summary>It stays at its last value.</summary>
    Once,

    /// <summary>It begins anew.</summary>
    Loop,

    /// <summary>It runs back and forth.</summary>
    PingPong,
}
