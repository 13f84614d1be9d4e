using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Text copied in the game reaches other programs, and theirs the game.</summary>
internal sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
