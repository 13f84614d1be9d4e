/*
 * Sends requests through the shared HttpManager to a local file server and checks which events
 * come back. The constructor points the manager at the server and turns five events into lines of
 * recordedEvents. A test first stores an answer in server.Files, then sends the request, then runs
 * some frames so that the answer can arrive and be dispatched. The assertions compare the recorded
 * lines, and in part the requests as the server saw them.
 */
using Ferrox.Net;

namespace Pavik.Game.Tests;

public sealed class HttpManagerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TestFileServer server = new();
    private readonly List<string> recordedEvents = [];

    public HttpManagerTests()
    {
        HttpManager.Instance.Init(server.Address + "base", null);
        // A line is the event name without "FX_" followed by its int and long arguments. Texts are
        // left out, so a login without numbers becomes "ReceiveLogin " with a trailing space.
        foreach (var name in (string[])["FX_HttpWebRequestError", "FX_HttpServerErrorCode", "FX_ReceiveLogin", "FX_ReceiveServerTime", "FX_ReceiveLoginOut"])
            MsgDispatcher.AddEventListener(name, args => recordedEvents.Add($"{name[3..]} {string.Join(' ', args!.Where(static arg => arg is int or long))}"));
    }

    private static HttpManager HttpManager => HttpManager.Instance;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// The last number names the request, here 3 for the login. A code other than 0 is a server
    /// error; missing data, a missing token or text that is not JSON is a request error.
    /// </summary>
    [Theory]
    [InlineData("""{"code":0,"data":{"uid":7,"token":"secret","new":1}}""", "ReceiveLogin ")]
    [InlineData("""{"code":1006,"msg":"ended"}""", "HttpServerErrorCode 1006 3")]
    [InlineData("""{"code":0,"data":{"uid":7}}""", "HttpWebRequestError 3")]
    [InlineData("""{"code":0}""", "HttpWebRequestError 3")]
    [InlineData("null", "HttpWebRequestError 3")]
    [InlineData("<html>", "HttpWebRequestError 3")]
    public void ALoginAnswerLeadsToALoginOrAnErrorEvent(string answer, string expected)
    {
        server.Files["base/auth/login"] = Encode(answer);
        HttpManager.Send((int)HttpProtocolType.Login, new RequestLogin { userId = "ann" });
        game.RunFrames(5);
        Assert.Equal([expected], recordedEvents);
        Assert.StartsWith("""POST base/auth/login application/json;charset=UTF-8 {"userId":"ann","userCategory":null,""", server.Requests[0]);
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("secret") || line.Contains("ann"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(long.MaxValue)]
    public void AnInvalidServerTimeIsReportedAsAnError(long time)
    {
        // Three dollar signs make {{{time}}} the inserted value, so that the JSON braces around it
        // stay plain text.
        server.Files["base/sys/nowTime"] = Encode($$$"""{"code":0,"data":{"nowTime":{{{time}}}}}""");
        HttpManager.RequestServerTime();
        game.RunFrames(5);
        Assert.Equal(["HttpWebRequestError 2"], recordedEvents);
    }

    [Fact]
    public void RequestsCarryTheTokenUntilTheLogout()
    {
        server.Files["base/sys/nowTime"] = Encode("""{"code":0,"data":{"nowTime":1700000000123}}""");
        server.Files["base/data/unreg"] = Encode("""{"code":1019}""");
        HttpManager.SetLoginToken("secret");
        HttpManager.RequestServerTime();
        HttpManager.LoginTransmitter!.RequestLoginOut(0, "ann");
        game.RunFrames(5);
        HttpManager.SetLoginToken(null);
        HttpManager.RequestServerTime();
        game.RunFrames(5);
        const string Question = "GET base/sys/nowTime application/json;charset=UTF-8";
        // Keeping the lines that start with G drops the logout request, which is not a GET.
        Assert.Equal([Question + " secret", Question], server.Requests.Where(static request => request[0] == 'G'));
        // Sorted, because the answers to two requests on their way together may come in either
        // order. A refused logout raises two events: the error and ReceiveLoginOut with -1.
        Assert.Equal(
            ["HttpServerErrorCode 1019 15", "ReceiveLoginOut -1", "ReceiveServerTime 1700000000123", "ReceiveServerTime 1700000000123"],
            recordedEvents.Order());
    }

    private static byte[] Encode(string text) => System.Text.Encoding.UTF8.GetBytes(text);
}
