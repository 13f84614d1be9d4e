namespace Proj_pavik;

/// <summary>Shows the sprite for the player's language. The sprites are named in the template itself, and the choice is made once.</summary>
public sealed class FixLangImage : Component
{
    public FixImage[] FixImages = [];
    public Image? img;

    protected override void OnCreated()
    {
        if (img is null || LanguageVariant.FindForPlayerLanguage(FixImages) is not { } choice)
            return;
        img.Sprite = choice.sprite;
        img.SetNativeSize();
    }
}
