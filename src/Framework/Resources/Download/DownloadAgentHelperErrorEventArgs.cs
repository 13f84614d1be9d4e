namespace Ferrox.Download;

/// <summary>Reports that a download helper could not receive the file.</summary>
public sealed class DownloadAgentHelperErrorEventArgs : FerroxEventArgs
{
    private DownloadAgentHelperErrorEventArgs() { }

    /// <summary>Whether the bytes that were received so far should be deleted, because a later attempt cannot use them.</summary>
    public bool DeleteDownloading { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public static DownloadAgentHelperErrorEventArgs Create(bool deleteDownloading, string errorMessage)
        => new() { DeleteDownloading = deleteDownloading, ErrorMessage = errorMessage };

    public override void Clear()
    {
        DeleteDownloading = false;
        ErrorMessage = "";
    }
}
