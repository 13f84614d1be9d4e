/*
 * Checks that a FileClaim has one owner at a time among many threads, and how taking it fails.
 */
namespace Pavik.Engine.Tests;

public sealed class FileClaimTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EveryWaitingThreadGetsTheClaimInTurn()
    {
        var owners = 0;
        Parallel.For(0, 200, _ =>
        {
            using var claim = FileClaim.Take(Path.Combine(folder, "claim"), TimeSpan.FromMinutes(1));
            Assert.NotNull(claim);
            // The counter falls before the using scope gives the claim back, so a value above 1
            // means two owners at once.
            Assert.Equal(1, Interlocked.Increment(ref owners));
            Interlocked.Decrement(ref owners);
        });
    }

    [Fact]
    public void AClaimGivesUpAfterItsTimeOrIfTheFolderIsMissing()
    {
        var file = Path.Combine(folder, "claim");
        using var claim = FileClaim.Take(file, TimeSpan.Zero);
        Assert.Null(FileClaim.Take(file, TimeSpan.FromMilliseconds(60)));
        // Despite the practically endless waiting time, a missing folder must raise the exception
        // at once.
        Assert.Throws<DirectoryNotFoundException>(() => FileClaim.Take(Path.Combine(folder, "gone", "claim"), TimeSpan.MaxValue));
    }
}
