namespace Pavik.Engine;

/// <summary>Room between the controls of a row or column.</summary>
internal sealed class GuiSpace : GuiNode
{
    public float Length { get; set; }

    /// <summary>Whether the space takes all the room that is left.</summary>
    public bool IsFlexible { get; set; }

    public override bool IsElastic(int axis) => false;

    public override void Draw(GuiPainter painter) { }

    protected override float MeasureWidth() => Parent!.Axis == 0 ? Length : 0;

    protected override float MeasureHeight(float width) => Parent!.Axis == 1 ? Length : 0;
}
