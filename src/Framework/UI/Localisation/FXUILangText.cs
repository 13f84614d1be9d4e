namespace Ferrox;

/// <summary>Shows one of the framework's own texts.</summary>
public sealed class FXUILangText : KeyedText
{
    protected override string Find(string searchedKey) => FerroxLang.Get(searchedKey);
}
