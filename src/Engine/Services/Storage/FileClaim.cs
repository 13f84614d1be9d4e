using System.Diagnostics;

namespace Pavik.Engine;

/// <summary>Lets one program at a time have what a file stands for. The system gives it up with the program, however that ends; the file itself stays.</summary>
public sealed class FileClaim : IDisposable
{
    private const int MillisecondsBetweenTries = 50;

    // By a file that nobody has: it may have been given up just now, but not so often.
    private const int MostRefusals = 5;

    private readonly FileStream file;

    private FileClaim(FileStream file) => this.file = file;

    /// <returns>None if others have had it all the time.</returns>
    /// <exception cref="IOException">The disk lets nobody claim it.</exception>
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

    // A disk that can only be read refuses a claim as well, but lets everybody look.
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
