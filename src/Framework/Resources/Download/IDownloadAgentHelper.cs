namespace Ferrox.Download;

/// <summary>Receives the bytes of one file at a time for a <see cref="DownloadAgent"/>.</summary>
public interface IDownloadAgentHelper
{
    /// <summary>Raised when bytes have been received. They may only be used during the call.</summary>
    event EventHandler<DownloadAgentHelperUpdateBytesEventArgs>? DownloadAgentHelperUpdateBytes;

    /// <summary>Raised after each event of DownloadAgentHelperUpdateBytes.</summary>
    event EventHandler<DownloadAgentHelperUpdateLengthEventArgs>? DownloadAgentHelperUpdateLength;

    event EventHandler<DownloadAgentHelperCompleteEventArgs>? DownloadAgentHelperComplete;

    event EventHandler<DownloadAgentHelperErrorEventArgs>? DownloadAgentHelperError;

    void Download(string downloadUri, object? userData);

    /// <summary>Downloads the file from this position on.</summary>
    void Download(string downloadUri, int fromPosition, object? userData);

    /// <summary>Downloads a part of the file. The bytes at both positions are included.</summary>
    void Download(string downloadUri, int fromPosition, int toPosition, object? userData);

    /// <summary>Ends the transfer, if there is one, without raising an event.</summary>
    void Reset();

    void Shutdown();
}
