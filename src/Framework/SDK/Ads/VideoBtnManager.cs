using System.Text.Json;

namespace VexaSDK;

/// <summary>Knows the rows of all buttons for rewarded videos.</summary>
public static class VideoBtnManager
{
    private const string Table = "VideoBtnConfig";

    private static Dictionary<int, VideoBtnData>? rows;

    /// <summary>Reads the table where nobody is held up by it; otherwise the first button does.</summary>
    public static void Prepare() => rows ??= LoadVideoBtnConfig();

    /// <summary>Nothing, and a line in the log, for a number without a row.</summary>
    public static VideoBtnData? GetVideoBtnData(int id)
    {
        Prepare();
        if (rows?.GetValueOrDefault(id) is { } row)
            return row;
        CLog.ReleaseLog($"未找到视频按钮数据===[{id}]");
        return null;
    }

    /// <summary>These take the place of the table.</summary>
    public static void SetVideoBtnData(Dictionary<int, VideoBtnData> newRows) => rows = newRows;

    /// <summary>The table is read anew when somebody asks next.</summary>
    public static void ResetInit() => rows = null;

    private static Dictionary<int, VideoBtnData>? LoadVideoBtnConfig()
    {
        if (!LoaderFamily.Current.HasConfiguration)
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
            return ConfigRead.readConfigListByName<VideoBtnData>(Table) ?? [];
        }
        catch (JsonException failure)
        {
            CLog.Error($"'{Table}' is damaged, so nothing is offered for videos: {failure.Message}");
            return [];
        }
    }
}
