/*
 * Drives the shared download manager against a local file server, a few frames at a time. The
 * constructor subscribes to the manager's events and turns them into short strings, so a test can
 * compare what was raised, and in which order, with a plain list. Data first goes to a file with
 * the suffix .download beside the target, and the target is replaced only at the end. The tests
 * expect serial ids to start at 1, so each needs a manager without earlier downloads.
 */
using Ferrox.Download;

namespace Pavik.Game.Tests;

public sealed class DownloadManagerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TestFileServer server = new();
    private readonly DownloadManager manager = DownloadManager.Instance;
    private readonly List<string> recordedEvents = [];
    private readonly string targetPath;

    public DownloadManagerTests()
    {
        targetPath = Path.Combine(game.DataFolder, "new", "file");
        server.Files["long"] = Enumerable.Repeat((byte)7, 100_000).ToArray();
        manager.DownloadStart += (_, args) => recordedEvents.Add($"start {args.UserData}");
        manager.DownloadSuccess += (_, args) => recordedEvents.Add($"success {args.CurrentLength}");
        manager.DownloadFailure += (_, args) => recordedEvents.Add($"failure {args.ErrorMessage}");
    }

    private string UnfinishedFilePath => targetPath + ".download";

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    [Fact]
    public void ADownloadReplacesTheOldFileOnlyWhenComplete()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(targetPath)!);
        File.WriteAllText(targetPath, "old");
        // The leftover is longer than the served 100,000 bytes, so the final comparison would fail
        // if any of it were kept.
        File.WriteAllBytes(UnfinishedFilePath, new byte[200_000]);
        var lengths = new List<int>();
        manager.DownloadUpdate += (_, args) => lengths.Add(args.CurrentLength);
        var id = manager.AddDownload(targetPath, server.Address + "long", "mine");
        // Asked for an address, HaveDownTask returns the serial id or -1; asked for an id, as
        // further down, it returns a bool.
        Assert.Equal((1, 1, -1), (id, manager.HaveDownTask(server.Address + "long"), manager.HaveDownTask("other")));
        game.RunFrames();
        Assert.Equal("old", File.ReadAllText(targetPath));
        game.RunFrames(2);
        Assert.Equal(["start mine", "success 100000"], recordedEvents);
        Assert.Equal((true, 100_000), (lengths.Count > 1, lengths[^1]));
        Assert.Equal(server.Files["long"], File.ReadAllBytes(targetPath));
        Assert.False(File.Exists(UnfinishedFilePath));
        Assert.Equal((-1, false), (manager.HaveDownTask(server.Address + "long"), manager.HaveDownTask(id)));

        // The speed is the mean of the last ten seconds.
        game.RunFrames(60);
        Assert.True(manager.CurrentSpeed > 0);
        // After 600 idle frames no received bytes are left in the measured span, so the mean drops
        // to exactly zero.
        game.RunFrames(600);
        Assert.Equal(0, manager.CurrentSpeed);
    }

    /// <summary>
    /// The size is checked before the digest: with 99,999 expected bytes and a wrong digest, only
    /// the size is reported. The last two cases fail on the HTTP status, before either check
    /// matters.
    /// </summary>
    [Theory]
    [InlineData("long", 100_000, "00", "failure The file has the wrong MD5 digest.")]
    [InlineData("long", 99_999, "00", "failure The file has 100000 bytes and should have 99999.")]
    [InlineData("missing", 0, "", "failure HTTP 404 Not Found")]
    [InlineData("outside", 0, "", "failure HTTP 416 Requested Range Not Satisfiable")]
    public void AnInvalidOrFailedDownloadKeepsTheOldFile(string path, int size, string digest, string expected)
    {
        server.Files["outside"] = [];
        server.ErrorCodesByPath["outside"] = 416;
        Directory.CreateDirectory(Path.GetDirectoryName(targetPath)!);
        File.WriteAllText(targetPath, "old");
        manager.AddDownload(targetPath, server.Address + path, expected: new ExpectedFile(size, digest));
        game.RunFrames(4);
        Assert.Equal(["start ", expected], recordedEvents);
        Assert.Equal("old", File.ReadAllText(targetPath));
        // Only the 404 leaves an unfinished file behind. After a wrong size, a wrong digest or a
        // 416 it is gone, so the next try can't resume from it.
        Assert.Equal(path == "missing", File.Exists(UnfinishedFilePath));
        Assert.Single(game.LogLines, line => line.Contains("was not downloaded"));

        // The same target must still be downloadable after the failure, and a digest in capitals
        // must be accepted.
        manager.AddDownload(
            targetPath,
            server.Address + "long",
            expected: new ExpectedFile(100_000, MD5Utils.MD5ByteFile(server.Files["long"]!).ToUpperInvariant()));
        game.RunFrames(4);
        Assert.Equal("success 100000", recordedEvents[^1]);
    }

    [Fact]
    public void ADownloadToAnUnwritablePathFails()
    {
        // A file now has the name of the folder that the target needs, so the folder can't be
        // created.
        File.WriteAllText(Path.GetDirectoryName(targetPath)!, "in the way");
        manager.AddDownload(targetPath, server.Address + "long");
        game.RunFrames();
        // The failure is the only event; no start is raised before it.
        Assert.StartsWith("failure ", Assert.Single(recordedEvents));
        Assert.Equal((1, 0, -1), (manager.FreeAgentCount, manager.WaitingTaskCount, manager.HaveDownTask(server.Address + "long")));
    }

    [Fact]
    public void ARemovedDownloadRaisesNoFurtherEvents()
    {
        var uri = server.Address + "long";
        var running = manager.AddDownload(targetPath, uri);
        game.RunFrames();
        Assert.True(manager.RemoveDownload(running));
        game.RunFrames(3);
        Assert.Equal(["start "], recordedEvents);
        // Removal keeps the partial data but never creates the target.
        Assert.Equal((true, false, -1), (File.Exists(UnfinishedFilePath), File.Exists(targetPath), manager.HaveDownTask(uri)));
        // Ids go on counting after a removal and are not reused.
        Assert.Equal(running + 1, manager.AddDownload(targetPath, uri));
        manager.RemoveAllDownloads();
        Assert.Equal(-1, manager.HaveDownTask(uri));
    }

    [Fact]
    public void TwentyOneDownloadsRunAtOnceInOrderOfPriority()
    {
        // This adds one download more than there are agents. The query makes each address distinct
        // while the server still finds the same file.
        for (var i = 0; i < 22; i++)
            manager.AddDownload($"{targetPath}{i}", $"{server.Address}long?{i}");
        // Id 22 is the last one added, so without its higher priority it would be the one left
        // waiting.
        manager.ChangeDownTaskPriority(22, 1);
        game.RunFrames();
        Assert.Equal((21, 1), (manager.WorkingAgentCount, manager.WaitingTaskCount));
        Assert.Equal(22, manager.GetAllDownloadInfos()[0].SerialId);
        game.RunFrames(5);
        Assert.Equal(22, recordedEvents.Count(line => line == "success 100000"));
    }
}
