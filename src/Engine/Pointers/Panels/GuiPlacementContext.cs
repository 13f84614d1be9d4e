namespace Pavik.Engine;

/// <summary>Where a container's upper left lies on the screen, and what of its content is seen.</summary>
/// <param name="VisibleNodes">Takes all visible controls, from back to front.</param>
internal readonly record struct GuiPlacementContext(Vector2 UpperLeft, float Scale, Rect ClipArea, List<GuiNode> VisibleNodes, int PassNumber)
{
    public static GuiPlacementContext CreateForScreen(float scale, List<GuiNode> visible, int pass)
        => new(new Vector2(0, Screen.Height), scale, new Rect(0, 0, Screen.Width, Screen.Height), visible, pass);
}
