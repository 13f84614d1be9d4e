using Ferrox.Download;

namespace Ferrox;

/// <summary>Requests the files of a package from its content server.</summary>
internal sealed class PackageServerClient(YOResourcesModule.RemoteServices services)
{
    private readonly Dictionary<string, Task<string>> runningDownloads = [];

    /// <summary>Downloads a small file from the server.</summary>
    /// <exception cref="FerroxException">The server did not send the file.</exception>
    public async Task<Pavik.Engine.WebRequest> RequestFile(string file, float timeOut)
    {
        var request = new Pavik.Engine.WebRequest(services.GetRemoteMainURL(file)) { TimeoutSeconds = timeOut }.Start();
        await request;
        return request.Error.Length == 0 ? request : throw new FerroxException($"The content server did not send '{request.Address}': {request.Error}");
    }

    /// <summary>Downloads a bundle to this path, or waits for a download to it that is already running. Returns the error, or an empty text.</summary>
    /// <param name="attempt">The number of the attempt. Odd numbers use the fallback server.</param>
    public Task<string> DownloadBundle(PackageBundle bundle, string path, float timeOut, int attempt)
        => runningDownloads.TryGetValue(path, out var running) ? running : runningDownloads[path] = RunDownload(bundle, path, timeOut, attempt);

    private async Task<string> RunDownload(PackageBundle bundle, string path, float timeOut, int attempt)
    {
        var manager = DownloadManager.Instance;
        var address = attempt % 2 == 0 ? services.GetRemoteMainURL(bundle.Name) : services.GetRemoteFallbackURL(bundle.Name);
        var id = manager.AddDownload(path, address, expected: new ExpectedFile(bundle.Size, bundle.Digest), timeout: timeOut);
        string? fault = null;
        manager.DownloadSuccess += OnSuccess;
        manager.DownloadFailure += OnFailure;
        // A download that is removed ends without an event, so the loop also checks whether it still exists.
        while (fault is null && manager.HaveDownTask(id))
            await Task.Yield();
        manager.DownloadSuccess -= OnSuccess;
        manager.DownloadFailure -= OnFailure;
        runningDownloads.Remove(path);
        return fault ?? "The download was removed.";

        void OnSuccess(object? sender, DownloadSuccessEventArgs args) => fault = args.SerialId == id ? "" : fault;

        void OnFailure(object? sender, DownloadFailureEventArgs args) => fault = args.SerialId == id ? args.ErrorMessage : fault;
    }
}
