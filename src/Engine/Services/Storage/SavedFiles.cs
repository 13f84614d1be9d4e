namespace Pavik.Engine;

/// <summary>The files of a run that must outlive it: several are saved as one, and none is written over while what it holds can still be rescued.</summary>
public sealed class SavedFiles
{
    /// <summary>Within the folder for saved data, the one where all files are the game's.</summary>
    public const string OwnFolder = "LocalFile";

    private const int MostTries = 100;
    private const int MillisecondsBetweenTries = 20;

    private readonly string folder;
    private readonly Dictionary<string, byte[]> waiting = [];
    private readonly HashSet<string> damaged = [];
    private readonly HashSet<string> held = [];
    private Action<string>? heldListener;
    private int triesLeft = MostTries;
    private int openSaves;
    private (Task Task, Dictionary<string, byte[]> Files)? writing;
    private Exception? failureOfWriting;

    /// <summary>Finishes or drops what the end of the last run interrupted.</summary>
    internal SavedFiles(string dataFolder)
    {
        folder = dataFolder.Length == 0 ? "" : Path.TrimEndingDirectorySeparator(Path.GetFullPath(dataFolder));
        try
        {
            WholeSave.CleanUp(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The last save in '{folder}' is not yet in place: {failure.Message} Whoever reads it tries again.");
        }
    }

    /// <summary>None when there is no such file, or when it stays unreadable for two seconds: then it <see cref="IsHeld"/>.</summary>
    public byte[]? Read(string path)
    {
        if (waiting.TryGetValue(path, out var content))
            return content;
        EndWriting();
        while (!held.Contains(path))
        {
            try
            {
                if (Path.GetFullPath(path).StartsWith(folder, StringComparison.Ordinal))
                    WholeSave.Finish(folder, path);
                content = File.ReadAllBytes(path);
                triesLeft = MostTries;
                return content;
            }
            catch (Exception failure) when (failure is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // Whoever holds many files makes the player wait only once.
                if (triesLeft-- > 0)
                    Thread.Sleep(MillisecondsBetweenTries);
                else
                    Hold(path, failure.Message);
            }
        }

        return null;
    }

    /// <summary>Whether the file is there but could not be read. What it holds is not known, so this run does not write it.</summary>
    public bool IsHeld(string path) => held.Contains(path);

    /// <summary>Hears of every file that is held, also of those already found.</summary>
    public void ListenForHeldFiles(Action<string> listener)
    {
        heldListener = listener;
        foreach (var path in held)
            listener(path);
    }

    /// <summary>Replaces the file as a whole, or with all others of an open save. Failures reach the caller.</summary>
    /// <returns>False when the file <see cref="IsHeld"/>.</returns>
    public bool Write(string path, byte[] content)
    {
        if (held.Contains(path))
            return false;
        waiting[path] = content;
        if (openSaves > 0)
            return true;
        try
        {
            WriteWaiting();
            return true;
        }
        catch
        {
            waiting.Remove(path);
            throw;
        }
    }

    /// <summary>Makes one save of all that is written meanwhile. If it fails, the failure reaches the caller, and the files go with the next one.</summary>
    public void WriteTogether(Action write) => Gather(write, WriteWaiting);

    /// <summary>As <see cref="WriteTogether"/>, for moments that must not halt: the disk is waited for in the background, and by whoever reads or writes next.</summary>
    /// <param name="failed">Told in a later frame.</param>
    public void WriteSoon(Action write, Action<Exception> failed) => Gather(write, () => BeginWriting(failed));

    /// <summary>Gives up what still waits after a failed save.</summary>
    public void Forget()
    {
        EndWriting();
        waiting.Clear();
    }

    /// <summary>Takes a damaged file out of the way, now or before it is next written.</summary>
    /// <returns>A sentence for the log on what became of it.</returns>
    public string SetAside(string path)
    {
        EndWriting();
        try
        {
            return $"The game goes on without it and keeps it as '{WholeFile.SetAside(path)}'.";
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            damaged.Add(path);
            return $"The game goes on without it; it is not overwritten before it can be renamed: {failure.Message}";
        }
    }

    private void Hold(string path, string reason)
    {
        held.Add(path);
        Log.Error($"'{path}' cannot be read: {reason} The game goes on without it and does not write it before it starts again.");
        heldListener?.Invoke(path);
    }

    // A save within another one goes with that.
    private void Gather(Action write, Action save)
    {
        openSaves++;
        try
        {
            write();
        }
        finally
        {
            if (--openSaves == 0)
                save();
        }
    }

    private void WriteWaiting()
    {
        EndWriting();
        if (waiting.Count == 0)
            return;
        KeepDamaged();
        WholeSave.Write(folder, waiting);
        waiting.Clear();
    }

    private void BeginWriting(Action<Exception> failed)
    {
        EndWriting();
        if (waiting.Count == 0)
            return;
        KeepDamaged();
        var files = new Dictionary<string, byte[]>(waiting);
        var task = Task.Run(() => WholeSave.Write(folder, files));
        writing = (task, files);
        Runtime.Current.Background.RunAsync<object>("a save", async () =>
        {
            await task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            return null;
        }).Then(_ =>
        {
            // A newer save may be under way already, which nobody is to wait for.
            if (writing?.Task == task)
                EndWriting();
            if (failureOfWriting is { } failure)
                failed(failure);
            failureOfWriting = null;
        });
    }

    // What could not be written goes with the next save, unless that brings something newer.
    private void EndWriting()
    {
        if (writing is not var (task, files))
            return;
        writing = null;
        try
        {
            task.GetAwaiter().GetResult();
            foreach (var (path, content) in files)
                if (waiting.GetValueOrDefault(path) == content)
                    waiting.Remove(path);
        }
        catch (Exception failure)
        {
            failureOfWriting = failure;
        }
    }

    private void KeepDamaged()
    {
        foreach (var path in waiting.Keys)
        {
            if (damaged.Contains(path) && File.Exists(path))
                WholeFile.SetAside(path);
            damaged.Remove(path);
        }
    }
}
