namespace Proj_pavik;

/// <summary>Finds a picture by its key and the player's language, and shows it with the image or sprite renderer of the same object.</summary>
public sealed class LangImage : LocalisedView, IUILang
{
    private const string EnglishSuffix = "_en";

    /// <summary>Whether the image gets the size of each new picture.</summary>
    public bool autoSetSize = true;

    /// <summary>Not used: a picture has no value to insert. The interface needs this property.</summary>
    public string Value { get; set; } = "";

    public Image? Target => field.IsAlive() ? field : field = GetComponent<Image>();

    public SpriteRenderer? SpriteTarget => field.IsAlive() ? field : field = GetComponent<SpriteRenderer>();

    /// <summary>Returns the name of the sprite for the player's language; empty if there is none.</summary>
    public static string GetImageName(string? key)
        => FerroxEntry.GetModule<LangModule>().GetImageData(key) is [var name, ..] ? name : "";

    public void Refresh()
    {
        if (string.IsNullOrEmpty(Key))
            return;
        var name = GetSpriteName();
        if (Target is { } image)
            image.SetSpriteAuto(name, autoSetSize);
        else
            SpriteTarget?.SetSpriteImageAuto(name, autoSetSize);
    }

    protected override void OnCreated() => Refresh();

    protected override void OnKeyChanged() => Refresh();

    // A language without a picture of its own shows the English one.
    private string GetSpriteName()
    {
        var name = GetImageName(Key);
        if (name.Length == 0)
        {
            CLog.Log($"key: {Key}配置错误，请检查多语言图片表,将使用英文图片代替");
            name = Key + EnglishSuffix;
        }

        if (SpriteDirectory.Instance.GetParam(name).Length > 0)
            return name;
        CLog.Log($"加载的多语言图片{name}不存在，请检查多语言图片,将使用英文图片代替");
        return Key + EnglishSuffix;
    }
}
