namespace Pavik.Desktop.Tests;

public sealed class FramePacerTests
{
    private const ulong Millisecond = 1_000_000;

    private ulong now = 5000 * Millisecond;

    [Theory]
    [InlineData(false, false, 0, 60, 60)]
    [InlineData(true, false, 0, 250, 19)]
    // After so many seconds of loading, the game is assumed to wait for a server, so its frames are no longer sped up.
    [InlineData(true, false, 11, 60, 16)]
    [InlineData(false, true, 0, 20, 20)]
    [InlineData(true, true, 0, 250, 19)]
    public void LoadingSpeedsUpFramesForAWhileAndMinimisingSlowsThem(bool isLoading, bool isMinimized, int secondsBefore, int frames, int pictures)
    {
        var pacer = new FramePacer(isStepped: false) { Clock = () => now };
        for (var second = 0; second < secondsBefore; second++)
            RunForSecond();
        var (shownFrames, shownPictures) = RunForSecond();
        Assert.InRange(shownFrames, frames - 1, frames + 2);
        Assert.InRange(shownPictures, pictures - 1, pictures + 2);

        (int Frames, int Pictures) RunForSecond()
        {
            var (all, painted) = (0, 0);
            for (var end = now + 1000 * Millisecond; now < end; all++)
            {
                pacer.UpdateState(isLoading, isMinimized);
                if (pacer.IsDrawDue)
                {
                    painted++;
                    now += 2 * Millisecond;
                    pacer.ScheduleNextDraw();
                }

                now += pacer.ScheduleNextFrame();
            }

            return (all, painted);
        }
    }
}
