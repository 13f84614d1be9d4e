namespace Ferrox;

/// <summary>A text of the game in all languages; empty where there is none.</summary>
public sealed class LangData() : LanguageRow<string>("");
