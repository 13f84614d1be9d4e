namespace Pavik.Engine;

/// <summary>What a slot shows now.</summary>
internal struct SlotPose
{
    public Color Color;

    /// <summary>Which of its sprites; none beyond their number.</summary>
    public int Sprite;
}
