namespace Pavik.Engine;

/// <summary>Where copied text goes; the program that shows the game can lend the system's.</summary>
public interface IClipboard
{
    string Text { get; set; }
}
