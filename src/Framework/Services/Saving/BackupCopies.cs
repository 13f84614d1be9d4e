namespace Ferrox;

/// <summary>Backup copies of the player's data. Before other data replaces it, the old data is saved beside it under a new name.</summary>
public static class BackupCopies
{
    /// <summary>Replaces the saved data by this text, and keeps a backup of the old data.</summary>
    public static void SaveWithBackup(string dataKey, string text, bool isOfUser)
    {
        var replaced = FileCryptoHelper.ReadLocalDataFile(dataKey, isOfUser);
        if (replaced == text)
            return;
        AddCopy(dataKey, replaced, isOfUser);
        FileCryptoHelper.SaveLocalDataFile(dataKey, text, isOfUser);
    }

    /// <summary>Saves a text as a backup copy. Does nothing if there already is a copy with the same text.</summary>
    public static void AddCopy(string dataKey, string text, bool isOfUser)
    {
        if (text.Length == 0)
            return;
        var number = 1;
        for (; IsPathTaken(FileCryptoHelper.GetDataFilePath(GetCopyKey(number), isOfUser)); number++)
            if (FileCryptoHelper.ReadLocalDataFile(GetCopyKey(number), isOfUser) == text)
                return;
        if (FileCryptoHelper.SaveLocalDataFile(GetCopyKey(number), text, isOfUser))
            CLog.ReleaseLog($"GameData: Other data replaces '{dataKey}', and the old data is kept as '{GetCopyKey(number)}'.");

        string GetCopyKey(int copy) => $"{dataKey}_aside{copy}";
    }

    // If the disk is full, a copy waits in memory for the next save: it has no file yet, but ReadSavedFile returns it.
    private static bool IsPathTaken(string path) => File.Exists(path) || FileManager.Instance.ReadSavedFile(path) is not null;
}
