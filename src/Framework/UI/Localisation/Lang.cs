namespace Ferrox;

/// <summary>A reference from a table to a text of the game, by the text's key.</summary>
public sealed class Lang(string key)
{
    public string key = key;

    public Lang() : this("") { }

    /// <summary>The text in the player's language.</summary>
    public string Value => FerroxEntry.GetModule<LangModule>().Get(key);

    /// <summary>The text as it is in the table, where a line break is written as a backslash and an "n".</summary>
    public string GetValue(ELangType lang) => FerroxEntry.GetModule<LangModule>().Get(key, lang);
}
