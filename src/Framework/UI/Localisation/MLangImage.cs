namespace Ferrox;

/// <summary>Shows a picture that differs from language to language on the image of its object.</summary>
public sealed class MLangImage : KeyedView, IUILang
{
    /// <summary>Gives the image the picture's own size each time.</summary>
    public bool autoSetSize = true;

    private Image? target;

    public string Value { get; set; } = "";

    public Image? Target => target.IsAlive() ? target : target = GetComponent<Image>();

    public void Refresh()
    {
        if (Find() is not [var sprite, var atlas, ..])
            return;
        CLog.LogByColor(new Color(1, 0, 0), "str0:" + sprite, " str1:" + atlas);
        Show(sprite, atlas);
    }

    protected override void OnStarted()
    {
        target = GetComponent<Image>();
        if (Find() is [var sprite, var atlas, ..])
            Show(sprite, atlas);
    }

    // Before the component has started there is no target, and its start shows the key.
    protected override void ShowNewKey()
    {
        if (target.IsAlive() && Find() is [var sprite, var atlas, ..])
            target.SetSprite(sprite, atlas, autoSetSize);
    }

    private List<string>? Find() => FerroxEntry.GetModule<LangModule>().GetImageData(Key);

    // Without an atlas the language has no picture of its own, and the last one stays.
    private void Show(string sprite, string atlas)
    {
        if (target.IsAlive() && atlas.Length > 0)
            target.SetSprite(sprite, atlas, autoSetSize);
    }
}
