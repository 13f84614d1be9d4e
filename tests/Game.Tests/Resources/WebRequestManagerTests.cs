using System.Text;
using Ferrox.WebRequest;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

public sealed class WebRequestManagerTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly TestServer server = new();
    private readonly List<string> told = [];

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
        Assert.Equal(1, Manager.AddWebRequest(server.Address + "hello", "mine", Remember));
        Manager.AddWebRequest(server.Address + "missing", Remember);
        run.Frame();
        Assert.Equal((1, 1, 1), (Manager.TotalAgentCount, Manager.WorkingAgentCount, Manager.WaitingTaskCount));
        Assert.Equal([$"{server.Address}hello", $"{server.Address}missing"], Manager.GetAllWebRequestInfos().Select(info => info.Description));
        run.Frame(6);
        Manager.AddWebRequest($"http://127.0.0.1:{TestPort.Find()}/", Remember);
        run.Frame(4);
        Assert.Equal(["1 0 mine", "1 1 mine world", "2 0", "2 2 HTTP 404 Not Found", "3 0"], told[..5]);
        Assert.StartsWith("3 2 ", told[5]);
        Assert.Equal((6, 1, 0), (told.Count, Manager.FreeAgentCount, Manager.WorkingAgentCount));
        Assert.Equal(2, run.Logged.Count(line => line.Contains("The request to")));
        Assert.Throws<FerroxException>(() => Manager.AddWebRequest("", Remember));
    }

    [Fact]
    public void HeaderChangesDoNotAffectRequestsAlreadyAdded()
    {
        var uri = server.Address + "hello";
        Manager.SetRequestHeader("token", "secret");
        Manager.AddWebRequest(uri, new Login { Name = "Ann" }, Remember, null);
        Manager.SetRequestHeader("Content-Type", "text/plain");
        Manager.AddWebRequest(uri, "abc", Remember, null);
        Manager.ClearRequestHeader();
        Manager.AddWebRequest(uri, "", Remember, null);
        Manager.AddWebRequest(uri, new Login { Name = new string('x', 10240) }, Remember, null);
        run.Frame(12);
        Assert.Equal(
        [
            """POST hello application/json;charset=UTF-8 secret {"Name":"Ann"}""",
            "POST hello text/plain secret abc",
            "GET hello application/json;charset=UTF-8",
        ], server.Requests[..3]);
        Assert.Contains("传输的数据大于10KB", Assert.Single(run.Errors));
        Assert.DoesNotContain(run.Logged, line => line.Contains("secret") || line.Contains("Ann") || line.Contains("xxx"));
    }

    [Fact]
    public void RequestsDoNotCallBackAfterRemovalOrShutdown()
    {
        var uri = server.Address + "hello";
        var first = Manager.AddWebRequest(uri, Remember);
        run.Frame();
        Assert.True(Manager.RemoveWebRequest(first));
        Assert.False(Manager.RemoveWebRequest(first));
        Assert.Equal(1, Manager.FreeAgentCount);

        // A callback shuts the manager down while other requests still wait, as happens when a player logs out.
        var second = Manager.AddWebRequest(uri, 9, (_, _) => Manager.Shutdown());
        Manager.AddWebRequest(uri, Remember);
        var old = Manager;
        old.Timeout = 5;
        run.Frame();
        Assert.NotSame(old, Manager);
        Assert.Equal((30f, 0), (Manager.Timeout, Manager.TotalAgentCount));
        Assert.Equal(second + 2, Manager.AddWebRequest(uri, Remember));
        run.Frame(3);
        Assert.Equal([$"{first} 0", $"{second + 2} 0", $"{second + 2} 1 world"], told);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void AThrowingCallbackDoesNotStopOtherRequests()
    {
        Manager.AddWebRequest(server.Address + "hello", (_, _) => throw new InvalidOperationException("caller"));
        Manager.AddWebRequest(server.Address + "hello", Remember);
        run.Frame(6);
        Assert.Equal(["2 0", "2 1 world"], told);
        Assert.Equal((2, 1), (run.Errors.Count, Manager.FreeAgentCount));
    }

    [Fact]
    public void RequestsRunByPriorityUpToTheCapacity()
    {
        foreach (var priority in (ReadOnlySpan<int>)[0, 0, 5])
            Manager.AddWebRequest(server.Address + "hello", priority, Remember);
        run.Frame();
        Manager.WorkingTaskCapacity = 1;
        Manager.AddWebRequest(server.Address + "hello", 1, Remember);
        Assert.Equal(1, Manager.TotalAgentCount);
        Assert.Contains(run.Logged, line => line.EndsWith("当前任务池最大任务代理数量为[1],已达到最大上线", StringComparison.Ordinal));
        run.Frame(12);
        Assert.Equal(["3 0", "4 0", "1 0", "2 0"], told.Where(line => line.EndsWith(" 0", StringComparison.Ordinal)));
    }

    private void Remember(int status, FerroxEventArgs args)
    {
        var (about, words) = ((WebRequestBaseEventArgs)args, "");
        if (args is WebRequestSuccessEventArgs success)
            words = " " + Encoding.UTF8.GetString(success.GetWebResponseBytes()!);
        else if (args is WebRequestFailureEventArgs failure)
            words = " " + failure.ErrorMessage;
        told.Add($"{about.SerialId} {status}{(about.UserData is { } data ? " " + data : "")}{words}");
    }

    private sealed class Login
    {
        public string Name = "";
    }
}
