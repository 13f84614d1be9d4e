namespace Pavik.Engine;

/// <summary>Runs the pass of the immediate-mode panels: gathers what they show and tells them what is pressed.</summary>
internal sealed partial class GuiSystem : IGlyphUser
{
    private readonly List<GuiPart> parts = [];
    private int partCount;

    // Boxes and buttons of this pass and the last one, later ones in front.
    private List<Rect> solid = [];
    private List<Rect> lastSolid = [];
    private Rect? pointed;
    private Rect? pressed;

    uint IGlyphUser.UsedBands
    {
        get
        {
            var used = 0u;
            for (var i = 0; i < partCount; i++)
                used |= parts[i].UsedBands;
            return used;
        }
    }

    /// <summary>Whether a panel keeps pointers from what lies behind this point of the screen.</summary>
    public bool Covers(Vector2 point) => FindFront(solid, point) is not null;

    public void RunFrame()
    {
        (solid, lastSolid) = (lastSolid, solid);
        solid.Clear();
        partCount = 0;
        pointed = FindFront(lastSolid, Input.MousePosition);
        if (Input.MouseWentDown)
            pressed = pointed;
        Runtime.Current.Calls.RunGui();
        if (!Input.IsMouseDown)
            pressed = null;
    }

    public void AddLabel(Rect? place, GuiContent content, GuiStyle? style, GuiSize size)
    {
        style ??= Skin.Label;
        Add(FromLowerLeft(place ?? default), style.Background, content.Text, style);
    }

    public void AddBox(Rect area, GuiContent content, GuiStyle? style)
    {
        style ??= Skin.Box;
        area = FromLowerLeft(area);
        solid.Add(area);
        Add(area, style.Background, content.Text ?? "", style);
    }

    public bool AddButton(Rect? place, GuiContent content, GuiStyle? style, GuiSize size)
    {
        style ??= Skin.Button;
        var area = FromLowerLeft(place ?? default);
        solid.Add(area);
        var isPressed = pressed == area && pointed == area;
        Add(area, isPressed ? style.PressedBackground : style.Background, content.Text, style);
        return isPressed && Runtime.Current.Input.LeadingPhase == TouchPhase.Ended;
    }

    public void Draw(DrawList list)
    {
        for (var i = 0; i < partCount; i++)
            parts[i].Draw(list);
    }

    void IGlyphUser.PrepareGlyphs()
    {
        for (var i = 0; i < partCount; i++)
            parts[i].PrepareGlyphs();
    }

    void IGlyphUser.LoseGlyphs()
    {
        foreach (var part in parts)
            part.LoseGlyphs();
    }

    private static Rect? FindFront(List<Rect> areas, Vector2 point)
    {
        for (var i = areas.Count - 1; i >= 0; i--)
            if (areas[i].Contains(point))
                return areas[i];
        return null;
    }

    private static Rect FromLowerLeft(Rect area) => area with { Y = Screen.Height - area.Top };

    private void Add(Rect area, Color background, string text, GuiStyle style)
    {
        if (partCount == parts.Count)
        {
            if (partCount == 0)
                Runtime.Current.Texts.Add(this);
            parts.Add(new GuiPart());
        }

        parts[partCount++].Show(area, background, text, style);
    }
}
