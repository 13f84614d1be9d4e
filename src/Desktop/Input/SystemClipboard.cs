using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>The system's clipboard, through which the game and other programs exchange copied text.</summary>
internal sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
