namespace Pavik.Engine;

/// <summary>Keeps copied text within the game.</summary>
internal sealed class InGameClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
