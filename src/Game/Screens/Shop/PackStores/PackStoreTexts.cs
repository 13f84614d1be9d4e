namespace Proj_pavik.UI.MainMenu;

/// <summary>Keys of what one of the stores with packs says.</summary>
/// <param name="Rules">With 1 to 3 behind it, the paragraphs about how the store works.</param>
public sealed record PackStoreTexts(string Rules, string CardTitle);
