using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>Experience: it comes with time, more of it the further the player is in the campaign, and out of feats.</content>
public sealed partial class MilitaryControl
{
    private const int ExpItem = 1007;
    private const int Minute = 60;

    /// <summary>Seconds between two gains.</summary>
    private const int Tick = 5;

    /// <summary>Feats, and the minutes that each is worth.</summary>
    private static readonly (int Item, int Minutes)[] Feats = [(1071, 15), (1072, 60), (1073, 240)];

    private static long Now => DateTools.GetCurrentTotalSecond_Long();

    public static int[] FeatItems { get; } = Array.ConvertAll(Feats, static feat => feat.Item);

    /// <summary>Experience that a minute brings: more of it the further the player is.</summary>
    public static int GrowthRate => FurthestMission?.addExp ?? 0;

    private static Mission? FurthestMission => MissionDictionary.GetParam(PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal));

    /// <summary>When time last brought experience; 0 until it begins to. The store has 32 bits for it, which last until 2106 without a sign.</summary>
    private static long LastGain
    {
        get => (uint)PlayData.GetData(GlobalConst.MilitaryAddExpTimestamp);
        set => PlayData.SetData(GlobalConst.MilitaryAddExpTimestamp, unchecked((int)value));
    }

    public int GetCurExp() => Bag.GetItemNum(ExpItem);

    /// <summary>As if all feats had been used.</summary>
    public int GetExpWithFeats() => Clamp(GetCurExp() + Feats.Sum(static feat => WorthOf(feat.Item, Bag.GetItemNum(feat.Item))));

    public void AddExp(int amount)
    {
        if (amount > 0)
            Bag.AddItem(new UserItemData(ExpItem, amount), ItemWayInfo.Default);
    }

    /// <summary>Uses feats. What they are worth is for the caller to add.</summary>
    /// <returns>0 when the player has fewer, or they are worth nothing; then none is used.</returns>
    public int TryUseFeats(int item, int count)
        => WorthOf(item, count) is > 0 and var worth && Bag.IsItemEnough(item, 1) && Bag.TryUseItem(ItemWayInfo.Default, item, count, showLack: true) ? Clamp(worth) : 0;

    private static long WorthOf(int item, int count)
        => (long)count * GrowthRate * Array.Find(Feats, feat => feat.Item == item).Minutes;

    private static int Clamp(long amount) => (int)Math.Min(amount, int.MaxValue);

    private static void OnAddExpTime()
    {
        if (!IsOpen || FurthestMission is not { } mission)
            return;
        var now = Now;
        // One to come was stamped by a clock that was ahead.
        if (LastGain == 0 || LastGain > ServerControl.GetLatestTimeLocal())
        {
            LastGain = now;
            return;
        }

        var elapsed = now - LastGain is > 0 and < Tick ? Tick : now - LastGain;
        var product = mission.addExp * elapsed;
        var gain = product > int.MaxValue ? int.MaxValue : (int)MathF.Round((float)product / Minute);
        // The time goes on counting until it is worth something.
        if (gain < 1)
            return;
        Bag.OnlyAddItem(ExpItem, gain);
        LastGain = now;
        RedDotCtr.I.NotifyAll(RedDotType.MilitaryUp);
        if (FerroxEntry.GetModule<UIModule>().GetUI<MilitaryRankUI>() is not { isInstance: true } screen)
            return;
        screen.AddExp(gain);
        screen.UpdateExp();
        screen.UpdateBottomBtn();
    }

    private void AddOfflineExp()
    {
        var now = Now;
        if (LastGain == 0 || LastGain >= now || FurthestMission is not { } mission)
            return;
        var gain = Clamp(mission.addExp * (now - LastGain) / Minute);
        if (gain < 1)
            return;
        AddExp(gain);
        LastGain = now;
    }
}
