namespace Proj_pavik;

/// <summary>Shows one of a few textures that the template itself names, chosen once.</summary>
public sealed class FixRawImage : Component
{
    public FixRawImg[] FixImages = [];
    public RawImage? img;
    public bool SetNativeSize;

    protected override void OnCreated()
    {
        if (img is null || LanguageChoice.Find(FixImages) is not { } choice)
            return;
        img.Texture = choice.sprite;
        if (SetNativeSize)
            img.SetNativeSize();
    }
}
