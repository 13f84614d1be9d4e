namespace Proj_pavik;

/// <summary>What one look of a button shows.</summary>
[TemplateRecord]
public sealed class ButtonFace
{
    public Sprite? Picture;

    /// <summary>With the face sunk onto its keel; none for a flat one, which does not sink.</summary>
    public Sprite? Pressed;

    public Sprite? Mark;

    /// <summary>The mark follows the words instead of standing before them.</summary>
    public bool IsMarkLast;

    public Color Words = Color.White;

    /// <summary>What the words throw onto the face; clear for none.</summary>
    public Color Shade = Color.Clear;

    /// <summary>A price is let into the face instead of standing on it.</summary>
    public bool HasTray;

    public bool Glows;
}
