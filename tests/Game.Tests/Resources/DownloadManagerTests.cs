using Ferrox.Download;

namespace Pavik.Game.Tests;

public sealed class DownloadManagerTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly TestServer server = new();
    private readonly DownloadManager manager = DownloadManager.Instance;
    private readonly List<string> told = [];
    private readonly string target;

    public DownloadManagerTests()
    {
        target = Path.Combine(run.DataFolder, "new", "file");
        server.Files["long"] = Enumerable.Repeat((byte)7, 100_000).ToArray();
        manager.DownloadStart += (_, args) => told.Add($"start {args.UserData}");
        manager.DownloadSuccess += (_, args) => told.Add($"success {args.CurrentLength}");
        manager.DownloadFailure += (_, args) => told.Add($"failure {args.ErrorMessage}");
    }

    private string Draft => target + ".download";

    public void Dispose()
    {
        server.Dispose();
        run.Dispose();
    }

    [Fact]
    public void ADownloadReplacesTheOldFileOnlyWhenComplete()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllText(target, "old");
        File.WriteAllBytes(Draft, new byte[200_000]);
        var lengths = new List<int>();
        manager.DownloadUpdate += (_, args) => lengths.Add(args.CurrentLength);
        var id = manager.AddDownload(target, server.Address + "long", "mine");
        Assert.Equal((1, 1, -1), (id, manager.HaveDownTask(server.Address + "long"), manager.HaveDownTask("other")));
        run.Frame();
        Assert.Equal("old", File.ReadAllText(target));
        run.Frame(2);
        Assert.Equal(["start mine", "success 100000"], told);
        Assert.Equal((true, 100_000), (lengths.Count > 1, lengths[^1]));
        Assert.Equal(server.Files["long"], File.ReadAllBytes(target));
        Assert.False(File.Exists(Draft));
        Assert.Equal((-1, false), (manager.HaveDownTask(server.Address + "long"), manager.HaveDownTask(id)));

        // The speed is the mean of the last ten seconds.
        run.Frame(60);
        Assert.True(manager.CurrentSpeed > 0);
        run.Frame(600);
        Assert.Equal(0, manager.CurrentSpeed);
    }

    [Theory]
    [InlineData("long", 100_000, "00", "failure The file has the wrong MD5 digest.")]
    [InlineData("long", 99_999, "00", "failure The file has 100000 bytes and should have 99999.")]
    [InlineData("missing", 0, "", "failure HTTP 404 Not Found")]
    [InlineData("outside", 0, "", "failure HTTP 416 Requested Range Not Satisfiable")]
    public void AnInvalidOrFailedDownloadKeepsTheOldFile(string path, int size, string digest, string expected)
    {
        server.Files["outside"] = [];
        server.Codes["outside"] = 416;
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllText(target, "old");
        manager.AddDownload(target, server.Address + path, expected: new ExpectedFile(size, digest));
        run.Frame(4);
        Assert.Equal(["start ", expected], told);
        Assert.Equal("old", File.ReadAllText(target));
        Assert.Equal(path == "missing", File.Exists(Draft));
        Assert.Single(run.Logged, line => line.Contains("was not downloaded"));

        manager.AddDownload(
            target,
            server.Address + "long",
            expected: new ExpectedFile(100_000, MD5Utils.MD5ByteFile(server.Files["long"]!).ToUpperInvariant()));
        run.Frame(4);
        Assert.Equal("success 100000", told[^1]);
    }

    [Fact]
    public void ADownloadToAnUnwritablePathFails()
    {
        File.WriteAllText(Path.GetDirectoryName(target)!, "in the way");
        manager.AddDownload(target, server.Address + "long");
        run.Frame();
        Assert.StartsWith("failure ", Assert.Single(told));
        Assert.Equal((1, 0, -1), (manager.FreeAgentCount, manager.WaitingTaskCount, manager.HaveDownTask(server.Address + "long")));
    }

    [Fact]
    public void ARemovedDownloadRaisesNoFurtherEvents()
    {
        var uri = server.Address + "long";
        var running = manager.AddDownload(target, uri);
        run.Frame();
        Assert.True(manager.RemoveDownload(running));
        run.Frame(3);
        Assert.Equal(["start "], told);
        Assert.Equal((true, false, -1), (File.Exists(Draft), File.Exists(target), manager.HaveDownTask(uri)));
        Assert.Equal(running + 1, manager.AddDownload(target, uri));
        manager.RemoveAllDownloads();
        Assert.Equal(-1, manager.HaveDownTask(uri));
    }

    [Fact]
    public void TwentyOneDownloadsRunAtOnceInOrderOfPriority()
    {
        for (var i = 0; i < 22; i++)
            manager.AddDownload($"{target}{i}", $"{server.Address}long?{i}");
        manager.ChangeDownTaskPriority(22, 1);
        run.Frame();
        Assert.Equal((21, 1), (manager.WorkingAgentCount, manager.WaitingTaskCount));
        Assert.Equal(22, manager.GetAllDownloadInfos()[0].SerialId);
        run.Frame(5);
        Assert.Equal(22, told.Count(line => line == "success 100000"));
    }
}
