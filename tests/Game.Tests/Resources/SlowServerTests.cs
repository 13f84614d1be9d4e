/*
 * Checks that a web request and a download each end in a "Timeout" failure when the server does
 * not answer in time, and that the one after it still succeeds. The constructor gives the test
 * server one file with content and one without, and stops game time. Each test adds the silent
 * request first, runs frames until its outcome is recorded, and only then adds the second, so the
 * order of recordedEvents is fixed.
 */
using Ferrox.Download;
using Ferrox.WebRequest;

namespace Pavik.Game.Tests;

/// <summary>Tests requests to a slow server. They run on the machine's clock, because a timeout counts real time.</summary>
public sealed class SlowServerTests : IDisposable
{
    private readonly GameRun game = new(stepsPerSecond: 0);
    private readonly TestFileServer server = new();
    private readonly List<string> recordedEvents = [];

    public SlowServerTests()
    {
        server.Files["hello"] = "world"u8.ToArray();
        server.Files["silent"] = null;
        // With game time stopped, a timeout that counted scaled time would never elapse, and the
        // silent request would leave no event.
        Time.Scale = 0;
    }

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    [Fact]
    public void AWebRequestTimesOutInRealTimeAndTheNextSucceeds()
    {
        Send("silent", patience: 0.2f);
        Send("hello", patience: 30);
        Assert.Equal(["Timeout", "5"], recordedEvents);

        void Send(string path, float patience)
        {
            WebRequestManager.Instance.Timeout = patience;
            WebRequestManager.Instance.AddWebRequest(server.Address + path, (_, args) =>
            {
                // Start events are left out because RunUntilEvent stops at the first recorded
                // entry and must wait for the outcome. The five bytes of "world" are recorded as
                // "5".
                if (args is WebRequestFailureEventArgs failure)
                    recordedEvents.Add(failure.ErrorMessage!);
                else if (args is not WebRequestStartEventArgs)
                    recordedEvents.Add($"{((WebRequestSuccessEventArgs)args).GetWebResponseBytes()!.Length}");
            });
            RunUntilEvent();
        }
    }

    [Fact]
    public void ADownloadTimesOutInRealTimeAndTheNextSucceeds()
    {
        var manager = DownloadManager.Instance;
        manager.DownloadSuccess += (_, args) => recordedEvents.Add($"{args.CurrentLength}");
        manager.DownloadFailure += (_, args) => recordedEvents.Add(args.ErrorMessage!);
        foreach (var (path, patience) in (ReadOnlySpan<(string, float)>)[("silent", 0.2f), ("hello", 30)])
        {
            manager.Timeout = patience;
            manager.AddDownload(Path.Combine(game.DataFolder, "file"), server.Address + path);
            RunUntilEvent();
        }

        Assert.Equal(["Timeout", "5"], recordedEvents);
        Assert.Single(game.LogLines, line => line.Contains("任务超时了="));
    }

    private void RunUntilEvent()
    {
        // Gives up after 6000 frames of at least 5 ms each, about 30 seconds, so a lost event ends
        // in a failed assertion in the caller and not in an endless loop.
        var before = recordedEvents.Count;
        for (var frame = 0; frame < 6000 && recordedEvents.Count == before; frame++)
        {
            game.RunFrames();
            Thread.Sleep(5);
        }
    }
}
