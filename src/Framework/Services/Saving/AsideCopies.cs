namespace Ferrox;

/// <summary>Copies of the player's data that other data takes the place of; they stay beside it, each under a name of its own.</summary>
public static class AsideCopies
{
    /// <summary>Puts a text in the place of what is there now.</summary>
    public static void Replace(string dataKey, string text, bool isOfUser)
    {
        var replaced = FileCryptoHelper.ReadLocalDataFile(dataKey, isOfUser);
        if (replaced == text)
            return;
        Keep(dataKey, replaced, isOfUser);
        FileCryptoHelper.SaveLocalDataFile(dataKey, text, isOfUser);
    }

    /// <summary>Does nothing when there is such a copy.</summary>
    public static void Keep(string dataKey, string text, bool isOfUser)
    {
        if (text.Length == 0)
            return;
        var number = 1;
        for (; IsTaken(FileCryptoHelper.PathOf(NameOf(number), isOfUser)); number++)
            if (FileCryptoHelper.ReadLocalDataFile(NameOf(number), isOfUser) == text)
                return;
        if (FileCryptoHelper.SaveLocalDataFile(NameOf(number), text, isOfUser))
            CLog.ReleaseLog($"GameData: Other data takes the place of '{dataKey}', which is kept as '{NameOf(number)}'.");

        string NameOf(int copy) => $"{dataKey}_aside{copy}";
    }

    // One may still wait for a full disk.
    private static bool IsTaken(string path) => File.Exists(path) || FileManager.Instance.ReadSavedFile(path) is not null;
}
