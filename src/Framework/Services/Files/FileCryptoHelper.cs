using System.Text;
using Ferrox.Tools;

namespace Ferrox;

/// <summary>Files that pass through the cipher on their way: the player's data, and what ships with the game.</summary>
public static class FileCryptoHelper
{
    private const int HeaderLength = AppSetting.BundleOffset;
    private const string ConfigFolder = "data/";

    // The cipher does not notice every damage; broken text gives the rest away.
    private static readonly Encoding StrictText = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>False when it could not be written; what was saved before stays.</summary>
    /// <param name="isOfUser">Whether the data belongs to the player who is logged in, or to the game.</param>
    public static bool SaveLocalDataFile(string key, string text, bool isOfUser)
    {
        var path = PathOf(key, isOfUser);
        if (path.Length == 0)
        {
            CLog.Error($"存储本地文件发生异常：There is no file for '{key}', so it is not saved.");
            return false;
        }

        CLog.GameModelLog($"Login:存储本地数据文件=[{key}]", new PrivateText(text));
        return FileManager.Instance.SaveFileSafely(path, EncryptOwn(text));
    }

    /// <summary>Empty when there is no file, or a damaged one, which is set aside, or one that cannot be read in this run.</summary>
    public static string ReadLocalDataFile(string key, bool isOfUser) => ReadLocalDataFile(key, isOfUser, out _);

    /// <inheritdoc cref="ReadLocalDataFile(string, bool)"/>
    public static string ReadLocalDataFile(string key, bool isOfUser, out bool isDamaged)
    {
        isDamaged = false;
        var path = PathOf(key, isOfUser);
        if (FileManager.Instance.ReadSavedFile(path) is not { } bytes)
            return "";
        try
        {
            var text = DecipherOwn(bytes);
            CLog.GameModelLog($"Login:读取本地数据文件=[{key}]", new PrivateText(text));
            return text;
        }
        catch (Exception failure)
        {
            isDamaged = true;
            ReportManager.Instance.Reportclient_error(1006, $"path={key} exceptionName={failure.GetType().Name}");
            FileManager.Instance.SetAside(path, $"读取[{key}]本地文件发生异常:{failure.Message}");
            return "";
        }
    }

    /// <summary>Removes all that is saved of every player, and saves nothing more.</summary>
    public static void ClearLocalData()
    {
        var paths = GamePath.Instance;
        UserDataPrefs.DeleteAll();
        Runtime.Current.SavedFiles.Forget();
        paths.ReshMineGameDataPath();
        foreach (var folder in (ReadOnlySpan<string>)[paths.MineGameDataBasePath, paths.UserDataPath])
            FileManager.Instance.DeletDir(folder);
        ReportFile.Delete();
        DataManagerPool.SetDisableGlobalSave(true);
        CLog.FrameworkLog("清空本地数据文件夹");
    }

    public static void SaveGameDataFile(string path, string text)
    {
        try
        {
            FileManager.Instance.SaveFileBytes(path, EncryptOwn(text));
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
            return DecipherOwn(bytes);
        }
        catch (Exception failure)
        {
            FileManager.Instance.SetAside(path, $"读取本地文件[{path}]发生异常{failure.Message}");
            return "";
        }
    }

    public static void SaveTextEncrypted(string path, string text, bool flag = false)
        => FileManager.Instance.SaveFileBytes(path, Encrypt(text, GameConst.PackedConfigKey));

    /// <summary>Of a shipped file; empty when there is none.</summary>
    public static string ReadFileDecryptedText(string path) => File.Exists(path) ? DecryptToString(File.ReadAllBytes(path)) : "";

    public static byte[] ReadFileDecrypted(string path) => XXTEAHelper.Decrypt(File.ReadAllBytes(path), GameConst.PackedConfigKey);

    public static string DecryptToString(byte[] bytes) => Encoding.UTF8.GetString(XXTEAHelper.Decrypt(bytes, GameConst.PackedConfigKey));

    public static byte[] ReadFileEncrypted(string path) => XXTEAHelper.Encrypt(File.ReadAllBytes(path), GameConst.PackedConfigKey);

    public static void EncryptFileInPlace(string path) => EncryptFileWithKey(path, GameConst.PackedConfigKey);

    /// <param name="key">Empty for the usual one of bundles.</param>
    public static void EncryptFileWithKey(string path, string? key)
        => FileManager.Instance.SaveFileBytes(path, XXTEAHelper.Encrypt(File.ReadAllBytes(path), BundleKey(key)));

    /// <inheritdoc cref="EncryptFileWithKey"/>
    public static byte[] DecryptBytes(byte[] bytes, string? key) => XXTEAHelper.Decrypt(bytes, BundleKey(key));

    /// <summary>Enciphers bundles of configuration as a whole; the others only get a header of noise, which readers skip.</summary>
    /// <param name="key">Empty for the usual one.</param>
    public static void EncryptAssetBundle(string name, string path, string? key)
    {
        if (IsConfiguration(name))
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
        if (IsConfiguration(name))
            return XXTEAHelper.Encrypt(bundle, BundleKey(key));
        var digest = Encoding.UTF8.GetBytes(MD5Utils.MD5ByteFile(bundle));
        var noise = new byte[HeaderLength];
        for (var i = 0; i < HeaderLength; i++)
            noise[HeaderLength - 1 - i] = digest[i % digest.Length];
        var header = XXTEAHelper.Encrypt(noise, string.IsNullOrEmpty(key) ? GameConst.PackedConfigKey : key);
        return [.. header.AsSpan(0, HeaderLength), .. bundle];
    }

    /// <summary>Whether a bundle of that name is enciphered as a whole, where any are.</summary>
    internal static bool IsConfiguration(string bundleName) => bundleName.StartsWith(ConfigFolder, StringComparison.Ordinal);

    /// <summary>Where the data of that key lies; empty while the game has no folder, and for keys that might lead out of it.</summary>
    internal static string PathOf(string key, bool isOfUser)
        => GamePath.Below(isOfUser ? GamePath.Instance.MineGameDataPath : GamePath.Instance.MineGameDataBasePath, key, ".txt");

    // An emptied file is a damaged one, so an empty text is written with its length.
    private static byte[] EncryptOwn(string text) => text.Length == 0 ? new byte[sizeof(int)] : Encrypt(text, GameConst.LocalDataKey);

    private static string DecipherOwn(byte[] bytes)
        => bytes.Length == 0 ? throw new InvalidDataException("It is empty.") : StrictText.GetString(XXTEAHelper.Decrypt(bytes, GameConst.LocalDataKey));

    private static byte[] Encrypt(string text, string key) => XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(text), key);

    private static string BundleKey(string? key) => string.IsNullOrEmpty(key) ? GameConst.BundleKey : key;
}
