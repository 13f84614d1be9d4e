namespace Pavik.Engine;

/// <summary>Fixed sizes for a control of <see cref="Gui"/>. 0 gives it what its content needs or, across its row or column, all the room there is.</summary>
public readonly record struct GuiSize(float Width = 0, float Height = 0)
{
    /// <summary>The greatest width that the control may get; 0 for no limit.</summary>
    public float MaxWidth { get; init; }
}
