/*
 * Lets 200 parallel iterations compete for one FileLock, then checks the two ways in which
 * acquiring fails: null after the timeout, an exception for a missing folder.
 */
namespace Pavik.Engine.Tests;

public sealed class FileLockTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EveryWaitingThreadGetsTheLockInTurn()
    {
        var owners = 0;
        Parallel.For(0, 200, _ =>
        {
            using var fileLock = FileLock.TryAcquire(Path.Combine(folder, "claim"), TimeSpan.FromMinutes(1));
            Assert.NotNull(fileLock);
            // Each owner takes itself off the counter before its lock is disposed, so the next one
            // has to read exactly 1.
            Assert.Equal(1, Interlocked.Increment(ref owners));
            Interlocked.Decrement(ref owners);
        });
    }

    [Fact]
    public void TakingALockFailsAfterItsTimeOrIfTheFolderIsMissing()
    {
        var file = Path.Combine(folder, "claim");
        using var fileLock = FileLock.TryAcquire(file, TimeSpan.Zero);
        Assert.Null(FileLock.TryAcquire(file, TimeSpan.FromMilliseconds(60)));
        Assert.Throws<DirectoryNotFoundException>(() => FileLock.TryAcquire(Path.Combine(folder, "gone", "claim"), TimeSpan.MaxValue));
    }
}
