using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Keeps the game at 60 frames a second, whatever the display's own rate is, and lets frames follow more quickly while the game loads.</summary>
/// <param name="isStepped">Whether the run has fixed steps. Such runs do not wait between frames, and show only some of them.</param>
internal sealed class FramePacer(bool isStepped)
{
    private const ulong NanosecondsPerSecond = 1_000_000_000;
    private const ulong FramePeriod = NanosecondsPerSecond / 60;

    // The time between two frames while the window is minimised: there is nothing to see, but a match goes on.
    private const ulong MinimizedFramePeriod = NanosecondsPerSecond / 20;

    // While the game loads, frames follow quickly, because most steps of a load are done by the next frame. Only few of these frames are drawn.
    private const ulong LoadingFramePeriod = NanosecondsPerSecond / 250;
    private const ulong LoadingDrawPeriod = NanosecondsPerSecond / 20;

    // If a load takes longer than this, it probably waits for a server, and quick frames do not help with that.
    private const ulong MaxFastLoadingTime = 10 * NanosecondsPerSecond;

    private ulong nextFrameTime;
    private ulong nextDrawTime;
    private ulong? loadingSince;
    private bool isWindowMinimized;

    /// <summary>The present time, in nanoseconds.</summary>
    public Func<ulong> Clock { private get; init; } = SDL_GetTicksNS;

    /// <summary>Whether the present frame is to be drawn.</summary>
    public bool IsDrawDue => (!isStepped && loadingSince is null) || Clock() >= nextDrawTime;

    /// <summary>Tells the pacer in each frame whether the game is loading and whether its window is minimised.</summary>
    public void UpdateState(bool isLoading, bool isMinimized)
    {
        loadingSince = isLoading ? loadingSince ?? Clock() : null;
        isWindowMinimized = isMinimized;
    }

    /// <summary>Sets when the next picture is due. To be called after drawing; otherwise a slow picture would be followed by the next one at once.</summary>
    public void ScheduleNextDraw() => nextDrawTime = Clock() + (loadingSince is null ? FramePeriod : LoadingDrawPeriod);

    /// <summary>Waits until the next frame is to begin.</summary>
    public void WaitForNextFrame()
    {
        // The precise delay wakes the processor each millisecond, which a minimised window does not need.
        if (isWindowMinimized)
            SDL_DelayNS(ScheduleNextFrame());
        else
            SDL_DelayPrecise(ScheduleNextFrame());
    }

    /// <summary>Returns how many nanoseconds to wait before the next frame, which must begin then.</summary>
    public ulong ScheduleNextFrame()
    {
        var now = Clock();
        var pause = nextFrameTime > now ? nextFrameTime - now : 0;
        // The next frames make up for a small delay; a delay of more than a frame is forgotten.
        nextFrameTime = Math.Max(nextFrameTime + GetFramePeriod(now), now);
        return pause;
    }

    private ulong GetFramePeriod(ulong now)
    {
        if (now - loadingSince < MaxFastLoadingTime)
            return LoadingFramePeriod;
        return isWindowMinimized ? MinimizedFramePeriod : FramePeriod;
    }
}
