namespace Pavik.Engine.Tests;

public sealed class FileLockTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EveryWaitingThreadGetsTheClaimInTurn()
    {
        var owners = 0;
        Parallel.For(0, 200, _ =>
        {
            using var fileLock = FileLock.Take(Path.Combine(folder, "claim"), TimeSpan.FromMinutes(1));
            Assert.NotNull(fileLock);
            Assert.Equal(1, Interlocked.Increment(ref owners));
            Interlocked.Decrement(ref owners);
        });
    }

    [Fact]
    public void AClaimGivesUpAfterItsTimeOrIfTheFolderIsMissing()
    {
        var file = Path.Combine(folder, "claim");
        using var fileLock = FileLock.Take(file, TimeSpan.Zero);
        Assert.Null(FileLock.Take(file, TimeSpan.FromMilliseconds(60)));
        Assert.Throws<DirectoryNotFoundException>(() => FileLock.Take(Path.Combine(folder, "gone", "claim"), TimeSpan.MaxValue));
    }
}
