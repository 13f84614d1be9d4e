/*
 * Keeps the text mesh of one control between frames and rebuilds it only when something it depends
 * on has changed. Show stores the new state and marks the mesh stale, PrepareGlyphs lays the text
 * out again if needed, and Draw adds the background and then the letters, so they are to be called
 * in this order.
 */
namespace Pavik.Engine;

/// <summary>A control of the immediate-mode panels as it is drawn; kept, because the next frame mostly shows the same.</summary>
internal sealed class GuiPart
{
    private readonly TextLayout layout = new();
    private readonly UiMesh letters = new();
    private Rect area;
    private Color background;
    private string text = "";
    private GuiStyle style = GuiStyle.Label;
    private uint usedBands;
    private bool isStale;

    public uint UsedBands => usedBands;

    public void Show(Rect newArea, Color newBackground, string newText, GuiStyle newStyle)
    {
        // Or-ing keeps a mark set by LoseGlyphs even if nothing else differs. The background is
        // not compared, because Draw fills it afresh from the field.
        isStale |= newArea != area || newText != text || newStyle != style;
        (area, background, text, style) = (newArea, newBackground, newText, newStyle);
    }

    public void LoseGlyphs() => isStale = true;

    public void PrepareGlyphs()
    {
        // An unchanged part keeps both its mesh and its UsedBands from the last layout.
        if (!isStale)
            return;
        isStale = false;
        usedBands = 0;
        letters.Clear();
        var room = style.Padding;
        layout.Arrange(text, style.Text, Rect.Between(area.Min + room, area.Max - room));
        layout.AddTo(letters, style.TextColor, sharpness: 1, ref usedBands);
    }

    public void Draw(DrawList list)
    {
        if (background.A > 0)
            Fill(list.AddQuads(1, null, PackedMaterial.Plain));
        if (letters.Count > 0)
            list.AddMesh(letters, Matrix4x4.Identity, Runtime.Current.Texts.Atlas.Texture, PackedMaterial.Plain);
    }

    private void Fill(Span<Vertex> corners)
    {
        var packed = background.Packed;
        // The corners run up the left side, then down the right.
        corners[0] = new Vertex { Position = new(area.X, area.Y, 0), Color = packed };
        corners[1] = new Vertex { Position = new(area.X, area.Top, 0), Color = packed };
        corners[2] = new Vertex { Position = new(area.Right, area.Top, 0), Color = packed };
        corners[3] = new Vertex { Position = new(area.Right, area.Y, 0), Color = packed };
    }
}
