using System.Reflection;
using System.Text;
using System.Text.Json;
using Ferrox.Login;
using Ferrox.Tools;

namespace VexaSDK;

/// <content>The user who logs in, as the platform tells of him and as the game keeps him between runs.</content>
public static partial class Util
{
    public const string SaveFileName = "LoginUserInfo.txt";

    private const string RecordKey = "KaLuMorn";

    private static string FilePath => GamePath.Instance.UserDataPath is { Length: > 0 } folder ? folder + SaveFileName : "";

    /// <summary>Reads what the platform tells of a user: {key=value, key=value}. None for an empty text.</summary>
    public static LoginUserData? ResolveUserInfo(string? userStr)
    {
        if (string.IsNullOrEmpty(userStr))
        {
            CLog.Log("Login:用户数据解析失败，用户数据为空");
            return null;
        }

        var values = DataParseUserInfo(userStr);
        var user = new LoginUserData();
        foreach (var field in typeof(LoginUserData).GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(user, values.GetValueOrDefault(field.Name, ""));
        return user;
    }

    /// <summary>None if nobody was logged in, or the file cannot be read.</summary>
    public static LoginUserData? ReadLoginUserInfo()
    {
        if (FileManager.Instance.ReadSavedFile(FilePath) is not { Length: > 0 } bytes)
            return null;
        try
        {
            return FieldJson.Read<LoginUserData>(Encoding.UTF8.GetString(XXTEAHelper.Decrypt(bytes, RecordKey)));
        }
        catch (Exception failure) when (failure is JsonException or InvalidDataException)
        {
            CLog.Warning($"'{SaveFileName}' cannot be read, so the player logs in anew: {failure.Message}");
            return null;
        }
    }

    /// <summary>For the next login.</summary>
    public static void SaveLoginUserInfo(LoginUserData loginUserData)
        => FileManager.Instance.SaveFileSafely(FilePath, XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(FieldJson.Write(loginUserData)), RecordKey));

    public static void DeleteLoginInfo() => FileManager.Instance.DelFile(FilePath);

    // The first of equal keys counts.
    private static Dictionary<string, string> DataParseUserInfo(string data)
    {
        var values = new Dictionary<string, string>();
        foreach (var piece in data.Trim('{').Trim('}').Split(','))
            if (piece.IndexOf('=') is >= 0 and var end)
                values.TryAdd(piece[..end].Trim(), piece[(end + 1)..]);
        return values;
    }
}
