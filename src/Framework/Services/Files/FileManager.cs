using System.Text;

namespace Ferrox;

/// <summary>The one place through which the game touches files; all paths are full.</summary>
/// <remarks>A file is always replaced as a whole: whenever the program ends, the old or the new one is there.</remarks>
public sealed partial class FileManager
{
    private const float SecondsBetweenToasts = 3;
    private static FileManager? instance;

    private float nextSaveErrorToastTime;

    private FileManager() { }

    public static FileManager Instance => instance ??= new FileManager();

    private static SavedFiles Saved => Runtime.Current.SavedFiles;

    public bool IsFileExists(string path) => File.Exists(path);

    /// <summary>None when there is no file.</summary>
    public byte[]? ReadFileBytes(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    /// <summary>Empty when there is no file.</summary>
    /// <param name="utf8">Or the system's own encoding.</param>
    public string ReadFileText(string path, bool utf8 = true) => File.Exists(path) ? File.ReadAllText(path, EncodingOf(utf8)) : "";

    /// <inheritdoc cref="ReadFileBytes"/>
    public string[]? ReadAllLines(string path) => File.Exists(path) ? File.ReadAllLines(path) : null;

    /// <summary>0 when there is no file.</summary>
    public long GetFileSize(string path) => File.Exists(path) ? new FileInfo(path).Length : 0;

    /// <summary>False when the disk refused it: the old file stays, and the player is told.</summary>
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
    public bool SaveFile(string path, string text, bool utf8 = true) => SaveFileBytes(path, EncodingOf(utf8).GetBytes(text));

    /// <summary>For the player's data: as <see cref="SaveFileBytes"/>, but every failure is reported and none reaches the caller.</summary>
    /// <returns>False also for a file that <see cref="IsHeld"/>.</returns>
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

    /// <summary>All that is saved meanwhile is one whole: however the program ends, the next start finds all of it or nothing.</summary>
    public void SaveTogether(Action save)
    {
        try
        {
            Saved.WriteTogether(save);
        }
        catch (Exception failure)
        {
            ReportFailedSave(GamePath.Instance.RootPath, failure);
        }
    }

    /// <summary>As <see cref="SaveTogether"/>, for moments that must not halt: the game goes on while the disk writes.</summary>
    public void SaveSoon(Action save) => Saved.WriteSoon(save, failure => ReportFailedSave(GamePath.Instance.RootPath, failure));

    /// <summary>For the player's data: none when there is no file, or when it <see cref="IsHeld"/>.</summary>
    public byte[]? ReadSavedFile(string path) => path.Length == 0 ? null : Saved.Read(path);

    /// <summary>Whether another program kept the file from being read; this run does not write it.</summary>
    public bool IsHeld(string path) => Saved.IsHeld(path);

    /// <summary>From now on the player hears of files that are not saved, also of those that were found before there was a language to say it in.</summary>
    public void TellOfHeldFiles() => Saved.ListenForHeldFiles(static path =>
    {
        if (!DataManagerPool.Instance.Managers.Any(manager => manager.TellsOfHeldFile(path)))
            SDKToolManager.Instance.ShowToast(FerroxLang.Get("FX.SavedDataHeld"));
    });

    /// <summary>Takes a damaged file out of the way and says so, so that the next save does not destroy what can still be rescued.</summary>
    public void SetAside(string path, string damage) => CLog.Error($"{damage} {Saved.SetAside(path)}");

    /// <summary>Failures reach the caller, as with all that follow.</summary>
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

    /// <summary>Deciphers shipped data.</summary>
    public string DecryptString(byte[] bytes) => FileCryptoHelper.DecryptToString(bytes);

    /// <summary>Deciphers a shipped file; empty when there is none.</summary>
    public string ReadFilByEncrypt(string path) => FileCryptoHelper.ReadFileDecryptedText(path);

    public void SaveFileByEncrypt(string path, string text, bool flag = false) => FileCryptoHelper.SaveTextEncrypted(path, text, flag);

    public void EncryptFile(string path) => FileCryptoHelper.EncryptFileInPlace(path);

    public void EncryptAssetBundle(string bundleName, string path, string? key) => FileCryptoHelper.EncryptAssetBundle(bundleName, path, key);

    public string ReadGameData(string path) => FileCryptoHelper.ReadGameDataFile(path);

    public void SaveGameData(string path, string text) => FileCryptoHelper.SaveGameDataFile(path, text);

    /// <summary>From the store of the mini-game platform; empty when it has no such key.</summary>
    public string ReadWebGLFile(string key)
    {
        var value = VexaSDKManager.Instance.OtherPlatformSdk?.WebGlGetStringSync(key, "") ?? "";
        CLog.Log($"调用小游戏读取数据：key[{key}]", new PrivateText(value));
        return value;
    }

    public void SaveWebGLFile(string key, string value)
    {
        CLog.Log($"调用小游戏存储数据：key[{key}]", new PrivateText(value));
        VexaSDKManager.Instance.OtherPlatformSdk?.WebGlSetStringSync(key, value);
    }

    private static Encoding EncodingOf(bool utf8) => utf8 ? new UTF8Encoding() : Encoding.Default;

    private static bool Write(string path, byte[] bytes)
    {
        // Without a folder for saved data paths are relative, and would lead to wherever the program was started.
        return Path.IsPathFullyQualified(path) ? Saved.Write(path, bytes) : throw new IOException($"'{path}' is no full path.");
    }

    private void ReportFailedSave(string path, Exception failure)
    {
        CLog.Error("存储数据发生异常：" + failure);
        ReportManager.Instance.Reportclient_error(1005, $"path={path}  tempFilePath={WholeFile.DraftOf(path)} exceptionName={failure.GetType().Name}");
        ShowSaveErrorToast();
    }

    private void ShowSaveErrorToast()
    {
        if (Time.Now <= nextSaveErrorToastTime)
            return;
        nextSaveErrorToastTime = Time.Now + SecondsBetweenToasts;
        SDKToolManager.Instance.ShowToast(FerroxLang.Get("FX.SaveDataError"));
    }
}
