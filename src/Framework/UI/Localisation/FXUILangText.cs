namespace Ferrox;

/// <summary>Shows one of the framework's own texts.</summary>
public sealed class FXUILangText : LocalisedText
{
    protected override string FindText(string searchedKey) => FerroxLang.Get(searchedKey);
}
