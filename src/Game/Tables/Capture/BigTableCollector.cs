using System.Text.Json;

namespace Proj_pavik;

/// <summary>
/// Records which rows of the large tables a battle uses,
/// so that these rows (<see cref="FirstBattleTable"/>) can replace the whole tables in this battle.
/// </summary>
public sealed class BigTableCollector : Singleton<BigTableCollector>
{
    // The recorded rows by the names of their tables, in the order in which the tables were first added.
    private readonly OrderedDictionary<string, List<ConfigRow>> tempData = [];
    private bool isExported;

    public void AddObject(string tableName, ConfigRow row)
    {
        if (!tempData.TryGetValue(tableName, out var rows))
            tempData.Add(tableName, rows = []);
        if (rows.Contains(row))
            return;
        if (isExported)
            Log.Error($"{tableName}--{JsonFieldSerializer.Write(row)}");
        rows.Add(row);
    }

    /// <summary>
    /// Returns the recorded rows in the form of <see cref="FirstBattleTable"/>, for its file.
    /// Rows that the battle needs only after this call are also logged.
    /// </summary>
    public List<FirstBattleTable> LogToTable()
    {
        isExported = true;
        return [.. tempData.SelectMany(static table => table.Value.Select((row, index) => PackRow(table.Key, index + 1, row)))];
    }

    /// <summary>
    /// Puts the rows of <see cref="FirstBattleTable"/> into their tables.
    /// After that, a table that hasn't read its own file yet no longer reads it by itself.
    /// </summary>
    public void SetData()
    {
        foreach (var row in FirstBattleTableDictionary.GetParamList())
        {
            try
            {
                InjectRow(row);
            }
            catch (Exception failure) when (failure is JsonException or FormatException or InvalidDataException)
            {
                Log.Error($"The captured row {row.id} is left out, because it cannot be read: {failure.Message}");
            }
        }
    }

    private static FirstBattleTable PackRow(string tableName, int number, ConfigRow row)
    {
        var type = tableName switch
        {
            nameof(EnemyConfig) => 1,
            nameof(EnemyTeam) => 2,
            nameof(Stage) => 3,
            nameof(Weapon) => 4,
            _ => 0,
        };
        return new() { id = (type * 100000) + number, JType = type, json = Utils_GZipCompress.GZipCompressString(JsonFieldSerializer.Write(row)) };
    }

    private static void InjectRow(FirstBattleTable row)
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
