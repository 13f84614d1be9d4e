namespace Ferrox;

/// <summary>Shows a text of the game.</summary>
public sealed class UILangText : KeyedText
{
    protected override string Find(string searchedKey) => FerroxEntry.GetModule<LangModule>().Get(searchedKey);
}
