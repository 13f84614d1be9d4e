using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Keeps to 60 frames a second by the clock, whatever the display's own rate is, and hurries while the player waits for a load.</summary>
/// <param name="isStepped">Such runs do not wait, but show what they can.</param>
internal sealed class FramePacer(bool isStepped)
{
    private const ulong Second = 1_000_000_000;
    private const ulong Period = Second / 60;

    // Nobody looks, but a match goes on.
    private const ulong PeriodUnseen = Second / 20;

    // Most steps of a load are over with the next frame, and its window needs few pictures.
    private const ulong PeriodOfLoad = Second / 250;
    private const ulong PeriodOfItsPictures = Second / 20;

    // What takes longer waits for a server, which no hurry brings sooner.
    private const ulong LongestHurry = 10 * Second;

    private ulong due;
    private ulong pictureDue;
    private ulong? loadingSince;
    private bool isUnseen;

    /// <summary>In nanoseconds.</summary>
    public Func<ulong> Clock { private get; init; } = SDL_GetTicksNS;

    /// <summary>Whether the present frame is worth a picture.</summary>
    public bool IsPictureDue => (!isStepped && loadingSince is null) || Clock() >= pictureDue;

    /// <summary>To be told in each frame whether the player only waits, and whether the window is minimized.</summary>
    public void Follow(bool isLoading, bool isMinimized)
        => (loadingSince, isUnseen) = (isLoading ? loadingSince ?? Clock() : null, isMinimized);

    /// <summary>Whoever paints says so afterwards: a slow picture would make the next one due at once.</summary>
    public void NotePicture() => pictureDue = Clock() + (loadingSince is null ? Period : PeriodOfItsPictures);

    /// <summary>Returns when the next frame is to begin.</summary>
    public void AwaitFrame()
    {
        // The precise way to wait wakes up each millisecond.
        if (isUnseen)
            SDL_DelayNS(TakePause());
        else
            SDL_DelayPrecise(TakePause());
    }

    /// <summary>The nanoseconds until the next frame, which is to begin then.</summary>
    public ulong TakePause()
    {
        var now = Clock();
        var pause = due > now ? due - now : 0;
        // A frame that is a little late is caught up with, a long stop is forgotten.
        due = Math.Max(due + (now - loadingSince < LongestHurry ? PeriodOfLoad : isUnseen ? PeriodUnseen : Period), now);
        return pause;
    }
}
