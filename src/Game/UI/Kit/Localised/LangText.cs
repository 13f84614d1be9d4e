namespace Proj_pavik;

/// <summary>Shows a localised text by its key, and can adapt the size of its rectangle to the text.</summary>
public sealed class LangText : LocalisedText
{
    public bool ReSizeWidth;
    public bool ReSizeHeight;

    /// <summary>
    /// Whether the language decides if words that don't fit are made smaller: in Chinese they keep their size, because they are short.
    /// If this is false, the <see cref="Text.BestFit"/> of the template decides. Read once, when the component starts.
    /// </summary>
    public bool AutoBestFit = true;

    private static LangModule LangModule => FerroxEntry.GetModule<LangModule>();

    /// <inheritdoc cref="LangModule.Get(string?)"/>
    public static string GetText(string? key) => LangModule.Get(key);

    /// <inheritdoc cref="LangModule.GetFormat(string?, ELangType, object?[])"/>
    public static string GetFormat(string? key, params object?[] args) => LangModule.GetFormat(key, args);

    /// <summary>Returns a name and a value, with the colon of the player's language between them.</summary>
    public static string FormatNameAndValue(string name, string value) => GetFormat("NameAndValue", name, value);

    protected override void OnStarted()
    {
        base.OnStarted();
        if (AutoBestFit && GetComponent<Text>() is { } text)
            text.BestFit = LangModule.LangType is not (ELangType.ZH_CN or ELangType.ZH_TW);
    }

    protected override string FindText(string searchedKey) => GetText(searchedKey);

    protected override void OnTextShown(Text target)
    {
        var rect = target.RectTransform;
        if (ReSizeWidth)
            rect.Width = target.PreferredWidth;
        if (ReSizeHeight)
            rect.Height = target.PreferredHeight;
    }
}
