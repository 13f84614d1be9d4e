namespace Proj_pavik;

/// <summary>Shows the texture for the player's language. The textures are named in the template itself, and the choice is made once.</summary>
public sealed class FixRawImage : Component
{
    public FixRawImg[] FixImages = [];
    public RawImage? img;
    public bool SetNativeSize;

    protected override void OnCreated()
    {
        if (img is null || LanguageVariant.FindForPlayerLanguage(FixImages) is not { } choice)
            return;
        img.Texture = choice.sprite;
        if (SetNativeSize)
            img.SetNativeSize();
    }
}
