namespace Proj_pavik;

/// <summary>The pictures and colours of a button for one <see cref="ButtonLook"/>.</summary>
[TemplateRecord]
public sealed class ButtonFace
{
    public Sprite? Picture;

    /// <summary>The picture of the pressed button, whose face is lower; null for a flat button, which doesn't move.</summary>
    public Sprite? PressedPicture;

    public Sprite? Mark;

    /// <summary>Whether the mark stands behind the words instead of before them.</summary>
    public bool IsMarkAfterText;

    public Color TextColor = Color.White;

    /// <summary>The colour of the words' shadow; transparent for none.</summary>
    public Color TextShadowColor = Color.Transparent;

    /// <summary>Whether the price is shown in a tray (a recessed area) at the end of the button.</summary>
    public bool HasTray;

    public bool Glows;
}
