using Ferrox.Download;

namespace Ferrox;

/// <summary>What a package asks of its content server.</summary>
internal sealed class PackageServer(YOResourcesModule.RemoteServices services)
{
    private readonly Dictionary<string, Task<string>> downloads = [];

    /// <summary>A small file of the server.</summary>
    /// <exception cref="FerroxException">It did not come.</exception>
    public async Task<Pavik.Engine.WebRequest> Ask(string file, float timeOut)
    {
        var request = new Pavik.Engine.WebRequest(services.GetRemoteMainURL(file)) { TimeOut = timeOut }.Start();
        await request;
        return request.Error.Length == 0 ? request : throw new FerroxException($"'{request.Address}' gave no answer: {request.Error}");
    }

    /// <summary>Brings a bundle to that path. Whoever wants it at the same time shares the attempt; gives what went wrong, or an empty text.</summary>
    /// <param name="attempt">Every second one goes to the other server.</param>
    public Task<string> Download(PackageBundle bundle, string path, float timeOut, int attempt)
        => downloads.TryGetValue(path, out var running) ? running : downloads[path] = DownloadOnce(bundle, path, timeOut, attempt);

    private async Task<string> DownloadOnce(PackageBundle bundle, string path, float timeOut, int attempt)
    {
        var manager = DownloadManager.Instance;
        var address = attempt % 2 == 0 ? services.GetRemoteMainURL(bundle.Name) : services.GetRemoteFallbackURL(bundle.Name);
        var id = manager.AddDownload(path, address, expected: new ExpectedFile(bundle.Size, bundle.Digest), timeout: timeOut);
        string? fault = null;
        manager.DownloadSuccess += OnSuccess;
        manager.DownloadFailure += OnFailure;
        // A download that is taken away ends without an event.
        while (fault is null && manager.HaveDownTask(id))
            await Task.Yield();
        manager.DownloadSuccess -= OnSuccess;
        manager.DownloadFailure -= OnFailure;
        downloads.Remove(path);
        return fault ?? "The download was removed.";

        void OnSuccess(object? sender, DownloadSuccessEventArgs args) => fault = args.SerialId == id ? "" : fault;

        void OnFailure(object? sender, DownloadFailureEventArgs args) => fault = args.SerialId == id ? args.ErrorMessage : fault;
    }
}
