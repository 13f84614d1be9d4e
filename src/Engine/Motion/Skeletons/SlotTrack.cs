namespace Pavik.Engine;

/// <summary>How a slot's picture changes.</summary>
[TemplateRecord]
public sealed class SlotTrack
{
    public string Name = "";

    /// <summary>A colour by which that of the slot is multiplied.</summary>
    public Gradient? Color;

    /// <summary>Which of the slot's sprites it shows, counted from 0; -1 hides it.</summary>
    public Curve? SpriteIndex;
}
