using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>Military experience, which pays for the next military rank. The player gets some every few seconds, and more by using items called feats.</content>
public sealed partial class MilitaryControl
{
    private const int ExperienceItemId = 1007;
    private const int SecondsPerMinute = 60;

    /// <summary>The seconds between two gains of experience.</summary>
    private const int ExperienceGainIntervalSeconds = 5;

    /// <summary>The items called feats. Each gives as much experience as the player would get in this number of minutes.</summary>
    private static readonly (int Item, int Minutes)[] Feats = [(1071, 15), (1072, 60), (1073, 240)];

    private static long NowSeconds => DateTools.GetCurrentTotalSecond_Long();

    public static int[] FeatItemIds { get; } = Array.ConvertAll(Feats, static feat => feat.Item);

    /// <summary>The experience that the player gets per minute. It rises with the progress in the campaign.</summary>
    public static int ExperiencePerMinute => FurthestMission?.addExp ?? 0;

    private static Mission? FurthestMission => MissionDictionary.GetParam(PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal));

    /// <summary>
    /// The time at which the player last got experience; 0 before the first time.
    /// It is saved as an unsigned number of 32 bits, enough until 2106.
    /// </summary>
    private static long LastExperienceTime
    {
        get => (uint)PlayDataControl.GetData(GlobalConst.MilitaryAddExpTimestamp);
        set => PlayDataControl.SetData(GlobalConst.MilitaryAddExpTimestamp, unchecked((int)value));
    }

    public int GetCurExp() => UserItemControl.GetItemNum(ExperienceItemId);

    /// <summary>The experience that the player would have after using all feats.</summary>
    public int GetExpWithFeats() => ClampToInt(GetCurExp() + Feats.Sum(static feat => GetExperienceValue(feat.Item, UserItemControl.GetItemNum(feat.Item))));

    public void AddExp(int amount)
    {
        if (amount > 0)
            UserItemControl.AddItem(new UserItemData(ExperienceItemId, amount), ItemWayInfo.Default);
    }

    /// <summary>Uses feats, and returns their experience, which the caller has to add.</summary>
    /// <returns>The experience. If the player has too few feats, or they are worth nothing, 0; then no feat is used.</returns>
    public int TryUseFeats(int item, int count)
    {
        var worth = GetExperienceValue(item, count);
        if (worth <= 0 || !UserItemControl.IsItemEnough(item, 1))
            return 0;
        return UserItemControl.TryUseItem(ItemWayInfo.Default, item, count, showLack: true) ? ClampToInt(worth) : 0;
    }

    private static long GetExperienceValue(int item, int count)
        => (long)count * ExperiencePerMinute * Array.Find(Feats, feat => feat.Item == item).Minutes;

    private static int ClampToInt(long amount) => (int)Math.Min(amount, int.MaxValue);

    private static void OnAddExpTime()
    {
        if (!IsUnlocked || FurthestMission is not { } mission)
            return;
        var now = NowSeconds;
        // If the saved time lies in the future, the device's clock was ahead when it was saved.
        if (LastExperienceTime == 0 || LastExperienceTime > ServerControl.GetCorrectedLocalTime())
        {
            LastExperienceTime = now;
            return;
        }

        var elapsed = now - LastExperienceTime is > 0 and < ExperienceGainIntervalSeconds ? ExperienceGainIntervalSeconds : now - LastExperienceTime;
        var product = mission.addExp * elapsed;
        var gain = product > int.MaxValue ? int.MaxValue : (int)MathF.Round((float)product / SecondsPerMinute);
        // LastExperienceTime isn't changed here, so the time adds up until it is enough for one point.
        if (gain < 1)
            return;
        UserItemControl.OnlyAddItem(ExperienceItemId, gain);
        LastExperienceTime = now;
        RedDotCtr.I.NotifyAll(RedDotType.MilitaryUp);
        if (FerroxEntry.GetModule<UIModule>().GetUI<MilitaryRankUI>() is not { isInstance: true } screen)
            return;
        screen.AddExp(gain);
        screen.UpdateExp();
        screen.UpdateBottomBtn();
    }

    private void AddOfflineExp()
    {
        var now = NowSeconds;
        if (LastExperienceTime == 0 || LastExperienceTime >= now || FurthestMission is not { } mission)
            return;
        var gain = ClampToInt(mission.addExp * (now - LastExperienceTime) / SecondsPerMinute);
        if (gain < 1)
            return;
        AddExp(gain);
        LastExperienceTime = now;
    }
}
