using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Keeps to 60 frames a second by the clock, whatever the display's own rate is.</summary>
internal sealed class FramePacer
{
    private const ulong Period = 1_000_000_000 / 60;

    private ulong due = SDL_GetTicksNS();

    /// <summary>True once a period; for runs that do not wait but show what they can.</summary>
    public bool IsDue()
    {
        if (SDL_GetTicksNS() < due)
            return false;
        Advance();
        return true;
    }

    public void Wait()
    {
        var now = SDL_GetTicksNS();
        if (now < due)
            SDL_DelayPrecise(due - now);
        Advance();
    }

    /// <summary>A frame that is a little late is caught up with, a long stop is forgotten.</summary>
    private void Advance() => due = Math.Max(due + Period, SDL_GetTicksNS());
}
