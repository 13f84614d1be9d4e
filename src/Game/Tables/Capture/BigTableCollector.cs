using System.Text.Json;

namespace Proj_pavik;

/// <summary>Captures the rows of the large tables that a battle uses, and gives them back in place of those tables.</summary>
public sealed class BigTableCollector : Singleton<BigTableCollector>
{
    // In the order in which their names first came.
    private readonly OrderedDictionary<string, List<ConfigRow>> tempData = [];
    private bool isExported;

    public void AddObject(string tableName, ConfigRow row)
    {
        if (!tempData.TryGetValue(tableName, out var rows))
            tempData.Add(tableName, rows = []);
        if (rows.Contains(row))
            return;
        if (isExported)
            Log.Error($"{tableName}--{FieldJson.Write(row)}");
        rows.Add(row);
    }

    /// <summary>The captured rows for the file of <see cref="FirstBattleTable"/>; what is captured later goes to the log as well.</summary>
    public List<FirstBattleTable> LogToTable()
    {
        isExported = true;
        return [.. tempData.SelectMany(static table => table.Value.Select((row, index) => Pack(table.Key, index + 1, row)))];
    }

    /// <summary>Puts the rows of <see cref="FirstBattleTable"/> into their tables; a table whose file has not been read will not read it any more.</summary>
    public void SetData()
    {
        foreach (var row in FirstBattleTableDictionary.GetParamList())
        {
            try
            {
                Unpack(row);
            }
            catch (Exception failure) when (failure is JsonException or FormatException or InvalidDataException)
            {
                Log.Error($"The captured row {row.id} is left out, because it cannot be read: {failure.Message}");
            }
        }
    }

    private static FirstBattleTable Pack(string tableName, int number, ConfigRow row)
    {
        var type = tableName switch
        {
            nameof(EnemyConfig) => 1,
            nameof(EnemyTeam) => 2,
            nameof(Stage) => 3,
            nameof(Weapon) => 4,
            _ => 0,
        };
        return new() { id = (type * 100000) + number, JType = type, json = Utils_GZipCompress.GZipCompressString(FieldJson.Write(row)) };
    }

    private static void Unpack(FirstBattleTable row)
    {
        Action<string>? put = row.JType switch
        {
            1 => EnemyConfigDictionary.Instance.TempInit,
            2 => EnemyTeamDictionary.Instance.TempInit,
            3 => StageDictionary.Instance.TempInit,
            4 => WeaponDictionary.Instance.TempInit,
            _ => null,
        };
        put?.Invoke(Utils_GZipCompress.GZipDecompressString(row.json));
    }
}
