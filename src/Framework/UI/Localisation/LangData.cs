namespace Ferrox;

/// <summary>A text of the game in all languages. It is empty in languages without a translation.</summary>
public sealed class LangData() : LanguageRow<string>("");
