using System.Globalization;

namespace VexaSDK;

/// <summary>When the system asks the player for one permission.</summary>
public abstract class PermissionRequest
{
    private int needOpenUICount = 2;
    private float needGameTimes = 60;

    /// <summary>Of several that are due the highest comes first.</summary>
    public abstract int Priority { get; }

    /// <summary>Whether there is anything to ask for.</summary>
    protected bool isNeedRequestPermission { get; init; }

    /// <param name="entries">How often the home screen has been opened.</param>
    /// <param name="gameTime">Seconds since the start.</param>
    public virtual bool CheckCondition(int entries, float gameTime) => isNeedRequestPermission && entries >= needOpenUICount && gameTime >= needGameTimes;

    public abstract void RequestPermission();

    /// <summary>The player himself wants to allow it.</summary>
    public virtual void ActivelyRequestPermission() { }

    /// <summary>From the first visit of the home screen on.</summary>
    protected void AskAtOnce() => (needOpenUICount, needGameTimes) = (1, 0);

    /// <summary>Reads how many visits and how many seconds it takes, as "3_120".</summary>
    protected bool ParsingParams(string text)
    {
        if (text.Split('_') is [var visits, var seconds]
            && int.TryParse(visits, CultureInfo.InvariantCulture, out var count) && float.TryParse(seconds, CultureInfo.InvariantCulture, out var time))
        {
            (needOpenUICount, needGameTimes) = (count, time);
            return true;
        }

        CLog.SDKLog($"解析[{text}]参数失败，参数格式错误=");
        return false;
    }
}
