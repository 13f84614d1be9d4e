using System.Globalization;

namespace VexaSDK;

/// <summary>One system permission, and the conditions under which the player is asked for it.</summary>
public abstract class PermissionRequest
{
    private int needOpenUICount = 2;
    private float needGameTimes = 60;

    /// <summary>The priority of this permission. If several permissions are due, the player is only asked for the one with the highest priority.</summary>
    public abstract int Priority { get; }

    /// <summary>Whether the player has to be asked at all.</summary>
    protected bool isNeedRequestPermission { get; init; }

    /// <param name="entries">How often the home screen has been opened.</param>
    /// <param name="gameTime">Seconds since the start.</param>
    public virtual bool CheckCondition(int entries, float gameTime) => isNeedRequestPermission && entries >= needOpenUICount && gameTime >= needGameTimes;

    public abstract void RequestPermission();

    /// <summary>Called when the player wants to give the permission without having been asked.</summary>
    public virtual void ActivelyRequestPermission() { }

    /// <summary>Lets the game ask for the permission as soon as the home screen opens for the first time.</summary>
    protected void AllowImmediateRequest()
    {
        needOpenUICount = 1;
        needGameTimes = 0;
    }

    /// <summary>Reads from a text when the player may be asked: "3_120" means after 3 visits of the home screen and 120 seconds.</summary>
    protected bool ParsingParams(string text)
    {
        if (text.Split('_') is [var visits, var seconds]
            && int.TryParse(visits, CultureInfo.InvariantCulture, out var count)
            && float.TryParse(seconds, NumberStyles.Float, CultureInfo.InvariantCulture, out var time))
        {
            needOpenUICount = count;
            needGameTimes = time;
            return true;
        }

        CLog.SDKLog($"解析[{text}]参数失败，参数格式错误=");
        return false;
    }
}
