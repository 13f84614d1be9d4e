using System.Text;
using Ferrox.Tools;

namespace Ferrox;

/// <summary>Reads and writes encrypted files: the player's data, and files that ship with the game.</summary>
public static class FileCryptoHelper
{
    private const int HeaderLength = AppSetting.BundleOffset;
    private const string ConfigFolder = "data/";

    // The cipher does not detect all damage, so the decrypted text must also be valid UTF-8.
    private static readonly Encoding StrictUtf8 = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>Saves a text. Returns false if it could not be written; the old file then stays.</summary>
    /// <param name="isOfUser">Whether the data belongs to the player who is logged in, or to the game.</param>
    public static bool SaveLocalDataFile(string key, string text, bool isOfUser)
    {
        var path = GetDataFilePath(key, isOfUser);
        if (path.Length == 0)
        {
            CLog.Error($"存储本地文件发生异常：'{key}' is not saved, because the game has no folder yet, or because the key cannot be a file name.");
            return false;
        }

        CLog.GameModelLog($"Login:存储本地数据文件=[{key}]", new RedactedText(text));
        return FileManager.Instance.SaveFileSafely(path, EncryptSavedText(text));
    }

    /// <summary>Reads a saved text; empty if the file does not exist, is damaged, or cannot be read now. A damaged file is renamed and kept.</summary>
    public static string ReadLocalDataFile(string key, bool isOfUser) => ReadLocalDataFile(key, isOfUser, out _);

    /// <inheritdoc cref="ReadLocalDataFile(string, bool)"/>
    public static string ReadLocalDataFile(string key, bool isOfUser, out bool isDamaged)
    {
        isDamaged = false;
        var path = GetDataFilePath(key, isOfUser);
        if (FileManager.Instance.ReadSavedFile(path) is not { } bytes)
            return "";
        try
        {
            var text = DecryptSavedText(bytes);
            CLog.GameModelLog($"Login:读取本地数据文件=[{key}]", new RedactedText(text));
            return text;
        }
        catch (Exception failure)
        {
            isDamaged = true;
            ReportManager.Instance.Reportclient_error(1006, $"path={key} exceptionName={failure.GetType().Name}");
            FileManager.Instance.Quarantine(path, $"读取[{key}]本地文件发生异常:{failure.Message}");
            return "";
        }
    }

    /// <summary>Deletes the saved data of all players, and switches saving off.</summary>
    public static void ClearLocalData()
    {
        var paths = GamePath.Instance;
        UserDataPrefs.DeleteAll();
        Runtime.Current.SavedFiles.DiscardPendingFiles();
        paths.ReshMineGameDataPath();
        foreach (var folder in (ReadOnlySpan<string>)[paths.MineGameDataBasePath, paths.UserDataPath])
            FileManager.Instance.DeletDir(folder);
        ReportFile.CloseAndDelete();
        DataManagerPool.SetDisableGlobalSave(true);
        CLog.FrameworkLog("清空本地数据文件夹");
    }

    public static void SaveGameDataFile(string path, string text)
    {
        try
        {
            FileManager.Instance.SaveFileBytes(path, EncryptSavedText(text));
        }
        catch (Exception failure)
        {
            CLog.Error("存储本地文件发生异常：" + failure.Message);
        }
    }

    /// <inheritdoc cref="ReadLocalDataFile(string, bool)"/>
    public static string ReadGameDataFile(string path)
    {
        if (FileManager.Instance.ReadSavedFile(path) is not { } bytes)
            return "";
        try
        {
            return DecryptSavedText(bytes);
        }
        catch (Exception failure)
        {
            FileManager.Instance.Quarantine(path, $"读取本地文件[{path}]发生异常{failure.Message}");
            return "";
        }
    }

    public static void SaveTextEncrypted(string path, string text, bool flag = false)
        => FileManager.Instance.SaveFileBytes(path, Encrypt(text, GameConst.PackedConfigKey));

    /// <summary>Reads and decrypts a shipped file; empty if it does not exist.</summary>
    public static string ReadFileDecryptedText(string path) => File.Exists(path) ? DecryptToString(File.ReadAllBytes(path)) : "";

    public static byte[] ReadFileDecrypted(string path) => XXTEAHelper.Decrypt(File.ReadAllBytes(path), GameConst.PackedConfigKey);

    public static string DecryptToString(byte[] bytes) => Encoding.UTF8.GetString(XXTEAHelper.Decrypt(bytes, GameConst.PackedConfigKey));

    public static byte[] ReadFileEncrypted(string path) => XXTEAHelper.Encrypt(File.ReadAllBytes(path), GameConst.PackedConfigKey);

    public static void EncryptFileInPlace(string path) => EncryptFileWithKey(path, GameConst.PackedConfigKey);

    /// <param name="key">The key; null or empty means the usual key of bundles.</param>
    public static void EncryptFileWithKey(string path, string? key)
        => FileManager.Instance.SaveFileBytes(path, XXTEAHelper.Encrypt(File.ReadAllBytes(path), BundleKey(key)));

    /// <inheritdoc cref="EncryptFileWithKey"/>
    public static byte[] DecryptBytes(byte[] bytes, string? key) => XXTEAHelper.Decrypt(bytes, BundleKey(key));

    /// <summary>Encrypts a bundle with configuration as a whole. Other bundles only get a meaningless header, which the game skips.</summary>
    /// <param name="key">The key; null or empty means the usual key.</param>
    public static void EncryptAssetBundle(string name, string path, string? key)
    {
        if (IsConfigurationBundle(name))
            Log.Info("单独混淆配置文件：" + path);
        try
        {
            FileManager.Instance.SaveFileBytes(path, EncryptAssetBundle(name, File.ReadAllBytes(path), key));
        }
        catch (Exception failure)
        {
            Log.Error("加密文件错误：" + path);
            Log.Error("异常信息：" + failure.Message);
        }
    }

    /// <inheritdoc cref="EncryptAssetBundle(string, string, string?)"/>
    public static byte[] EncryptAssetBundle(string name, byte[] bundle, string? key)
    {
        if (IsConfigurationBundle(name))
            return XXTEAHelper.Encrypt(bundle, BundleKey(key));
        var digest = Encoding.UTF8.GetBytes(MD5Utils.MD5ByteFile(bundle));
        var noise = new byte[HeaderLength];
        for (var i = 0; i < HeaderLength; i++)
            noise[HeaderLength - 1 - i] = digest[i % digest.Length];
        var header = XXTEAHelper.Encrypt(noise, string.IsNullOrEmpty(key) ? GameConst.PackedConfigKey : key);
        return [.. header.AsSpan(0, HeaderLength), .. bundle];
    }

    /// <summary>Whether this is a bundle with configuration. Only these are encrypted as a whole.</summary>
    internal static bool IsConfigurationBundle(string bundleName) => bundleName.StartsWith(ConfigFolder, StringComparison.Ordinal);

    /// <summary>The path of the file for a key. Empty if the game has no folder for saved data, or if the key might lead to another folder.</summary>
    internal static string GetDataFilePath(string key, bool isOfUser)
        => GamePath.GetSafePath(isOfUser ? GamePath.Instance.MineGameDataPath : GamePath.Instance.MineGameDataBasePath, key, ".txt");

    // An empty file counts as damaged, so an empty text is saved as four zero bytes, its length.
    private static byte[] EncryptSavedText(string text) => text.Length == 0 ? new byte[sizeof(int)] : Encrypt(text, GameConst.LocalDataKey);

    private static string DecryptSavedText(byte[] bytes)
        => bytes.Length == 0 ? throw new InvalidDataException("The file is empty.") : StrictUtf8.GetString(XXTEAHelper.Decrypt(bytes, GameConst.LocalDataKey));

    private static byte[] Encrypt(string text, string key) => XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(text), key);

    private static string BundleKey(string? key) => string.IsNullOrEmpty(key) ? GameConst.BundleKey : key;
}
