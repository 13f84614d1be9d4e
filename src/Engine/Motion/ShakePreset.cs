namespace Pavik.Engine;

/// <summary>One way to shake; it grows weaker until it ends.</summary>
public sealed class ShakePreset : DataAsset
{
    public float Seconds = 0.5f;

    /// <summary>How far it goes at first, sideways and up.</summary>
    public Vector2 Distance = Vector2.One;

    public float SwingsPerSecond = 20;
}
