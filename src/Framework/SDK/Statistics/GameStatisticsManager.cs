using System.Text.Json;

namespace CommonGameModule.Statistics;

/// <summary>Saves the player's counters.</summary>
[ModelRegister(AppSetting.CommonGameModule)]
public sealed class GameStatisticsManager : DataManagerBase
{
    private GameStatisticsJsonData? jsonData;

    /// <summary>Called each time the counters were loaded, from the device or from the server.</summary>
    public Action<GameStatisticsJsonData>? CountersLoaded { get; set; }

    public StatisticsTable Counters { get; } = new();

    public override string DataKey => AppSetting.CommonGameModule + nameof(GameStatisticsManager);

    public override void OnInit() => UpdataData(fromServer: true);

    /// <summary>Saves the counters. Before they are loaded, nothing is saved, because that would overwrite them.</summary>
    public override void OnSave()
    {
        if (jsonData is null)
            return;
        jsonData.datas = [.. Counters.Rows.Where(static row => row.count != 0 || row.items.Count > 0)];
        SaveLocalData(Utils_GZipCompress.GZipCompressString(JsonFieldSerializer.Write(jsonData)));
    }

    public override void OnRelease() => jsonData = null;

    protected override void UpdateDataCallBack(string text)
    {
        jsonData = ParseSavedData(text) ?? new GameStatisticsJsonData
        {
            firstStartTimeStamp = TimeToRefreshControl.GetServerTimestamp() ?? TimeHelper.ToTimestampLong(Time.LocalNow),
        };
        Counters.Load(jsonData.datas);
        CountersLoaded?.Invoke(jsonData);
    }

    private GameStatisticsJsonData? ParseSavedData(string text)
    {
        try
        {
            if (text.Length == 0)
                return null;
            // Older versions saved plain JSON, without compression.
            var json = text[0] == '{' ? text : Utils_GZipCompress.GZipDecompressString(text);
            return JsonFieldSerializer.Read<GameStatisticsJsonData>(json);
        }
        catch (Exception failure) when (failure is FormatException or InvalidDataException or JsonException)
        {
            QuarantineAndRecover("The statistics cannot be read, and new ones begin: " + failure.Message);
            return null;
        }
    }
}
