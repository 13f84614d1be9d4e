namespace Proj_pavik;

/// <summary>What belongs to a day, for the features that count by it.</summary>
public sealed class DailyDataControl : RichControlBase<DailyDataControl>
{
    private static DailyDataManager Store => DailyDataManager.Instance;

    public int GetData(string key) => Store.GetData(key);

    public void SetData(string key, int value)
    {
        TimerResets.Demand(key);
        Store.SetData(key, value);
    }

    public void AddData(string key, int amount)
    {
        TimerResets.Demand(key);
        Store.AddData(key, amount);
    }

    public bool ConsumeData(string key) => Store.ConsumeData(key);

    public long GetTimeSpan(string key) => Store.GetTimeSpan(key);

    public void SetTimeSpan(string key, long time) => Store.SetTimeSpan(key, time);

    /// <summary>A time that lies behind the player. One that does not comes from a clock that was ahead, and becomes now.</summary>
    /// <param name="now">By the clock that sets this time: the second, or whatever else of the present is kept.</param>
    public long GetPastTime(string key, long now)
    {
        var time = GetTimeSpan(key);
        // The device's clock may be behind instead.
        if (time <= now || ServerControl.GetLatestTimeLocal() is not { } latest || time <= now + latest - ServerControl.GetServerTimeLocal())
            return time;
        SetTimeSpan(key, now);
        return now;
    }

    public int GetDailyQuestCount(string key) => Store.GetDailyQuestCount(key);

    public bool GetLargeBoxFree() => IsFree(StrConst.IsLargeBoxFree);

    public void SetLargeBoxFree(bool isFree) => SetFree(StrConst.IsLargeBoxFree, isFree);

    public bool GetSmallBoxFree() => IsFree(StrConst.IsSmallBoxFree);

    public void SetSmallBoxFree(bool isFree) => SetFree(StrConst.IsSmallBoxFree, isFree);

    /// <summary>Only the boxes for equipment can be free, and only to players who are far enough.</summary>
    public bool GetEpBoxFree(SupplyType box)
        => GetEpBoxKey(box) is { } key && IsFree(key) && SupplyInfoDictionary.Contain((int)box)
            && PlayDataManager.Instance.CheckPassWithUnlock(SupplyInfoDictionary.GetParam((int)box)!.limitLevel, showMessage: false);

    public void SetEpBoxFree(SupplyType box, bool isFree)
    {
        if (GetEpBoxKey(box) is { } key)
            SetFree(key, isFree);
    }

    /// <summary>Whether the shop has changed its daily goods.</summary>
    public bool GetHasReset() => GetData(StrConst.HasResetDailySource) == 1;

    public void SetHasReset(bool hasReset) => SetData(StrConst.HasResetDailySource, hasReset ? 1 : 0);

    /// <summary>Two kinds of packs take turns.</summary>
    public bool GetLTGiftPackHasSet(int id) => GetData(GetGiftPackKey(id)) == 1;

    public void SetLTGiftPackHasSet(int id, int value) => SetData(GetGiftPackKey(id), value);

    /// <summary>The places whose pack has come today; only the first one counts.</summary>
    public List<int> GetLTGiftPackIndex() => GetLTGiftPackHasSet(0) ? [0] : [];

    private static string? GetEpBoxKey(SupplyType box) => box switch
    {
        SupplyType.EquipmentBoxSmall => StrConst.IsEBoxSmallFree,
        SupplyType.EquipmentBoxMiddle => StrConst.IsEBoxMiddleFree,
        SupplyType.EquipmentBoxLarge => StrConst.IsEBoxLargeFree,
        _ => null,
    };

    private static string GetGiftPackKey(int id) => StrConst.LTGiftPackHasSet + id % 2;

    // Stored the other way round, so that a box of which nothing is known is free.
    private bool IsFree(string key) => GetData(key) == 0;

    private void SetFree(string key, bool isFree) => SetData(key, isFree ? 0 : 1);
}
