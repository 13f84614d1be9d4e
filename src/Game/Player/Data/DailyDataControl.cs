namespace Proj_pavik;

/// <summary>Daily values of several features, such as whether today's free box was taken. <see cref="DailyDataManager"/> stores them.</summary>
public sealed class DailyDataControl : RichControlBase<DailyDataControl>
{
    private static DailyDataManager Store => DailyDataManager.Instance;

    public int GetData(string key) => Store.GetData(key);

    public void SetData(string key, int value)
    {
        TimerResets.LogIfResetRowMissing(key);
        Store.SetData(key, value);
    }

    public void AddData(string key, int amount)
    {
        TimerResets.LogIfResetRowMissing(key);
        Store.AddData(key, amount);
    }

    public bool ConsumeData(string key) => Store.ConsumeData(key);

    public long GetTimeSpan(string key) => Store.GetTimeSpan(key);

    public void SetTimeSpan(string key, long time) => Store.SetTimeSpan(key, time);

    /// <summary>Returns a saved time. One in the future was saved while the device's clock was ahead, and is replaced by the present time.</summary>
    /// <param name="now">The present time in the same precision as the saved one, for instance only the day.</param>
    public long GetTimeCappedAtNow(string key, long now)
    {
        var time = GetTimeSpan(key);
        // A time in the future may also be right, if the device's clock is behind now. Only the server's time can tell.
        if (time <= now || ServerControl.GetCorrectedLocalTime() is not { } latest || time <= now + latest - ServerControl.GetServerTimeLocal())
            return time;
        SetTimeSpan(key, now);
        return now;
    }

    public int GetDailyQuestCount(string key) => Store.GetDailyQuestCount(key);

    public bool GetLargeBoxFree() => IsBoxFree(StrConst.IsLargeBoxFree);

    public void SetLargeBoxFree(bool isFree) => SetBoxFree(StrConst.IsLargeBoxFree, isFree);

    public bool GetSmallBoxFree() => IsBoxFree(StrConst.IsSmallBoxFree);

    public void SetSmallBoxFree(bool isFree) => SetBoxFree(StrConst.IsSmallBoxFree, isFree);

    /// <summary>Whether the player can open an equipment box for free today; false for other boxes, and before the mission that unlocks the box.</summary>
    public bool GetEpBoxFree(SupplyType box)
        => GetFreeBoxKey(box) is { } key && IsBoxFree(key) && SupplyInfoDictionary.Contain((int)box)
            && PlayDataManager.Instance.CheckPassWithUnlock(SupplyInfoDictionary.GetParam((int)box)!.limitLevel, showMessage: false);

    public void SetEpBoxFree(SupplyType box, bool isFree)
    {
        if (GetFreeBoxKey(box) is { } key)
            SetBoxFree(key, isFree);
    }

    /// <summary>Whether the shop has already chosen the daily goods that it offers at present.</summary>
    public bool GetHasReset() => GetData(StrConst.HasResetDailySource) == 1;

    public void SetHasReset(bool hasReset) => SetData(StrConst.HasResetDailySource, hasReset ? 1 : 0);

    /// <summary>Whether a surprise gift is active. All even ids share one saved value, all odd ids another.</summary>
    public bool GetLTGiftPackHasSet(int id) => GetData(GetGiftPackKey(id)) == 1;

    public void SetLTGiftPackHasSet(int id, int value) => SetData(GetGiftPackKey(id), value);

    /// <summary>Returns the ids of the active surprise gifts. The game uses only the id 0.</summary>
    public List<int> GetLTGiftPackIndex() => GetLTGiftPackHasSet(0) ? [0] : [];

    private static string? GetFreeBoxKey(SupplyType box) => box switch
    {
        SupplyType.EquipmentBoxSmall => StrConst.IsEBoxSmallFree,
        SupplyType.EquipmentBoxMiddle => StrConst.IsEBoxMiddleFree,
        SupplyType.EquipmentBoxLarge => StrConst.IsEBoxLargeFree,
        _ => null,
    };

    private static string GetGiftPackKey(int id) => StrConst.LTGiftPackHasSet + id % 2;

    // 0 means that the box is free, so a box without a saved value is free, too.
    private bool IsBoxFree(string key) => GetData(key) == 0;

    private void SetBoxFree(string key, bool isFree) => SetData(key, isFree ? 0 : 1);
}
