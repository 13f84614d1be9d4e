namespace Ferrox;

/// <summary>A picture of the game in all languages: the names of its sprite and of the sprite's atlas.</summary>
public sealed class ImageData() : LanguageRow<List<string>?>(null);
