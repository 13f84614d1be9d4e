namespace Proj_pavik;

/// <summary>Shows the text for the player's language. The texts are stored in the template itself, and the choice is made once.</summary>
public sealed class FixLangText : Component
{
    public FixLang[] fixLangs = [];
    public Text? text;

    protected override void OnCreated()
    {
        if (text is not null && LanguageVariant.FindForPlayerLanguage(fixLangs) is { } choice)
            text.Content = choice.text;
    }
}
