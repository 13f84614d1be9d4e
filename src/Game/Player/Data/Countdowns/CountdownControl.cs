namespace Proj_pavik;

/// <summary>Countdowns by name, for the features that wait for something.</summary>
public sealed class CountdownControl : RichControlBase<CountdownControl>
{
    public void RegisterCDData(string key, long endTime, string msgKey, string[]? msgValues) => RegisterCDData(new CDData(key, endTime, msgKey, msgValues));

    /// <summary>One that begins again after so many seconds.</summary>
    public void RegisterCDData(string key, long endTime, string msgKey, string[]? msgValues, int interval)
        => RegisterCDData(new CDData(key, endTime, msgKey, msgValues, interval));

    public void RegisterCDData(CDData countdown) { }

    public void RemoveCDData(string key) { }

    public bool CheckCDExist(string key) => false;

    /// <summary>The seconds left; 0 when there is no such countdown.</summary>
    public long GetCountdownTime(string key) => 0;

    public long GetCountdownEndTime(string key) => 0;

    /// <summary>When the point of the day or week comes next.</summary>
    public long GetNextRefreshIntegralDate(TimerBase point) => 0;
}
