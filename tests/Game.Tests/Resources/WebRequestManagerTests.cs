using System.Text;
using Ferrox.WebRequest;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

public sealed class WebRequestManagerTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly TestFileServer server = new();
    private readonly List<string> recordedEvents = [];

    public WebRequestManagerTests() => server.Files["hello"] = "world"u8.ToArray();

    private static WebRequestManager Manager => WebRequestManager.Instance;

    public void Dispose()
    {
        server.Dispose();
        run.Dispose();
    }

    [Fact]
    public void AWebRequestReportsItsStartAndThenItsResult()
    {
        Assert.Equal(1, Manager.AddWebRequest(server.Address + "hello", "mine", RecordEvent));
        Manager.AddWebRequest(server.Address + "missing", RecordEvent);
        run.RunFrames();
        Assert.Equal((1, 1, 1), (Manager.TotalAgentCount, Manager.WorkingAgentCount, Manager.WaitingTaskCount));
        Assert.Equal([$"{server.Address}hello", $"{server.Address}missing"], Manager.GetAllWebRequestInfos().Select(info => info.Description));
        run.RunFrames(6);
        Manager.AddWebRequest($"http://127.0.0.1:{TestPort.FindFree()}/", RecordEvent);
        run.RunFrames(4);
        Assert.Equal(["1 0 mine", "1 1 mine world", "2 0", "2 2 HTTP 404 Not Found", "3 0"], recordedEvents[..5]);
        Assert.StartsWith("3 2 ", recordedEvents[5]);
        Assert.Equal((6, 1, 0), (recordedEvents.Count, Manager.FreeAgentCount, Manager.WorkingAgentCount));
        Assert.Equal(2, run.LogLines.Count(line => line.Contains("The request to")));
        Assert.Throws<FerroxException>(() => Manager.AddWebRequest("", RecordEvent));
    }

    [Fact]
    public void HeaderChangesDoNotAffectRequestsAlreadyAdded()
    {
        var uri = server.Address + "hello";
        Manager.SetRequestHeader("token", "secret");
        Manager.AddWebRequest(uri, new Login { Name = "Ann" }, RecordEvent, null);
        Manager.SetRequestHeader("Content-Type", "text/plain");
        Manager.AddWebRequest(uri, "abc", RecordEvent, null);
        Manager.ClearRequestHeader();
        Manager.AddWebRequest(uri, "", RecordEvent, null);
        Manager.AddWebRequest(uri, new Login { Name = new string('x', 10240) }, RecordEvent, null);
        run.RunFrames(12);
        Assert.Equal(
        [
            """POST hello application/json;charset=UTF-8 secret {"Name":"Ann"}""",
            "POST hello text/plain secret abc",
            "GET hello application/json;charset=UTF-8",
        ], server.Requests[..3]);
        Assert.Contains("传输的数据大于10KB", Assert.Single(run.Errors));
        Assert.DoesNotContain(run.LogLines, line => line.Contains("secret") || line.Contains("Ann") || line.Contains("xxx"));
    }

    [Fact]
    public void RequestsDoNotCallBackAfterRemovalOrShutdown()
    {
        var uri = server.Address + "hello";
        var first = Manager.AddWebRequest(uri, RecordEvent);
        run.RunFrames();
        Assert.True(Manager.RemoveWebRequest(first));
        Assert.False(Manager.RemoveWebRequest(first));
        Assert.Equal(1, Manager.FreeAgentCount);

        // A callback shuts the manager down while other requests still wait, as happens when a player logs out.
        var second = Manager.AddWebRequest(uri, 9, (_, _) => Manager.Shutdown());
        Manager.AddWebRequest(uri, RecordEvent);
        var old = Manager;
        old.Timeout = 5;
        run.RunFrames();
        Assert.NotSame(old, Manager);
        Assert.Equal((30f, 0), (Manager.Timeout, Manager.TotalAgentCount));
        Assert.Equal(second + 2, Manager.AddWebRequest(uri, RecordEvent));
        run.RunFrames(3);
        Assert.Equal([$"{first} 0", $"{second + 2} 0", $"{second + 2} 1 world"], recordedEvents);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void AThrowingCallbackDoesNotStopOtherRequests()
    {
        Manager.AddWebRequest(server.Address + "hello", (_, _) => throw new InvalidOperationException("caller"));
        Manager.AddWebRequest(server.Address + "hello", RecordEvent);
        run.RunFrames(6);
        Assert.Equal(["2 0", "2 1 world"], recordedEvents);
        Assert.Equal((2, 1), (run.Errors.Count, Manager.FreeAgentCount));
    }

    [Fact]
    public void RequestsRunByPriorityUpToTheCapacity()
    {
        foreach (var priority in (ReadOnlySpan<int>)[0, 0, 5])
            Manager.AddWebRequest(server.Address + "hello", priority, RecordEvent);
        run.RunFrames();
        Manager.WorkingTaskCapacity = 1;
        Manager.AddWebRequest(server.Address + "hello", 1, RecordEvent);
        Assert.Equal(1, Manager.TotalAgentCount);
        Assert.Contains(run.LogLines, line => line.EndsWith("当前任务池最大任务代理数量为[1],已达到最大上线", StringComparison.Ordinal));
        run.RunFrames(12);
        Assert.Equal(["3 0", "4 0", "1 0", "2 0"], recordedEvents.Where(line => line.EndsWith(" 0", StringComparison.Ordinal)));
    }

    private void RecordEvent(int status, FerroxEventArgs args)
    {
        var (about, words) = ((WebRequestBaseEventArgs)args, "");
        if (args is WebRequestSuccessEventArgs success)
            words = " " + Encoding.UTF8.GetString(success.GetWebResponseBytes()!);
        else if (args is WebRequestFailureEventArgs failure)
            words = " " + failure.ErrorMessage;
        recordedEvents.Add($"{about.SerialId} {status}{(about.UserData is { } data ? " " + data : "")}{words}");
    }

    private sealed class Login
    {
        public string Name = "";
    }
}
