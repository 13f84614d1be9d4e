namespace Ferrox.Download;

/// <summary>A helper could not receive the file.</summary>
public sealed class DownloadAgentHelperErrorEventArgs : FerroxEventArgs
{
    private DownloadAgentHelperErrorEventArgs() { }

    /// <summary>What has come so far is of no use to a later attempt.</summary>
    public bool DeleteDownloading { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public static DownloadAgentHelperErrorEventArgs Create(bool deleteDownloading, string errorMessage)
        => new() { DeleteDownloading = deleteDownloading, ErrorMessage = errorMessage };

    public override void Clear() => (DeleteDownloading, ErrorMessage) = (false, "");
}
