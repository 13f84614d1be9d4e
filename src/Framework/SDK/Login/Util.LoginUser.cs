using System.Reflection;
using System.Text;
using System.Text.Json;
using Ferrox.Login;
using Ferrox.Tools;

namespace VexaSDK;

/// <content>Reads the platform's description of the user who logs in, and saves the user for the next start.</content>
public static partial class Util
{
    public const string SaveFileName = "LoginUserInfo.txt";

    private const string LoginUserEncryptionKey = "KaLuMorn";

    private static string LoginUserFilePath => GamePath.Instance.UserDataPath is { Length: > 0 } folder ? folder + SaveFileName : "";

    /// <summary>Reads the platform's description of a user, which has the form {key=value, key=value}. Null for an empty text.</summary>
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

    /// <summary>Reads the saved user; null if nobody was logged in, or if the file cannot be read.</summary>
    public static LoginUserData? ReadLoginUserInfo()
    {
        if (FileManager.Instance.ReadSavedFile(LoginUserFilePath) is not { Length: > 0 } bytes)
            return null;
        try
        {
            return JsonFieldSerializer.Read<LoginUserData>(Encoding.UTF8.GetString(XXTEAHelper.Decrypt(bytes, LoginUserEncryptionKey)));
        }
        catch (Exception failure) when (failure is JsonException or InvalidDataException)
        {
            CLog.Warning($"'{SaveFileName}' cannot be read, so the player logs in anew: {failure.Message}");
            return null;
        }
    }

    /// <summary>Saves the user for the next login.</summary>
    public static void SaveLoginUserInfo(LoginUserData loginUserData)
    {
        var text = Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(loginUserData));
        FileManager.Instance.SaveFileSafely(LoginUserFilePath, XXTEAHelper.Encrypt(text, LoginUserEncryptionKey));
    }

    public static void DeleteLoginInfo() => FileManager.Instance.DelFile(LoginUserFilePath);

    // If a key occurs twice, its first value counts.
    private static Dictionary<string, string> DataParseUserInfo(string data)
    {
        var values = new Dictionary<string, string>();
        foreach (var piece in data.Trim('{').Trim('}').Split(','))
        {
            var end = piece.IndexOf('=');
            if (end >= 0)
                values.TryAdd(piece[..end].Trim(), piece[(end + 1)..]);
        }

        return values;
    }
}
