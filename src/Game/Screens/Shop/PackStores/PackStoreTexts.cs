namespace Proj_pavik.UI.MainMenu;

/// <summary>The keys of the texts in a store with packs.</summary>
/// <param name="RulesKeyPrefix">The beginning of the keys for the paragraphs that explain the store. The keys end with 1, 2 and 3.</param>
public sealed record PackStoreTexts(string RulesKeyPrefix, string CardTitleKey);
