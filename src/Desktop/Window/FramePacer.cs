using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Keeps to 60 frames a second by the clock, whatever the display's own rate is.</summary>
internal sealed class FramePacer
{
    private const ulong Period = 1_000_000_000 / 60;

    private ulong due = SDL_GetTicksNS();

    /// <summary>For runs that do not wait but show what they can.</summary>
    public bool IsDue => SDL_GetTicksNS() >= due;

    /// <summary>The next frame is due a period from now. Whoever paints says so afterwards: a slow picture would make the next one due at once.</summary>
    public void Restart() => due = SDL_GetTicksNS() + Period;

    public void Wait()
    {
        var now = SDL_GetTicksNS();
        if (now < due)
            SDL_DelayPrecise(due - now);

        // A frame that is a little late is caught up with, a long stop is forgotten.
        due = Math.Max(due + Period, SDL_GetTicksNS());
    }
}
