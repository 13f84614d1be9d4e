namespace Proj_pavik;

/// <summary>What a template shows in one language.</summary>
[TemplateRecord]
public abstract class LanguageChoice
{
    public ELangType eLangType;

    /// <summary>The one for the player's language, if the template has one.</summary>
    public static T? Find<T>(T[] choices) where T : LanguageChoice => Array.Find(choices, static choice => choice.eLangType == LangModule.LangTypeStatic);
}
