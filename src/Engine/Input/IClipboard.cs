namespace Pavik.Engine;

/// <summary>Keeps copied text. The program that shows the game can provide the system's clipboard.</summary>
public interface IClipboard
{
    string Text { get; set; }
}
