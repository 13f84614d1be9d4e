using System.Collections;

namespace Ferrox;

/// <summary>Updates the package from the content server.</summary>
public sealed class PatchManager(PatchProcess patchProcess)
{
    private readonly AssetPackage package = FerroxEntry.GetModule<YOResourcesModule>().package;
    private readonly PackagePlayMode playMode = FerroxEntry.GetModule<YOResourcesModule>().playMode;

    public PackageDownloader.DownloadProgressHandler? OnDownloadProgressCallback { get; set; }

    public PackageDownloader.StartDownloadFileHandler? OnStartDownloadFileCallback { get; set; }

    /// <summary>Starts the update. The callback is called once, even if the update fails.</summary>
    public void StartPatch(Action? callback) => UpdateManager.Instance.StartRoutine(Run(callback));

    private IEnumerator Run(Action? callback)
    {
        yield return TryPatch();
        callback?.Invoke();
    }

    private async Task TryPatch()
    {
        try
        {
            if (playMode == PackagePlayMode.Host)
                await Patch();
            else
                CLog.Log(" 当前为单机模式跳过热更过程");
        }
        catch (Exception failure)
        {
            CLog.Error(failure.Message);
        }
    }

    private async Task Patch()
    {
        var version = await package.RequestLatestVersion();
        if (package.PackageVersion >= version)
        {
            CLog.Log("本地版本号超前 跳过热更");
            return;
        }

        var content = await package.RequestManifest(version);
        var downloader = package.CreateDownloader(content);
        if (downloader.TotalDownloadCount > 0)
        {
            downloader.OnDownloadProgressCallback = OnDownloadProgressCallback;
            downloader.OnStartDownloadFileCallback = OnStartDownloadFileCallback;
            var download = downloader.DownloadMissingFiles();
            if (patchProcess == PatchProcess.V1)
                return;
            if (await download is { Length: > 0 } error)
                throw new FerroxException(error);
        }

        package.UpdateManifest(content);
    }
}
