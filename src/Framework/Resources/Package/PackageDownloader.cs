namespace Ferrox;

/// <summary>Downloads the missing files of a package, several at once.</summary>
/// <param name="fetch">Downloads one file; the int is the number of the attempt. Returns the error, or an empty text.</param>
public sealed class PackageDownloader(IReadOnlyList<PackageBundle> missing, Func<PackageBundle, int, Task<string>> fetch)
{
    private const int MaxConcurrentDownloads = 10;
    private const int MaxRetries = 3;

    /// <summary>Called with the total number of files and bytes, and how many of them have been downloaded.</summary>
    public delegate void DownloadProgressHandler(int totalCount, int currentCount, long totalBytes, long currentBytes);

    /// <summary>Called with the name and size of a file before its download.</summary>
    public delegate void StartDownloadFileHandler(string fileName, long size);

    /// <summary>Called with whether all files were downloaded.</summary>
    public delegate void DownloadOverHandler(bool isSucceed);

    public DownloadProgressHandler? OnDownloadProgressCallback { get; set; }

    public StartDownloadFileHandler? OnStartDownloadFileCallback { get; set; }

    public DownloadOverHandler? OnDownloadOverCallback { get; set; }

    public int TotalDownloadCount => missing.Count;

    /// <summary>Downloads the files. Returns the error of one of them, or an empty text. After an error, the other files are still downloaded.</summary>
    public async Task<string> DownloadMissingFiles()
    {
        var waiting = new Queue<PackageBundle>(missing);
        var totalBytes = missing.Sum(static bundle => bundle.Size);
        var count = 0;
        var bytes = 0L;
        var error = "";
        await Task.WhenAll(Enumerable.Range(0, MaxConcurrentDownloads).Select(_ => DownloadSequentially()));
        OnDownloadOverCallback?.Invoke(error.Length == 0);
        return error;

        async Task DownloadSequentially()
        {
            while (waiting.TryDequeue(out var bundle))
            {
                OnStartDownloadFileCallback?.Invoke(bundle.Name, bundle.Size);
                var fault = await fetch(bundle, 0);
                for (var attempt = 1; fault.Length > 0 && attempt <= MaxRetries; attempt++)
                    fault = await fetch(bundle, attempt);
                if (fault.Length > 0)
                {
                    error = $"'{bundle.Name}' could not be downloaded: {fault}";
                    continue;
                }

                count++;
                bytes += bundle.Size;
                OnDownloadProgressCallback?.Invoke(missing.Count, count, totalBytes, bytes);
            }
        }
    }
}
