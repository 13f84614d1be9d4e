namespace Proj_pavik;

/// <summary>Everything that is due at some time, and the resets of days and weeks.</summary>
public sealed class CountdownManager : Singleton<CountdownManager>
{
    /// <summary>The game's clock: the seconds that a clock on the wall has shown since 1970.</summary>
    public static long UnitTime { get; private set; }

    /// <summary>Seconds played since the day's reset.</summary>
    public int OnlineTime { get; set; }

    public void OnInit(CountdownSaveData? saved, bool isNewSave) { }

    public CountdownSaveData OnSave() => new();

    public void OnRelease() { }
}
