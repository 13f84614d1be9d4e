namespace Proj_pavik;

/// <summary>Shows one of a few texts that stand in the template itself, chosen once.</summary>
public sealed class FixLangText : Component
{
    public FixLang[] fixLangs = [];
    public Text? text;

    protected override void OnCreated()
    {
        if (text is not null && LanguageChoice.Find(fixLangs) is { } choice)
            text.Content = choice.text;
    }
}
