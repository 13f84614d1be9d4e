namespace Pavik.Engine;

/// <summary>Where a container's upper left lies on the screen, and what of its content is seen.</summary>
/// <param name="Visible">Takes all visible controls, from back to front.</param>
internal readonly record struct GuiView(Vector2 Corner, float Scale, Rect Clip, List<GuiNode> Visible, int Pass)
{
    public static GuiView OfScreen(float scale, List<GuiNode> visible, int pass)
        => new(new Vector2(0, Screen.Height), scale, new Rect(0, 0, Screen.Width, Screen.Height), visible, pass);
}
