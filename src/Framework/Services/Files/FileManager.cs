using System.Text;

namespace Ferrox;

/// <summary>Reads and writes all files of the game. All paths have to be absolute.</summary>
/// <remarks>A file is always replaced atomically. Even if the program crashes, there is either the old file or the new one.</remarks>
public sealed partial class FileManager
{
    private const float SecondsBetweenToasts = 3;
    private static FileManager? instance;

    private float nextSaveErrorToastTime;

    private FileManager() { }

    public static FileManager Instance => instance ??= new FileManager();

    private static SavedFiles SavedFiles => Runtime.Current.SavedFiles;

    public bool IsFileExists(string path) => File.Exists(path);

    /// <summary>The content of the file; null if it does not exist.</summary>
    public byte[]? ReadFileBytes(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    /// <summary>The text in the file; empty if it does not exist.</summary>
    /// <param name="utf8">Whether the text is UTF-8. Otherwise it has the system's own encoding.</param>
    public string ReadFileText(string path, bool utf8 = true) => File.Exists(path) ? File.ReadAllText(path, GetEncoding(utf8)) : "";

    /// <inheritdoc cref="ReadFileBytes"/>
    public string[]? ReadAllLines(string path) => File.Exists(path) ? File.ReadAllLines(path) : null;

    /// <summary>The size of the file in bytes; 0 if it does not exist.</summary>
    public long GetFileSize(string path) => File.Exists(path) ? new FileInfo(path).Length : 0;

    /// <summary>Saves a file. If the disk refuses this, the old file stays, the player gets a message, and the result is false.</summary>
    public bool SaveFileBytes(string path, byte[] bytes)
    {
        try
        {
            return Write(path, bytes);
        }
        catch (IOException)
        {
            ShowSaveErrorToast();
            return false;
        }
    }

    /// <inheritdoc cref="SaveFileBytes"/>
    public bool SaveFile(string path, string text, bool utf8 = true) => SaveFileBytes(path, GetEncoding(utf8).GetBytes(text));

    /// <summary>As <see cref="SaveFileBytes"/>, but for the player's data: every failure is reported, and no exception reaches the caller.</summary>
    /// <returns>False also for a file that <see cref="IsUnreadable"/>.</returns>
    public bool SaveFileSafely(string path, byte[] bytes)
    {
        try
        {
            return Write(path, bytes);
        }
        catch (Exception failure)
        {
            ReportFailedSave(path, failure);
            return false;
        }
    }

    /// <summary>Makes one save of everything that the action saves. Even if the program crashes, the next start finds either all of it or nothing.</summary>
    public void SaveAtomically(Action save)
    {
        try
        {
            SavedFiles.WriteAtomically(save);
        }
        catch (Exception failure)
        {
            ReportFailedSave(GamePath.Instance.RootPath, failure);
        }
    }

    /// <summary>As <see cref="SaveAtomically"/>, but writes in the background, so that the game does not stop.</summary>
    public void SaveInBackground(Action save) => SavedFiles.WriteInBackground(save, failure => ReportFailedSave(GamePath.Instance.RootPath, failure));

    /// <summary>Reads a file with the player's data; null if it does not exist, or if it <see cref="IsUnreadable"/>.</summary>
    public byte[]? ReadSavedFile(string path) => path.Length == 0 ? null : SavedFiles.Read(path);

    /// <summary>Whether the file could not be read, for example because another program blocks it. Until the next start, it is not overwritten.</summary>
    public bool IsUnreadable(string path) => SavedFiles.IsUnreadable(path);

    /// <summary>
    /// From now on, the player gets a message for each file that <see cref="IsUnreadable"/>,
    /// even if the file was found before the texts for such a message were loaded.
    /// </summary>
    public void ListenForUnreadableFiles() => SavedFiles.ListenForUnreadableFiles(static path =>
    {
        if (!DataManagerPool.Instance.Managers.Any(manager => manager.HasOwnUnreadableFileNotice(path)))
            SDKToolManager.Instance.ShowToast(FerroxLang.Get("FX.SavedDataHeld"));
    });

    /// <summary>Renames a damaged file and logs this, so that the next save does not overwrite data that can still be rescued.</summary>
    public void Quarantine(string path, string damage)
    {
        var outcome = SavedFiles.QuarantineAndDescribe(path);
        CLog.Error($"{damage} {outcome}");
    }

    /// <summary>Saves a text in this encoding. Unlike <see cref="SaveFileBytes"/>, this method does not catch exceptions.</summary>
    public void SaveFileByCode(string path, string text, Encoding encoding)
    {
        CheckFileSavePath(path, deleteBlockingFile: true);
        Write(path, [.. encoding.GetPreamble(), .. encoding.GetBytes(text)]);
    }

    public void SaveAllLines(string path, IEnumerable<string> lines)
    {
        CheckFileSavePath(path, deleteBlockingFile: true);
        Write(path, Encoding.UTF8.GetBytes(string.Concat(lines.Select(line => line + Environment.NewLine))));
    }

    /// <summary>Adds the line to the end of the file.</summary>
    public void SaveLine(string path, string text)
    {
        CheckFileSavePath(path, deleteBlockingFile: true);
        File.AppendAllText(path, text + Environment.NewLine);
    }

    /// <summary>Decrypts shipped data.</summary>
    public string DecryptString(byte[] bytes) => FileCryptoHelper.DecryptToString(bytes);

    /// <summary>Reads and decrypts a shipped file; empty if it does not exist.</summary>
    public string ReadFilByEncrypt(string path) => FileCryptoHelper.ReadFileDecryptedText(path);

    public void SaveFileByEncrypt(string path, string text, bool flag = false) => FileCryptoHelper.SaveTextEncrypted(path, text, flag);

    public void EncryptFile(string path) => FileCryptoHelper.EncryptFileInPlace(path);

    public void EncryptAssetBundle(string bundleName, string path, string? key) => FileCryptoHelper.EncryptAssetBundle(bundleName, path, key);

    public string ReadGameData(string path) => FileCryptoHelper.ReadGameDataFile(path);

    public void SaveGameData(string path, string text) => FileCryptoHelper.SaveGameDataFile(path, text);

    /// <summary>Reads a text from the storage of the mini-game platform; empty if there is no such key.</summary>
    public string ReadWebGLFile(string key)
    {
        var value = VexaSDKManager.Instance.OtherPlatformSdk?.WebGlGetStringSync(key, "") ?? "";
        CLog.Log($"调用小游戏读取数据：key[{key}]", new RedactedText(value));
        return value;
    }

    public void SaveWebGLFile(string key, string value)
    {
        CLog.Log($"调用小游戏存储数据：key[{key}]", new RedactedText(value));
        VexaSDKManager.Instance.OtherPlatformSdk?.WebGlSetStringSync(key, value);
    }

    private static Encoding GetEncoding(bool utf8) => utf8 ? new UTF8Encoding() : Encoding.Default;

    private static bool Write(string path, byte[] bytes)
    {
        // Without a folder for saved data the path is relative, and the file would end up in the folder in which the program was started.
        return Path.IsPathFullyQualified(path) ? SavedFiles.Write(path, bytes) : throw new IOException($"'{path}' is not a full path.");
    }

    private void ReportFailedSave(string path, Exception failure)
    {
        CLog.Error("存储数据发生异常：" + failure);
        ReportManager.Instance.Reportclient_error(
                1005,
                $"path={path}  tempFilePath={AtomicFile.GetTemporaryPath(path)} exceptionName={failure.GetType().Name}");
        ShowSaveErrorToast();
    }

    private void ShowSaveErrorToast()
    {
        if (Time.ScaledSeconds <= nextSaveErrorToastTime)
            return;
        nextSaveErrorToastTime = Time.ScaledSeconds + SecondsBetweenToasts;
        SDKToolManager.Instance.ShowToast(FerroxLang.Get("FX.SaveDataError"));
    }
}
