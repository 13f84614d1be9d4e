using System.Diagnostics;

namespace Pavik.Engine;

/// <summary>A lock between programs, held by keeping a file open. The system releases it when the program ends, also by a crash; the file stays.</summary>
public sealed class FileLock : IDisposable
{
    private const int RetryIntervalMilliseconds = 50;

    // How many times opening the file may fail although no program holds it. This can happen when a program has just released it, but not so often.
    private const int MaxOpenFailures = 5;

    private readonly FileStream file;

    private FileLock(FileStream file) => this.file = file;

    /// <returns>The lock; null if other programs have held it all the time.</returns>
    /// <exception cref="IOException">The file cannot be opened, although no program holds it.</exception>
    public static FileLock? TryAcquire(string path, TimeSpan timeout)
    {
        var waited = Stopwatch.StartNew();
        for (var failures = 0; ; Thread.Sleep(RetryIntervalMilliseconds))
        {
            try
            {
                return new FileLock(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException) when (File.Exists(path) && (IsFileLocked(path) || ++failures < MaxOpenFailures))
            {
                if (waited.Elapsed > timeout)
                    return null;
            }
        }
    }

    public void Dispose() => file.Dispose();

    // Whether another program holds the file. A file on a read-only disk cannot be opened for writing either, but it can be opened for reading.
    private static bool IsFileLocked(string path)
    {
        try
        {
            File.Open(path, FileMode.Open, FileAccess.Read, FileShare.Read).Dispose();
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }
}
