/*
 * Runs RemoteLogManager against an HttpListener on the local machine that stores the body of each
 * request and answers with a result code. The tests write log lines, run frames so that the
 * manager sends them, and then examine the stored bodies. Setting remainingRefusals makes the
 * service turn down that many requests first.
 */
using System.Net;
using System.Text;
using System.Text.Json;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

public sealed class RemoteLogTests : IDisposable
{
    private const string DeviceId = "this very device";
    private readonly GameRun game = new();
    private readonly HttpListener service = new();
    private readonly List<string> posts = [];
    private int remainingRefusals;

    public RemoteLogTests()
    {
        game.Platform.Answers["getDeviceId"] = DeviceId;
        var host = $"127.0.0.1:{TestPort.FindFree()}";
        service.Prefixes.Add($"http://{host}/api/logs/collect/");
        service.Start();
        // Started after the listener, because the loop ends at once if nothing is listening.
        // Closing the service makes the waiting call fail, which ends the task.
        _ = AnswerRequests();
        RemoteLogManager.Instance.Host = host;
    }

    public void Dispose()
    {
        RemoteLogManager.Instance.SceneObject.DestroyNow();
        service.Close();
        game.Dispose();
    }

    [Fact]
    public void LogLinesAreSentInBatchesWithoutTheDeviceId()
    {
        // Lets the lines logged during startup go out first, so that the posts after count hold
        // just the two below.
        game.RunFrames(90);
        var count = posts.Count;
        Log.Warning("first");
        Log.Info("second");
        game.RunFrames(60);
        var lines = JsonDocument.Parse(Assert.Single(posts[count..])).RootElement.GetProperty("data");
        Assert.Equal(
            ["Engine:Warningfirst\n\n", "Engine:Logsecond\n\n"],
            lines.EnumerateArray().Select(static line => line.GetProperty("message").GetString()));
        Assert.Equal(1, lines[1].GetProperty("seq").GetInt32() - lines[0].GetProperty("seq").GetInt32());
        Assert.Equal(32, lines[0].GetProperty("dev_id").GetString()!.Length);
        Assert.All(posts, static post => Assert.DoesNotContain(DeviceId, post));
    }

    [Fact]
    public void LogLinesRefusedByTheServerAreSentAgain()
    {
        remainingRefusals = 3;
        Log.Error("first");
        game.RunFrames(60 * 3);
        Log.Error("second");
        game.RunFrames(60 * 3);
        // Three refused posts and the accepted one make four, so an accepted line isn't repeated
        // along with "second".
        Assert.Equal(4, posts.Count(static post => post.Contains("first")));
        Assert.Contains("second", posts[^1]);
    }

    private async Task AnswerRequests()
    {
        while (service.IsListening)
        {
            var exchange = await service.GetContextAsync().ConfigureAwait(false);
            using var reader = new StreamReader(exchange.Request.InputStream);
            posts.Add(reader.ReadToEnd());
            // A refusal shows in the body alone, as the HTTP status is a success either way. With
            // 3 the codes are 1, 1, 1 and then 0, also once the counter is negative.
            var code = remainingRefusals-- > 0 ? "1" : "0";
            exchange.Response.Close(Encoding.UTF8.GetBytes($$"""{"code":"{{code}}","msg":""}"""), willBlock: true);
        }
    }
}
