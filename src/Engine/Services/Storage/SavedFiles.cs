namespace Pavik.Engine;

/// <summary>Reads and writes files that outlive the run. Several can be saved atomically, and none is overwritten while its content can be rescued.</summary>
public sealed class SavedFiles
{
    /// <summary>The subfolder of the saved data in which all files belong to the game.</summary>
    public const string GameFolderName = "LocalFile";

    private const int MaxReadAttempts = 100;
    private const int RetryIntervalMilliseconds = 20;

    private readonly string folder;
    private readonly Dictionary<string, byte[]> pendingFiles = [];
    private readonly HashSet<string> pathsToQuarantine = [];
    private readonly HashSet<string> unreadablePaths = [];
    private Action<string>? unreadableFileListener;
    private int readAttemptsLeft = MaxReadAttempts;
    private int batchDepth;
    private (Task Task, Dictionary<string, byte[]> Files)? backgroundWrite;
    private Exception? writeFailure;

    /// <summary>Finishes the saves that the end of the last run has interrupted, or drops those that were not complete.</summary>
    internal SavedFiles(string dataFolder)
    {
        folder = dataFolder.Length == 0 ? "" : Path.TrimEndingDirectorySeparator(Path.GetFullPath(dataFolder));
        try
        {
            AtomicSave.FinishOrDiscardSaves(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The game cannot finish the last save in '{folder}' yet, and tries again when it reads a file: {failure.Message}");
        }
    }

    /// <summary>Reads a file; null when there is no such file, or when it stays unreadable for two seconds: then it <see cref="IsUnreadable"/>.</summary>
    public byte[]? Read(string path)
    {
        if (pendingFiles.TryGetValue(path, out var content))
            return content;
        FinishBackgroundWrite();
        while (!unreadablePaths.Contains(path))
        {
            try
            {
                if (Path.GetFullPath(path).StartsWith(folder, StringComparison.Ordinal))
                    AtomicSave.FinishSavesBeforeReading(folder, path);
                content = File.ReadAllBytes(path);
                readAttemptsLeft = MaxReadAttempts;
                return content;
            }
            catch (Exception failure) when (failure is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // The tries are counted for all files together, so that the player waits only once if many files cannot be read.
                if (readAttemptsLeft > 0)
                {
                    readAttemptsLeft--;
                    Thread.Sleep(RetryIntervalMilliseconds);
                }
                else
                {
                    MarkUnreadable(path, failure.Message);
                }
            }
        }

        return null;
    }

    /// <summary>Whether the file exists but could not be read. Its content is unknown, so this run does not overwrite it.</summary>
    public bool IsUnreadable(string path) => unreadablePaths.Contains(path);

    /// <summary>Calls the listener for every file that <see cref="IsUnreadable"/>, also for those found already.</summary>
    public void ListenForUnreadableFiles(Action<string> listener)
    {
        unreadableFileListener = listener;
        foreach (var path in unreadablePaths)
            listener(path);
    }

    /// <summary>Replaces the file atomically, or together with all others of an open save. If this fails, the caller gets the exception.</summary>
    /// <returns>False when the file <see cref="IsUnreadable"/>.</returns>
    public bool Write(string path, byte[] content)
    {
        if (unreadablePaths.Contains(path))
            return false;
        pendingFiles[path] = content;
        if (batchDepth > 0)
            return true;
        try
        {
            WritePendingFiles();
            return true;
        }
        catch
        {
            pendingFiles.Remove(path);
            throw;
        }
    }

    /// <summary>Saves atomically what is written during this call. If this fails, the caller gets the exception, and the next save writes the files.</summary>
    public void WriteAtomically(Action write) => BatchWrites(write, WritePendingFiles);

    /// <summary>As <see cref="WriteAtomically"/>, but in the background, so that the game does not halt; only the next read or write waits for it.</summary>
    /// <param name="failed">Called in a later frame if the save has failed.</param>
    public void WriteInBackground(Action write, Action<Exception> failed) => BatchWrites(write, () => StartBackgroundWrite(failed));

    /// <summary>Drops the files that still wait to be written after a failed save.</summary>
    public void DiscardPendingFiles()
    {
        FinishBackgroundWrite();
        pendingFiles.Clear();
    }

    /// <summary>Renames a damaged file, now or before it is next written.</summary>
    /// <returns>A sentence for the log on what became of it.</returns>
    public string QuarantineAndDescribe(string path)
    {
        FinishBackgroundWrite();
        try
        {
            var kept = AtomicFile.Quarantine(path);
            return $"The game goes on without it and keeps it as '{kept}'.";
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            pathsToQuarantine.Add(path);
            return $"The game goes on without it, and does not overwrite it as long as it cannot rename it: {failure.Message}";
        }
    }

    private void MarkUnreadable(string path, string reason)
    {
        unreadablePaths.Add(path);
        Log.Error($"The game cannot read '{path}': {reason} It goes on without this file, and does not overwrite it before the next start.");
        unreadableFileListener?.Invoke(path);
    }

    // If a save begins within another one, both are written together at the end of the outer one.
    private void BatchWrites(Action write, Action save)
    {
        batchDepth++;
        try
        {
            write();
        }
        finally
        {
            batchDepth--;
            if (batchDepth == 0)
                save();
        }
    }

    private void WritePendingFiles()
    {
        FinishBackgroundWrite();
        if (pendingFiles.Count == 0)
            return;
        QuarantineDamagedFiles();
        AtomicSave.Write(folder, pendingFiles);
        pendingFiles.Clear();
    }

    private void StartBackgroundWrite(Action<Exception> failed)
    {
        FinishBackgroundWrite();
        if (pendingFiles.Count == 0)
            return;
        QuarantineDamagedFiles();
        var files = new Dictionary<string, byte[]>(pendingFiles);
        var task = Task.Run(() => AtomicSave.Write(folder, files));
        backgroundWrite = (task, files);
        Runtime.Current.BackgroundWork.RunAsync<object>("a save", async () =>
        {
            await task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            return null;
        }).Then(_ =>
        {
            // If a newer save is being written already, the game must not wait for it here.
            if (backgroundWrite?.Task == task)
                FinishBackgroundWrite();
            if (writeFailure is { } failure)
                failed(failure);
            writeFailure = null;
        });
    }

    // Waits for the end of a save in the background. Files that could not be written are written with the next save, unless that has newer content for them.
    private void FinishBackgroundWrite()
    {
        if (backgroundWrite is not var (task, files))
            return;
        backgroundWrite = null;
        try
        {
            task.GetAwaiter().GetResult();
            foreach (var (path, content) in files)
                if (pendingFiles.GetValueOrDefault(path) == content)
                    pendingFiles.Remove(path);
        }
        catch (Exception failure)
        {
            writeFailure = failure;
        }
    }

    private void QuarantineDamagedFiles()
    {
        foreach (var path in pendingFiles.Keys)
        {
            if (pathsToQuarantine.Contains(path) && File.Exists(path))
                AtomicFile.Quarantine(path);
            pathsToQuarantine.Remove(path);
        }
    }
}
