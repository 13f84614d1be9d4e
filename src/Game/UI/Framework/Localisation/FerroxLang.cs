using System.Text.Json;

namespace Ferrox;

/// <summary>The framework's own texts, which are there before any bundle is.</summary>
public static class FerroxLang
{
    private const string TableName = "Config/FXLanguageConfig";
    private const string KeyColumn = "id";

    private static Dictionary<string, Dictionary<string, string>>? table;

    /// <summary>In the player's language, or else in English; a key without a text comes back itself.</summary>
    public static string Get(string key)
    {
        table ??= Read();
        if (!table.TryGetValue(key, out var texts))
            return key;
        var text = texts.GetValueOrDefault(LangModule.LangTypeStatic.ToString()) ?? texts.GetValueOrDefault(nameof(ELangType.EN)) ?? key;
        return text.Replace("\\n", "\n");
    }

    private static Dictionary<string, Dictionary<string, string>> Read()
    {
        var read = new Dictionary<string, Dictionary<string, string>>();
        try
        {
            foreach (var row in FieldJson.Read<List<Dictionary<string, string>>>(PackedAssets.Load<TextAsset>(TableName)?.Text ?? "[]") ?? [])
                if (!read.TryAdd(row.GetValueOrDefault(KeyColumn, ""), row))
                    CLog.Error($"表[{TableName}]中有相同键({row[KeyColumn]})");
        }
        catch (JsonException failure)
        {
            CLog.Error($"{TableName}: {failure.Message} The texts show their keys.");
        }

        return read;
    }
}
