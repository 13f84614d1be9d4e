namespace Ferrox.Download;

/// <summary>Receives one file at a time for an agent.</summary>
public interface IDownloadAgentHelper
{
    /// <summary>Bytes have come; they are valid during the call only.</summary>
    event EventHandler<DownloadAgentHelperUpdateBytesEventArgs>? DownloadAgentHelperUpdateBytes;

    /// <summary>Follows each of the former.</summary>
    event EventHandler<DownloadAgentHelperUpdateLengthEventArgs>? DownloadAgentHelperUpdateLength;

    event EventHandler<DownloadAgentHelperCompleteEventArgs>? DownloadAgentHelperComplete;

    event EventHandler<DownloadAgentHelperErrorEventArgs>? DownloadAgentHelperError;

    void Download(string downloadUri, object? userData);

    /// <summary>From that byte on.</summary>
    void Download(string downloadUri, int fromPosition, object? userData);

    /// <summary>Both positions included.</summary>
    void Download(string downloadUri, int fromPosition, int toPosition, object? userData);

    /// <summary>Ends the transfer, if there is one, without telling anybody.</summary>
    void Reset();

    void Shutdown();
}
