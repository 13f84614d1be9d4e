/*
 * Shows the tooltip of the frontmost control under the mouse once the mouse has rested for half a
 * second. Update runs after each pass, restarts the wait on movement or touch, and otherwise finds
 * the text, measures the label and places it within the screen.
 */
namespace Pavik.Engine;

/// <summary>The tooltip that appears beside the mouse when it rests on a control.</summary>
internal sealed class GuiTooltip
{
    private const float DelaySeconds = 0.5f;
    private const float DistanceToMouse = 24;

    private static readonly GuiStyle Style = new()
    {
        BackgroundColor = new Color(0.87f, 0.9f, 0.94f),
        TextColor = new Color(0.07f, 0.09f, 0.12f),
        Padding = new(12, 6),
        TextFormat = new TextFormat { FontSize = 24 },
    };

    private readonly GuiControl label = new() { Style = Style };
    private Vector2 mousePosition;
    private float mouseRestStartTime;

    /// <summary>To be called when everything else has its place.</summary>
    public void Update(GuiTree tree, InputState input)
    {
        if (mousePosition != input.HoverPosition || input.Touches.Count > 0)
        {
            mousePosition = input.HoverPosition;
            mouseRestStartTime = Time.UnscaledSeconds;
        }

        // An empty or missing text shows nothing, and the nodes are searched only once the wait is
        // over.
        if (Time.UnscaledSeconds - mouseRestStartTime < DelaySeconds || FindTooltipText(tree.VisibleNodes) is not { Length: > 0 } text)
            return;
        label.SetContent(text, takesPointers: false);
        label.UpdateNeededWidth();
        // The height depends on the width, so the width is found first.
        label.SetWidthAndMeasureHeight(label.NeededSize.X);
        var room = new Vector2(Screen.Width, Screen.Height) - label.NeededSize;
        // Turns the mouse's upward y into the downward y of the layout: at 1000 on a screen 1080
        // high, the label starts at 80 + 24 = 104.
        var belowMouse = new Vector2(mousePosition.X, Screen.Height - mousePosition.Y + DistanceToMouse);
        // A label larger than the screen starts at 0; the inner Max keeps the upper bound from
        // falling below the lower one.
        var corner = Vector2.Clamp(belowMouse, Vector2.Zero, Vector2.Max(room, Vector2.Zero));
        var area = new Rect(corner.X, corner.Y, label.NeededSize.X, label.NeededSize.Y);
        label.PlaceInArea(area, GuiPlacementContext.CreateForScreen(1, tree.VisibleNodes, tree.PassNumber));
    }

    private string? FindTooltipText(List<GuiNode> visible)
    {
        // Goes from front to back. A node that blocks pointers ends the search even with an empty
        // tooltip, so controls hidden behind it do not show theirs.
        for (var i = visible.Count - 1; i >= 0; i--)
            if ((visible[i].BlocksPointers || visible[i].Tooltip.Length > 0) && visible[i].Contains(mousePosition))
                return visible[i].Tooltip;
        return null;
    }
}
