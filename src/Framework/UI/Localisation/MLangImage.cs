namespace Ferrox;

/// <summary>Shows a picture that is different in each language, on the image component of its object.</summary>
public sealed class MLangImage : LocalisedView, IUILang
{
    /// <summary>Whether the image gets the size of each picture that it shows.</summary>
    public bool autoSetSize = true;

    private Image? target;

    public string Value { get; set; } = "";

    public Image? Target => target.IsAlive() ? target : target = GetComponent<Image>();

    public void Refresh()
    {
        if (FindImageData() is not [var sprite, var atlas, ..])
            return;
        CLog.LogByColor(new Color(1, 0, 0), "str0:" + sprite, " str1:" + atlas);
        SetSprite(sprite, atlas);
    }

    protected override void OnStarted()
    {
        target = GetComponent<Image>();
        if (FindImageData() is [var sprite, var atlas, ..])
            SetSprite(sprite, atlas);
    }

    // Before OnStarted there is no image yet, and OnStarted itself shows the new key.
    protected override void OnKeyChanged()
    {
        if (target.IsAlive() && FindImageData() is [var sprite, var atlas, ..])
            target.SetSprite(sprite, atlas, autoSetSize);
    }

    private List<string>? FindImageData() => FerroxEntry.GetModule<LangModule>().GetImageData(Key);

    // An empty atlas name means that the language has no picture of its own. Then the last picture stays.
    private void SetSprite(string sprite, string atlas)
    {
        if (target.IsAlive() && atlas.Length > 0)
            target.SetSprite(sprite, atlas, autoSetSize);
    }
}
