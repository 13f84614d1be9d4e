/*
 * Sends real requests to a small HTTP server on the local machine. The constructor starts the
 * server and leaves AnswerRequests running beside the test, where the path of a request selects
 * the answer. The tests start requests and then run frames, since results become visible only when
 * a frame runs. A single frame must be enough for a request to finish, even one that waits for its
 * timeout.
 */
using System.Collections;
using System.Net;
using System.Text;

namespace Pavik.Engine.Tests;

public sealed class WebRequestTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly HttpListener server = new();
    private readonly string address;

    public WebRequestTests()
    {
        address = $"http://127.0.0.1:{TestPort.FindFree()}/";
        server.Prefixes.Add(address);
        server.Start();
        // The task is not awaited, as it runs until the server closes. The first wait inside it
        // returns control to the constructor.
        _ = AnswerRequests();
    }

    public void Dispose()
    {
        server.Close();
        testRun.Dispose();
    }

    [Fact]
    public void RequestsAnswerInTheNextFrame()
    {
        var get = new WebRequest(address + "echo");
        get.SetHeader("token", "secret");
        var post = new WebRequest(address + "echo", "{}"u8.ToArray());
        post.SetHeader("Content-Type", "text/plain");
        // Header names ignore case, so this value replaces the one above instead of joining it.
        post.SetHeader("content-type", "application/json;charset=UTF-8");
        get.Start();
        post.Start();
        Assert.False(get.IsDone);
        testRun.RunFrames();
        // The answer ends in two spaces because a GET has neither content type nor body. The POST
        // has two after its method because it sends no token.
        Assert.Equal((true, WebFailure.None, 200, "GET secret  ", 1f), (get.IsDone, get.Failure, get.StatusCode, get.ResponseText, get.Progress));
        Assert.Equal("POST  application/json;charset=UTF-8 {}", post.ResponseText);
    }

    [Fact]
    public void FailedRequestsDescribeTheirError()
    {
        var missing = new WebRequest(address + "missing").Start();
        // Nothing listens on this port, so the connection is refused.
        var refused = new WebRequest($"http://127.0.0.1:{TestPort.FindFree()}/").Start();
        var silent = new WebRequest(address + "silent") { TimeoutSeconds = 0.2f }.Start();
        // An address without a host must not throw from Start. It becomes a failed request like
        // the others.
        var senseless = new WebRequest("http://").Start();
        testRun.RunFrames();
        Assert.Equal((WebFailure.Http, 404, "HTTP 404 Not Found"), (missing.Failure, missing.StatusCode, missing.Error));
        Assert.Equal("The server sent nothing for 0.2 s.", silent.Error);
        foreach (var request in (WebRequest[])[refused, silent, senseless])
            Assert.Equal((true, WebFailure.Network, 0, false), (request.IsDone, request.Failure, request.StatusCode, request.Error.Length == 0));
    }

    [Fact]
    public void ALongAnswerArrivesInBlocksWhileARoutineWaits()
    {
        var received = new MemoryStream();
        // With a block handler, the data goes to the handler alone: the bytes are counted, but
        // ResponseBytes stays empty.
        var request = new WebRequest(address + "long") { BlockReceived = block => received.Write(block.Span) };
        var host = new SceneObject("host").AddComponent<RoutineHost>();
        var routine = host.StartRoutine(SendRequest());
        testRun.RunFrames(2);
        Assert.True(routine.IsDone);
        Assert.Equal(1_000_000, received.Length);
        Assert.Equal((1_000_000, 0), (request.ReceivedByteCount, request.ResponseBytes.Length));
        Assert.All(received.ToArray(), value => Assert.Equal(7, value));

        IEnumerator SendRequest()
        {
            yield return request.Start();
        }
    }

    [Fact]
    public void AnAbortedRequestMakesNoMoreCalls()
    {
        var request = new WebRequest(address + "long") { BlockReceived = _ => Assert.Fail("a block came after the end") };
        request.Start();
        // Aborting ends the request at once, without a frame, and counts as a network failure. The
        // frames that follow would reveal a late block.
        request.Abort();
        Assert.True(request.IsDone);
        testRun.RunFrames(3);
        Assert.Equal(WebFailure.Network, request.Failure);
        Assert.Empty(testRun.LoggedTexts);
    }

    private async Task AnswerRequests()
    {
        while (server.IsListening)
        {
            // Does not return to the caller's context, so the server can answer while the test's
            // thread is busy in RunFrames.
            var context = await server.GetContextAsync().ConfigureAwait(false);
            var request = context.Request;
            var answer = context.Response;
            switch (request.Url!.AbsolutePath)
            {
                case "/echo":
                    using (var body = new StreamReader(request.InputStream))
                    {
                        var echo = $"{request.HttpMethod} {request.Headers["token"]} {request.ContentType} {body.ReadToEnd()}";
                        answer.Close(Encoding.UTF8.GetBytes(echo), true);
                    }

                    break;
                case "/long":
                    answer.Close(Enumerable.Repeat((byte)7, 1_000_000).ToArray(), true);
                    break;
                // Leaves the request open without an answer, so that the client's timeout has to
                // end it.
                case "/silent":
                    break;
                default:
                    answer.StatusCode = 404;
                    answer.Close();
                    break;
            }
        }
    }

    private sealed class RoutineHost : Component;
}
