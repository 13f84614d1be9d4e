namespace Proj_pavik;

/// <summary>The base of the texts and pictures that a template contains for single languages.</summary>
[TemplateRecord]
public abstract class LanguageVariant
{
    public ELangType eLangType;

    /// <summary>Finds the choice for the player's language; null if the template has none.</summary>
    public static T? FindForPlayerLanguage<T>(T[] choices) where T : LanguageVariant
        => Array.Find(choices, static choice => choice.eLangType == LangModule.LangTypeStatic);
}
