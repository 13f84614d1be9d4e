/*
 * Runs a FramePacer against a made-up clock and counts the frames and pictures of one simulated
 * second. Nothing really waits: the loop moves the clock on by the time that ScheduleNextFrame
 * returns, and by 2 ms for each picture.
 */
namespace Pavik.Desktop.Tests;

public sealed class FramePacerTests
{
    private const ulong NanosecondsPerMillisecond = 1_000_000;

    private ulong nowNanoseconds = 5000 * NanosecondsPerMillisecond;

    [Theory]
    [InlineData(false, false, 0, 60, 60)]
    [InlineData(true, false, 0, 250, 19)]
    // After so many seconds of loading, the game is assumed to wait for a server, so its frames are no longer sped up.
    [InlineData(true, false, 11, 60, 16)]
    [InlineData(false, true, 0, 20, 20)]
    [InlineData(true, true, 0, 250, 19)]
    public void LoadingSpeedsUpFramesForAWhileAndMinimisingSlowsThem(bool isLoading, bool isMinimized, int secondsBefore, int frames, int pictures)
    {
        var pacer = new FramePacer(isStepped: false) { Clock = () => nowNanoseconds };
        // These seconds have the same flags as the measured one, so the case with 11 measures the
        // twelfth second of loading.
        for (var second = 0; second < secondsBefore; second++)
            RunForSecond();
        var (shownFrames, shownPictures) = RunForSecond();
        Assert.InRange(shownFrames, frames - 1, frames + 2);
        Assert.InRange(shownPictures, pictures - 1, pictures + 2);

        (int Frames, int Pictures) RunForSecond()
        {
            var (all, painted) = (0, 0);
            for (var end = nowNanoseconds + 1000 * NanosecondsPerMillisecond; nowNanoseconds < end; all++)
            {
                pacer.UpdateState(isLoading, isMinimized);
                if (pacer.IsDrawDue)
                {
                    painted++;
                    // Drawing takes time as well, so the clock moves before the next picture is
                    // planned.
                    nowNanoseconds += 2 * NanosecondsPerMillisecond;
                    pacer.ScheduleNextDraw();
                }

                nowNanoseconds += pacer.ScheduleNextFrame();
            }

            return (all, painted);
        }
    }
}
