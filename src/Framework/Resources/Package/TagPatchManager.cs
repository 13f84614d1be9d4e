namespace Ferrox;

/// <summary>Downloads the parts of the package that carry given tags.</summary>
public sealed class TagPatchManager
{
    private const string Refusal = "当前为单机模式 无法使用下载功能";

    private readonly AssetPackage package = FerroxEntry.GetModule<YOResourcesModule>().package;
    private readonly PackagePlayMode playMode = FerroxEntry.GetModule<YOResourcesModule>().playMode;

    public PackageDownloader.DownloadProgressHandler? OnDownloadProgressCallback { get; set; }

    public PackageDownloader.StartDownloadFileHandler? OnStartDownloadFileCallback { get; set; }

    /// <summary>The end of a download; nothing to download is no download.</summary>
    public PackageDownloader.DownloadOverHandler? OnDownloadOverCallback { get; set; }

    /// <summary>Takes why nothing can be downloaded.</summary>
    public Action<string>? ErrorAction { get; set; }

    /// <param name="callback">Called when there is nothing to download.</param>
    public void StartPatch(List<string> tags, Action? callback)
    {
        if (playMode != PackagePlayMode.Host)
        {
            CLog.Error(Refusal);
            ErrorAction?.Invoke(Refusal);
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
        Begin();

        // Not a task, so that what goes wrong in the callbacks comes to the log.
        async void Begin() => await downloader.BeginDownload();
    }
}
