/*
 * Checks the HTTP side of the service and the end of its life: refused headers, bad requests,
 * changed answers, and the shutdown when no game is left. A test starts its own TestService, so
 * its settings don't reach the other tests. Failures show as status codes through Send, and as
 * exceptions through Ask and Connect.
 */
using System.Net;
using System.Net.WebSockets;

namespace Pavik.LocalService.Tests;

public sealed class ServiceTests
{
    [Theory]
    [InlineData("Origin", "http://127.0.0.1")]
    [InlineData("Host", "pages.example:8082")]
    public async Task RequestsFromWebPagesAreRefused(string header, string value)
    {
        await using var service = await TestService.Start();
        using var response = await service.Send("/sys/nowTime", headers: (header, value));
        Assert.Equal(HttpStatusCode.Forbidden, response.StatusCode);
        await Assert.ThrowsAsync<WebSocketException>(() => service.Connect((header, value)));
    }

    [Theory]
    [InlineData("/auth/login", "{}", HttpStatusCode.BadRequest)]
    [InlineData("/auth/login", "{\"userId\":null}", HttpStatusCode.BadRequest)]
    [InlineData("/data/private/get", "{\"keys\":[null]}", HttpStatusCode.BadRequest)]
    [InlineData("/data/visit/get", "{\"uid\":1,\"keys\":[null]}", HttpStatusCode.BadRequest)]
    [InlineData("/rank/pull", "{}", HttpStatusCode.NotFound)]
    public async Task InvalidRequestsGetAnErrorStatus(string path, string body, HttpStatusCode expected)
    {
        await using var service = await TestService.Start();
        var token = (await service.LogIn("ann")).GetProperty("token").GetString();
        // Parses the text first, because a plain string would be sent as one quoted JSON string.
        using var response = await service.Send(path, System.Text.Json.Nodes.JsonNode.Parse(body), token);
        Assert.Equal(expected, response.StatusCode);
    }

    [Fact]
    public async Task TestsCanChangeOrWithholdAnswers()
    {
        Func<Answer, Answer?> spoil = answer => answer with { ByteChunks = [answer.ByteChunks[0][..5]], AbortsConnection = true };
        // The lambda reads spoil anew for each answer, so assigning it below changes the answers
        // of the running service.
        await using var service = await TestService.Start(settings => settings with { InterceptAnswer = (_, answer) => ValueTask.FromResult(spoil(answer)) });
        await Assert.ThrowsAsync<HttpRequestException>(() => service.Ask("/sys/nowTime"));

        spoil = _ => new Answer("{\"code\":7}"u8.ToArray());
        Assert.Equal("{\"code\":7}", (await service.Ask("/sys/nowTime")).GetRawText());

        spoil = _ => null;
        var silent = service.Ask("/sys/nowTime");
        // If the delay ends first, the request is still open; disposing the server then breaks its
        // connection.
        Assert.NotSame(silent, await Task.WhenAny(silent, Task.Delay(100, TestContext.Current.CancellationToken)));
        await service.Server.DisposeAsync();
        await Assert.ThrowsAsync<HttpRequestException>(() => silent);
    }

    [Fact]
    public async Task TheServiceEndsSomeTimeAfterItsLastGame()
    {
        var clock = new ManualClock();
        await using var service = await TestService.Start(settings => settings with { Clock = clock, IdleTimeout = TimeSpan.FromMinutes(1) });
        using (await service.Connect())
            Assert.Null(clock.TimeUntilNextTimer);

        // The service learns of the closed connection a little later in real time, so this polls
        // until the idle timer of one minute is set.
        while (clock.TimeUntilNextTimer != TimeSpan.FromMinutes(1))
            await Task.Delay(10, TestContext.Current.CancellationToken);
        // Has to be asked for before the clock moves, to show that the end comes with the 60
        // seconds and not earlier.
        var end = service.Server.WaitForShutdown();
        Assert.False(end.IsCompleted);
        clock.Advance(60);
        await end;
    }
}
