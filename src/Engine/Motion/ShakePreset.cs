namespace Pavik.Engine;

/// <summary>A kind of shake, with its strength and speed. The shake grows weaker until it ends.</summary>
public sealed class ShakePreset : DataAsset
{
    public float Seconds = 0.5f;

    /// <summary>How far the object is moved at first, sideways and up.</summary>
    public Vector2 Distance = Vector2.One;

    public float SwingsPerSecond = 20;
}
