/*
 * Sends requests through WebRequestManager to a local test server and checks the order, numbering
 * and content of what callers are told. RecordEvent turns each callback into one line of text, and
 * the tests compare those lines after running a number of frames. Requests wait in a queue until
 * an agent is free, so the frame counts decide how far they get. The manager is read through a
 * property each time because a shutdown replaces the instance.
 */
using System.Text;
using Ferrox.WebRequest;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

public sealed class WebRequestManagerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TestFileServer server = new();
    private readonly List<string> recordedEvents = [];

    public WebRequestManagerTests() => server.Files["hello"] = "world"u8.ToArray();

    private static WebRequestManager WebRequestManager => WebRequestManager.Instance;

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    [Fact]
    public void AWebRequestReportsItsStartAndThenItsResult()
    {
        Assert.Equal(1, WebRequestManager.AddWebRequest(server.Address + "hello", "mine", RecordEvent));
        WebRequestManager.AddWebRequest(server.Address + "missing", RecordEvent);
        game.RunFrames();
        // After one frame a single agent exists and works on the first request, while the second
        // waits. Both are still listed, in the order they were added.
        Assert.Equal((1, 1, 1), (WebRequestManager.TotalAgentCount, WebRequestManager.WorkingAgentCount, WebRequestManager.WaitingTaskCount));
        Assert.Equal([$"{server.Address}hello", $"{server.Address}missing"], WebRequestManager.GetAllWebRequestInfos().Select(info => info.Description));
        game.RunFrames(6);
        // Nothing should listen on a free port, so this request fails without any HTTP status. The
        // wording of that error comes from the system, which is why only the start of its line is
        // compared below.
        WebRequestManager.AddWebRequest($"http://127.0.0.1:{TestPort.FindFree()}/", RecordEvent);
        game.RunFrames(4);
        Assert.Equal(["1 0 mine", "1 1 mine world", "2 0", "2 2 HTTP 404 Not Found", "3 0"], recordedEvents[..5]);
        Assert.StartsWith("3 2 ", recordedEvents[5]);
        // Three requests with a start and a result each make six events, and one agent has served
        // them in turn.
        Assert.Equal((6, 1, 0), (recordedEvents.Count, WebRequestManager.FreeAgentCount, WebRequestManager.WorkingAgentCount));
        Assert.Equal(2, game.LogLines.Count(line => line.Contains("The request to")));
        Assert.Throws<FerroxException>(() => WebRequestManager.AddWebRequest("", RecordEvent));
    }

    [Fact]
    public void HeaderChangesDoNotAffectRequestsAlreadyAdded()
    {
        var uri = server.Address + "hello";
        // Headers are changed between the calls while no frame runs, so all requests are still
        // unsent when the headers are cleared. Each must go out with the headers that held when it
        // was added: the first two carry the token and the third does not.
        WebRequestManager.SetRequestHeader("token", "secret");
        WebRequestManager.AddWebRequest(uri, new Login { Name = "Ann" }, RecordEvent, null);
        WebRequestManager.SetRequestHeader("Content-Type", "text/plain");
        WebRequestManager.AddWebRequest(uri, "abc", RecordEvent, null);
        WebRequestManager.ClearRequestHeader();
        // Empty text counts as no data, so the request goes out as GET and not as POST.
        WebRequestManager.AddWebRequest(uri, "", RecordEvent, null);
        // The name alone has 10240 characters and the JSON around it adds 11, which takes the body
        // just over 10 KB and causes the one expected error.
        WebRequestManager.AddWebRequest(uri, new Login { Name = new string('x', 10240) }, RecordEvent, null);
        game.RunFrames(12);
        Assert.Equal(
        [
            """POST hello application/json;charset=UTF-8 secret {"Name":"Ann"}""",
            "POST hello text/plain secret abc",
            "GET hello application/json;charset=UTF-8",
        ], server.Requests[..3]);
        Assert.Contains("传输的数据大于10KB", Assert.Single(game.Errors));
        // Neither header values nor request bodies may show up in the log.
        Assert.DoesNotContain(game.LogLines, line => line.Contains("secret") || line.Contains("Ann") || line.Contains("xxx"));
    }

    [Fact]
    public void RequestsDoNotCallBackAfterRemovalOrShutdown()
    {
        var uri = server.Address + "hello";
        var first = WebRequestManager.AddWebRequest(uri, RecordEvent);
        game.RunFrames();
        // Removing a running request frees its agent at once. A second removal finds nothing and
        // returns false.
        Assert.True(WebRequestManager.RemoveWebRequest(first));
        Assert.False(WebRequestManager.RemoveWebRequest(first));
        Assert.Equal(1, WebRequestManager.FreeAgentCount);

        // A callback shuts the manager down while other requests still wait, as happens when a player logs out.
        var second = WebRequestManager.AddWebRequest(uri, 9, (_, _) => WebRequestManager.Shutdown());
        WebRequestManager.AddWebRequest(uri, RecordEvent);
        var old = WebRequestManager;
        // Differs from the default of 30, so the check below can tell a new manager from the old
        // one.
        old.Timeout = 5;
        game.RunFrames();
        Assert.NotSame(old, WebRequestManager);
        Assert.Equal((30f, 0), (WebRequestManager.Timeout, WebRequestManager.TotalAgentCount));
        // Numbers go on across the shutdown. If second is 2, the request dropped while waiting was
        // 3 and this one gets 4.
        Assert.Equal(second + 2, WebRequestManager.AddWebRequest(uri, RecordEvent));
        game.RunFrames(3);
        Assert.Equal([$"{first} 0", $"{second + 2} 0", $"{second + 2} 1 world"], recordedEvents);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AThrowingCallbackDoesNotStopOtherRequests()
    {
        WebRequestManager.AddWebRequest(server.Address + "hello", (_, _) => throw new InvalidOperationException("caller"));
        WebRequestManager.AddWebRequest(server.Address + "hello", RecordEvent);
        game.RunFrames(6);
        Assert.Equal(["2 0", "2 1 world"], recordedEvents);
        // The first callback throws at the start and again at the result, which makes two errors,
        // yet its agent becomes free again.
        Assert.Equal((2, 1), (game.Errors.Count, WebRequestManager.FreeAgentCount));
    }

    [Fact]
    public void RequestsRunByPriorityUpToTheCapacity()
    {
        foreach (var priority in (ReadOnlySpan<int>)[0, 0, 5])
            WebRequestManager.AddWebRequest(server.Address + "hello", priority, RecordEvent);
        game.RunFrames();
        // Request 3 has priority 5 and is already running by now. Request 4, added later with
        // priority 1, must still overtake requests 1 and 2, which share priority 0 and keep the
        // order in which they were added. That gives 3, 4, 1, 2.
        WebRequestManager.WorkingTaskCapacity = 1;
        WebRequestManager.AddWebRequest(server.Address + "hello", 1, RecordEvent);
        Assert.Equal(1, WebRequestManager.TotalAgentCount);
        Assert.Contains(game.LogLines, line => line.EndsWith("当前任务池最大任务代理数量为[1],已达到最大上线", StringComparison.Ordinal));
        game.RunFrames(12);
        Assert.Equal(["3 0", "4 0", "1 0", "2 0"], recordedEvents.Where(line => line.EndsWith(" 0", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Writes the serial number, the status, then the user data and the body or error if there are
    /// any. Status 0 is a start, 1 a success and 2 a failure, so "1 1 mine world" means that
    /// request 1 succeeded with user data "mine" and body "world".
    /// </summary>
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
