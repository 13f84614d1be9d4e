namespace Pavik.Engine;

/// <summary>A container as large as the screen, with everything that one component draws at one scale.</summary>
internal sealed class GuiLayer : GuiContainer
{
    public float ScaleFactor { get; set; } = 1;

    public void Arrange(List<GuiNode> visible, int pass)
    {
        var size = new Vector2(Screen.Width, Screen.Height) / ScaleFactor;
        UpdateNeededWidth();
        SetWidthAndMeasureHeight(size.X);
        PlaceInArea(new Rect(0, 0, size.X, size.Y), GuiPlacementContext.CreateForScreen(ScaleFactor, visible, pass));
    }
}
