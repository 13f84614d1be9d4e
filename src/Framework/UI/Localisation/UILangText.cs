namespace Ferrox;

/// <summary>Shows a text of the game.</summary>
public sealed class UILangText : LocalisedText
{
    protected override string FindText(string searchedKey) => FerroxEntry.GetModule<LangModule>().Get(searchedKey);
}
