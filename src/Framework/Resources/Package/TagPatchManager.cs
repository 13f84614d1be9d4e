namespace Ferrox;

/// <summary>Downloads the parts of the package that carry given tags.</summary>
public sealed class TagPatchManager
{
    private const string OfflineModeMessage = "当前为单机模式 无法使用下载功能";

    private readonly AssetPackage package = FerroxEntry.GetModule<YOResourcesModule>().package;
    private readonly PackagePlayMode playMode = FerroxEntry.GetModule<YOResourcesModule>().playMode;

    public PackageDownloader.DownloadProgressHandler? OnDownloadProgressCallback { get; set; }

    public PackageDownloader.StartDownloadFileHandler? OnStartDownloadFileCallback { get; set; }

    /// <summary>Called at the end of a download, but not if there was nothing to download.</summary>
    public PackageDownloader.DownloadOverHandler? OnDownloadOverCallback { get; set; }

    /// <summary>Called with the reason if nothing can be downloaded.</summary>
    public Action<string>? ErrorAction { get; set; }

    /// <param name="callback">Called when there is nothing to download.</param>
    public void StartPatch(List<string> tags, Action? callback)
    {
        if (playMode != PackagePlayMode.Host)
        {
            CLog.Error(OfflineModeMessage);
            ErrorAction?.Invoke(OfflineModeMessage);
            return;
        }

        var downloader = package.CreateDownloader(tags: tags);
        if (downloader.TotalDownloadCount == 0)
        {
            callback?.Invoke();
            return;
        }

        downloader.OnDownloadProgressCallback = OnDownloadProgressCallback;
        downloader.OnStartDownloadFileCallback = OnStartDownloadFileCallback;
        downloader.OnDownloadOverCallback = OnDownloadOverCallback;
        StartDownload();

        // async void instead of a task, so that exceptions from the callbacks reach the log.
        async void StartDownload() => await downloader.DownloadMissingFiles();
    }
}
