using System.Text.Json;

namespace VexaSDK;

/// <summary>The table with the settings of all buttons for rewarded videos.</summary>
public static class VideoBtnManager
{
    private const string TableName = "VideoBtnConfig";

    private static Dictionary<int, VideoBtnData>? buttonDataById;

    /// <summary>Reads the table. A game calls this while it is loading other things, so that the first button does not cause a delay later.</summary>
    public static void PreloadTable() => buttonDataById ??= LoadVideoBtnConfig();

    /// <summary>Returns the row of a button. If there is no such row, the result is null, and this is logged.</summary>
    public static VideoBtnData? GetVideoBtnData(int id)
    {
        PreloadTable();
        if (buttonDataById?.GetValueOrDefault(id) is { } row)
            return row;
        CLog.ReleaseLog($"未找到视频按钮数据===[{id}]");
        return null;
    }

    /// <summary>Replaces the table by these rows.</summary>
    public static void SetVideoBtnData(Dictionary<int, VideoBtnData> newRows) => buttonDataById = newRows;

    /// <summary>Forgets the table, so that the next access reads it again.</summary>
    public static void ResetInit() => buttonDataById = null;

    private static Dictionary<int, VideoBtnData>? LoadVideoBtnConfig()
    {
        if (!ContentLoader.Current.IsConfigurationReady)
        {
            CLog.Error("videoBtn:配置文件AB资源为null");
            return null;
        }

        CLog.Log("videoBtn:读取视频按钮数据");
        var read = new Dictionary<int, VideoBtnData>();
        foreach (var row in ReadRows())
            if (!read.TryAdd(row.id, row))
                CLog.Error($"表[视频表]中有相同键({row.id})");
        return read;
    }

    private static List<VideoBtnData> ReadRows()
    {
        try
        {
            return ConfigRead.readConfigListByName<VideoBtnData>(TableName) ?? [];
        }
        catch (JsonException failure)
        {
            CLog.Error($"The game cannot read '{TableName}', so it offers nothing for videos: {failure.Message}");
            return [];
        }
    }
}
