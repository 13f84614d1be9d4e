using System.Diagnostics;

namespace Pavik.Engine;

/// <summary>A lock between programs, held by keeping a file open. The system releases it when the program ends, even by a crash; the file itself stays.</summary>
public sealed class FileClaim : IDisposable
{
    private const int MillisecondsBetweenTries = 50;

    // How many times opening the file may fail although no program holds it. This can happen when a program has just released it, but not so often.
    private const int MostRefusals = 5;

    private readonly FileStream file;

    private FileClaim(FileStream file) => this.file = file;

    /// <returns>The lock; null if other programs have held it all the time.</returns>
    /// <exception cref="IOException">The file cannot be opened, although no program holds it.</exception>
    public static FileClaim? Take(string path, TimeSpan patience)
    {
        var waited = Stopwatch.StartNew();
        for (var refusals = 0; ; Thread.Sleep(MillisecondsBetweenTries))
        {
            try
            {
                return new FileClaim(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException) when (File.Exists(path) && (IsHeld(path) || ++refusals < MostRefusals))
            {
                if (waited.Elapsed > patience)
                    return null;
            }
        }
    }

    public void Dispose() => file.Dispose();

    // Whether another program holds the file. A file on a read-only disk cannot be opened for writing either, but it can be opened for reading.
    private static bool IsHeld(string path)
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
