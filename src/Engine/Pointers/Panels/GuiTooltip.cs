namespace Pavik.Engine;

/// <summary>The tooltip that appears beside the mouse when it rests on a control.</summary>
internal sealed class GuiTooltip
{
    private const float DelaySeconds = 0.5f;
    private const float Distance = 24;

    private static readonly GuiStyle Style = new()
    {
        Background = new Color(0.87f, 0.9f, 0.94f),
        TextColor = new Color(0.07f, 0.09f, 0.12f),
        Padding = new(12, 6),
        Text = new TextFormat { FontSize = 24 },
    };

    private readonly GuiControl label = new() { Style = Style };
    private Vector2 mouse;
    private float mouseRestStartTime;

    /// <summary>To be called when everything else has its place.</summary>
    public void Arrange(GuiTree tree, InputState input)
    {
        if (mouse != input.HoverPosition || input.Touches.Count > 0)
        {
            mouse = input.HoverPosition;
            mouseRestStartTime = Time.UnscaledNow;
        }

        if (Time.UnscaledNow - mouseRestStartTime < DelaySeconds || FindTooltipText(tree.Visible) is not { Length: > 0 } text)
            return;
        label.Set(text, takesPointers: false);
        label.UpdateNeededWidth();
        label.SetWidth(label.Needed.X);
        var room = new Vector2(Screen.Width, Screen.Height) - label.Needed;
        var corner = Vector2.Clamp(new Vector2(mouse.X, Screen.Height - mouse.Y + Distance), Vector2.Zero, Vector2.Max(room, Vector2.Zero));
        label.PlaceInArea(new Rect(corner.X, corner.Y, label.Needed.X, label.Needed.Y), GuiView.OfScreen(1, tree.Visible, tree.Pass));
    }

    private string? FindTooltipText(List<GuiNode> visible)
    {
        for (var i = visible.Count - 1; i >= 0; i--)
            if ((visible[i].BlocksPointers || visible[i].Hint.Length > 0) && visible[i].Contains(mouse))
                return visible[i].Hint;
        return null;
    }
}
