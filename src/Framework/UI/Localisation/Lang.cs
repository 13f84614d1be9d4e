namespace Ferrox;

/// <summary>A text of the game as tables refer to it: by its key.</summary>
public sealed class Lang(string key)
{
    public string key = key;

    public Lang() : this("") { }

    /// <summary>In the player's language.</summary>
    public string Value => FerroxEntry.GetModule<LangModule>().Get(key);

    /// <summary>As the table has it: line breaks are still written out.</summary>
    public string GetValue(ELangType lang) => FerroxEntry.GetModule<LangModule>().Get(key, lang);
}
