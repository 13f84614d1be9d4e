namespace Proj_pavik;

/// <summary>Shows one of a few sprites that the template itself names, chosen once.</summary>
public sealed class FixLangImage : Component
{
    public FixImage[] FixImages = [];
    public Image? img;

    protected override void OnCreated()
    {
        if (img is null || LanguageChoice.Find(FixImages) is not { } choice)
            return;
        img.Sprite = choice.sprite;
        img.SetNativeSize();
    }
}
