using System.Collections;

namespace Ferrox;

/// <summary>Replaces names in the paths of the shipped content by those in a table that ships with it.</summary>
public static class KeywordEncryption
{
    private static Dictionary<string, string> keywords = [];

    public static string KeywordFilePath => $"{AppSetting.StreamingAssetsFolder}/{AppSetting.PlatformName}/{GameConst.KeywordEncryption}";

    /// <summary>A routine that reads the table. Without a table, no name is translated.</summary>
    public static IEnumerator LoadKeywords()
    {
        var request = new Pavik.Engine.WebRequest(KeywordFilePath).Start();
        yield return request;
        if (request.Error.Length > 0)
            CLog.Log("关键字：" + request.Error);
        else
            keywords = ParseKeywords(request.ResponseBytes);
    }

    /// <summary>Returns the name that replaces the keyword, or the keyword itself if the table does not have it.</summary>
    public static string GetValue(string keyword) => keywords.GetValueOrDefault(keyword, keyword);

    private static Dictionary<string, string> ParseKeywords(byte[] table)
    {
        var read = new Dictionary<string, string>();
        try
        {
            foreach (var line in FileManager.Instance.DecryptString(table).Split('\n'))
                if (line.Split('|') is [var keyword, var value])
                    read.TryAdd(keyword, value.Trim());
        }
        catch (InvalidDataException failure)
        {
            CLog.Error($"关键字：'{KeywordFilePath}' is damaged: {failure.Message}");
        }

        return read;
    }
}
