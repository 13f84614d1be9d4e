using System.Globalization;
using System.Text;
using Ferrox.Tools;

namespace Ferrox;

/// <summary>Small saved values of the player, by key. Each key can have an integer, a float and a text at the same time.</summary>
/// <remarks>Changes stay in memory until <see cref="OnSave"/>. Before <see cref="OnInit"/>, changes are lost, and all values have their defaults.</remarks>
public static class UserDataPrefs
{
    private const int FileErrorCode = 1001;

    private static Dictionary<string, UserVariable>? variables;
    private static SavedTextFingerprint lastSavedFingerprint;

    // The path of the file; empty if the program runs without saving.
    private static string FilePath => GamePath.Instance.UserDataPath is { Length: > 0 } folder ? folder + GameConst.UserDataFileName : "";

    /// <summary>Reads the file. Later calls do nothing.</summary>
    public static void OnInit()
    {
        if (variables is not null)
        {
            CLog.FrameworkLog("UserDataPrefs已经初始化");
            return;
        }

        variables = [];
        var saved = ReadFile();
        foreach (var variable in saved?.UserDataList ?? [])
            if (!string.IsNullOrEmpty(variable.Key))
                variables[variable.Key] = variable;
        // If this file was lost, the player's id is taken from the last login. The folder with the player's data has this id as its name,
        // so without the id the player would seem to be new.
        if (saved is null && Util.ReadLoginUserInfo()?.uid is { } user && IsUserId(user))
            SetString(UserDataKey.LoginUserID, user);
    }

    /// <summary>Writes the file if that changes anything.</summary>
    public static void OnSave()
    {
        if (DataManagerPool.DisableGlobalSave)
        {
            CLog.GameModelLog("UserDataPrefs数据存储功能被禁用了");
            return;
        }

        Save();
    }

    /// <summary>As <see cref="OnSave"/>, but also works during a login, which has to save its result.</summary>
    internal static void Save()
    {
        if (variables is null)
            return;
        var json = Json.ToJson(new UserData { UserDataList = [.. variables.Values] });
        var save = new SavedTextFingerprint(FilePath, json);
        if (lastSavedFingerprint.IsUpToDateWith(save))
        {
            CLog.Log("UserData数据没有发生变化，不存储");
            return;
        }

        if (!FileManager.Instance.SaveFileSafely(FilePath, Encoding.UTF8.GetBytes(json)))
            return;
        lastSavedFingerprint = save;
        var user = FindVariable(UserDataKey.LoginUserID);
        ReportManager.Instance.ReportSaveUserData(user switch
        {
            null => "空",
            { StrVar: { Length: > 0 } id } => id,
            _ => "userId空",
        });
    }

    /// <summary>The number of a key. The default is only used if the key does not exist at all. The same applies to <see cref="GetFloat"/>.</summary>
    public static int GetInt(string key, int defaultValue = 0) => FindVariable(key)?.IntVar ?? defaultValue;

    public static float GetFloat(string key, float defaultValue = 0) => FindVariable(key)?.FloatVar ?? defaultValue;

    public static string GetString(string key, string defaultValue = "") => FindVariable(key)?.StrVar ?? defaultValue;

    public static void SetInt(string key, int value)
    {
        if (FindOrCreateVariable(key) is { } variable)
            variable.IntVar = value;
    }

    public static void SetFloat(string key, float value)
    {
        if (FindOrCreateVariable(key) is { } variable)
            variable.FloatVar = value;
    }

    /// <summary>Sets the text of a key. Null changes nothing.</summary>
    public static void SetString(string key, string? value)
    {
        if (value is not null && FindOrCreateVariable(key) is { } variable)
            variable.StrVar = value;
    }

    public static bool HasKey(string key) => FindVariable(key) is not null;

    public static void DeleteKey(string key) => variables?.Remove(key);

    public static void DeleteAll() => variables?.Clear();

    private static UserVariable? FindVariable(string key) => variables?.GetValueOrDefault(key);

    private static UserVariable? FindOrCreateVariable(string key)
    {
        if (variables is null || string.IsNullOrEmpty(key))
            return null;
        if (!variables.TryGetValue(key, out var variable))
        {
            variable = new UserVariable { Key = key };
            variables.Add(key, variable);
        }

        return variable;
    }

    private static bool HasInvalidUserId(UserData data)
        => data.UserDataList?.Find(static one => one.Key == UserDataKey.LoginUserID)?.StrVar is { Length: > 0 } user && !IsUserId(user);

    private static bool IsUserId(string text) => long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var uid) && uid > 0;

    private static UserData? ReadFile()
    {
        if (FileManager.Instance.ReadSavedFile(FilePath) is not { } bytes)
        {
            if (!FileManager.Instance.IsUnreadable(FilePath))
                ReportManager.Instance.Reportclient_error(FileErrorCode, "文件不存在");
            return null;
        }

        try
        {
            // The reader accepts a text that was cut off. Without the check of isWhole, the next save would lose the rest.
            if (Json.ToObject(Encoding.UTF8.GetString(bytes), out var isWhole) is not { } root || !isWhole
                || root.Get(nameof(UserData.UserDataList)) is not { Type: DataType.ARRAY }
                || Json.GetT(typeof(UserData), root) is not UserData data)
                throw new InvalidDataException("The file does not hold a complete list of values.");
            if (HasInvalidUserId(data))
                throw new InvalidDataException("The user's id is not a number.");
            return data;
        }
        catch (Exception failure)
        {
            ReportManager.Instance.Reportclient_error(FileErrorCode, "数据解析失败");
            FileManager.Instance.Quarantine(FilePath, "UserData数据解析失败：" + failure.Message);
            return null;
        }
    }
}
