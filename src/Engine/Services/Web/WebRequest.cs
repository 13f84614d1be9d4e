using System.Buffers;
using System.Text;

namespace Pavik.Engine;

/// <summary>One request to a server, or for a file of the game; it answers on the main thread, in a later frame.</summary>
/// <param name="address">The address of a server; or a path or "file://" address in the content folder or the folder for saved data.</param>
/// <param name="body">The data to post; if this is null, the request only gets data.</param>
public sealed class WebRequest(string address, byte[]? body = null) : IOperation
{
    private const float FixedFrameRateTimeoutSeconds = 30;

    private readonly List<(string Name, string Value)> headers = [];
    private WebTransfer? transfer;
    private Task<WebResponse>? responseTask;

    public string Address { get; } = address;

    /// <summary>
    /// How many real seconds to wait for the beginning of the answer, and then for each further piece. 0 sets no limit;
    /// at a fixed frame rate it means 30 s, because there the frames wait for the answer, too.
    /// </summary>
    public float TimeoutSeconds { get; set; } = 30;

    /// <summary>Whether the request follows redirects. Secret headers need this to be off, because a redirect could pass them on to another server.</summary>
    public bool FollowsRedirects { get; set; } = true;

    /// <summary>
    /// Called with each piece of a good answer, which is then not kept in <see cref="ResponseBytes"/>.
    /// A piece is valid only during the call.
    /// </summary>
    public Action<ReadOnlyMemory<byte>>? BlockReceived { get; set; }

    public bool IsDone { get; private set; }

    public WebFailure Failure { get; private set; }

    /// <summary>The server's code, such as 200; 0 without an answer.</summary>
    public int StatusCode { get; private set; }

    /// <summary>What went wrong; empty when nothing did.</summary>
    public string Error { get; private set; } = "";

    public byte[] ResponseBytes { get; private set; } = [];

    public string ResponseText => Encoding.UTF8.GetString(ResponseBytes);

    public long ReceivedByteCount => transfer?.ReceivedByteCount ?? 0;

    /// <summary>The progress, from 0 to 1; stays 0 until the end when the length is not known.</summary>
    public float Progress
    {
        get
        {
            if (IsDone)
                return 1;
            return transfer is { ExpectedByteCount: > 0 } ? (float)transfer.ReceivedByteCount / transfer.ExpectedByteCount : 0;
        }
    }

    /// <summary>Sets a header. If it was set before, it takes the new value.</summary>
    public void SetHeader(string name, string value)
    {
        headers.RemoveAll(header => header.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        headers.Add((name, value));
    }

    public WebRequest Start()
    {
        if (transfer is not null)
            throw new InvalidOperationException($"The request to '{Address}' was started already; make a new one.");
        var mainThread = Runtime.Current.MainThread;
        var timeOut = TimeoutSeconds == 0 && Runtime.Current.Clock.HasFixedFrameRate ? FixedFrameRateTimeoutSeconds : TimeoutSeconds;
        var started = transfer = new WebTransfer(Address, body, [.. headers], FollowsRedirects, timeOut,
            BlockReceived is null ? null : (block, length) => mainThread.Post(() => DeliverBlock(block, length)));
        var isRemote = Address.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || Address.StartsWith("https://", StringComparison.OrdinalIgnoreCase);
        var path = isRemote ? null : DataFiles.FindPath(Address);
        responseTask = Task.Run(() => isRemote ? started.Send() : started.ReadFile(path));
        Runtime.Current.BackgroundWork.RunAsync<WebResponse>(Address, async () => await responseTask).Then(Finish);
        return this;
    }

    /// <summary>Takes an answer that is there already, without waiting for the next frame; at the end of the program there is no next frame.</summary>
    public void CompleteIfReceived()
    {
        if (responseTask is { IsCompleted: true })
            Finish(responseTask.Result);
    }

    /// <summary>Ends the request at once, with an error and without further calls.</summary>
    public void Abort()
    {
        if (IsDone)
            return;
        transfer?.Abort();
        Finish(new WebResponse(WebFailure.Network, 0, "The request was aborted.", []));
    }

    private void DeliverBlock(byte[] block, int length)
    {
        if (!IsDone)
            BlockReceived!(block.AsMemory(0, length));
        ArrayPool<byte>.Shared.Return(block);
    }

    private void Finish(WebResponse? response)
    {
        if (IsDone || response is null)
            return;
        Failure = response.Failure;
        StatusCode = response.StatusCode;
        Error = response.Error;
        ResponseBytes = response.Bytes;
        IsDone = true;
    }
}
