namespace Pavik.Engine;

/// <summary>Sizes that a control of <see cref="Gui"/> keeps; 0 takes what its content needs, and across its container all there is.</summary>
public readonly record struct GuiSize(float Width = 0, float Height = 0)
{
    /// <summary>The most it grows to; 0 for any width.</summary>
    public float LargestWidth { get; init; }
}
