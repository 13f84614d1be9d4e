namespace Ferrox.Download;

/// <summary>Downloads with the engine's web requests, and passes the bytes on in small pieces.</summary>
public sealed class EngineDownloadAgentHelper : DownloadAgentHelperBase
{
    private const int BufferLength = 4096;

    private readonly byte[] buffer = new byte[BufferLength];
    private Pavik.Engine.WebRequest? request;

    public override event EventHandler<DownloadAgentHelperUpdateBytesEventArgs>? DownloadAgentHelperUpdateBytes;

    public override event EventHandler<DownloadAgentHelperUpdateLengthEventArgs>? DownloadAgentHelperUpdateLength;

    public override event EventHandler<DownloadAgentHelperCompleteEventArgs>? DownloadAgentHelperComplete;

    public override event EventHandler<DownloadAgentHelperErrorEventArgs>? DownloadAgentHelperError;

    private bool HasListeners => DownloadAgentHelperUpdateBytes is not null && DownloadAgentHelperUpdateLength is not null
        && DownloadAgentHelperComplete is not null && DownloadAgentHelperError is not null;

    public override void Download(string downloadUri, object? userData) => SendRequest(downloadUri, null);

    public override void Download(string downloadUri, int fromPosition, object? userData) => SendRequest(downloadUri, $"bytes={fromPosition}-");

    public override void Download(string downloadUri, int fromPosition, int toPosition, object? userData)
        => SendRequest(downloadUri, $"bytes={fromPosition}-{toPosition}");

    public override void Reset()
    {
        request?.Abort();
        request = null;
        Array.Clear(buffer);
    }

    public override void Shutdown()
    {
        Reset();
        SceneObject.Destroy();
    }

    protected override void OnFrame()
    {
        if (request is not { IsDone: true } ended)
            return;
        if (ended.Failure == WebFailure.None)
            DownloadAgentHelperCompleteEventArgs.Create((int)ended.ReceivedByteCount).Raise(DownloadAgentHelperComplete, this);
        else
            DownloadAgentHelperErrorEventArgs.Create(ended.StatusCode == RangeNotSatisfiableErrorCode, ended.Error).Raise(DownloadAgentHelperError, this);
    }

    private void SendRequest(string uri, string? range)
    {
        if (!HasListeners)
        {
            CLog.Error("Download agent helper handler is invalid.");
            return;
        }

        // 0 means no time-out, because the agent has its own.
        request = new Pavik.Engine.WebRequest(uri) { TimeoutSeconds = 0, BlockReceived = ForwardReceivedBytes };
        if (range is not null)
            request.SetHeader("Range", range);
        request.Start();
    }

    private void ForwardReceivedBytes(ReadOnlyMemory<byte> block)
    {
        // A listener may end the transfer when it gets a piece; request is null from then on.
        while (request is not null && block.Length > 0)
        {
            var length = Math.Min(block.Length, BufferLength);
            block[..length].CopyTo(buffer);
            block = block[length..];
            DownloadAgentHelperUpdateBytesEventArgs.Create(buffer, 0, length).Raise(DownloadAgentHelperUpdateBytes, this);
            DownloadAgentHelperUpdateLengthEventArgs.Create(length).Raise(DownloadAgentHelperUpdateLength, this);
        }
    }
}
