namespace Pavik.Engine;

/// <summary>What a slot shows now.</summary>
internal struct SlotPose
{
    public Color Color;

    /// <summary>The index of the sprite that the slot shows; it shows nothing if there is no such sprite.</summary>
    public int SpriteIndex;
}
