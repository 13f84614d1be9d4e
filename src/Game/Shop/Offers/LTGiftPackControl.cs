using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Surprise gifts: certain actions may bring one, at most two a day and one at a time. The player can open it at home for a limited time.</summary>
public sealed class LTGiftPackControl : RichControlBase<LTGiftPackControl>
{
    private const int OnlyPackId = 0;
    private const int MaxUnsetWeight = 9;

    private readonly List<LTGiftPack> giftPacks = [];

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static CountdownControl CountdownControl => CountdownControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_LTGiftPackTimer,
            static args => I.LTGiftPackOver(int.Parse(args.Read<string>(0, MyGlobalEventType.CD_LTGiftPackTimer)!)));
        RegListener(MyGlobalEventType.UserData_PlayEvent, static args => I.OnPlayEvent(args.Read<PlayEvent>(0, MyGlobalEventType.UserData_PlayEvent)));
    }

    public override void InitAfterLogin()
    {
        giftPacks.Clear();
        foreach (var pair in Constants.LTWeightBase.Chunk(2))
            if (Math.Abs(PlayDataControl.GetData(GetWeightKey(pair[0]))) <= MaxUnsetWeight)
                PlayDataControl.SetData(GetWeightKey(pair[0]), pair[1]);
        foreach (var id in DailyDataControl.GetLTGiftPackIndex())
            RestoreGiftPack(id);
        SwitchListener(true);
    }

    /// <summary>The gift in that place; null if there is none.</summary>
    public LTGiftPack? GetGiftPackByID(int id) => giftPacks.Find(pack => pack.Id == id);

    /// <summary>Removes the gift if all its rewards are taken.</summary>
    public void CheckGiftPackContent(int id)
    {
        if (GetGiftPackByID(id) is not { AreAllRewardsObtained: true } pack)
            return;
        CountdownControl.RemoveCDData(GetCountdownKey(id));
        DailyDataControl.SetTimeSpan(StrConst.LTGiftPackLeftTimePrefix + id, 0);
        RemoveGiftPack(pack);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.LTGiftPackage, $"{id}");
    }

    /// <summary>Updates the gift's window, if it is open.</summary>
    public void FreshGiftPack()
    {
        if (UIModule.GetUI<LTGiftPackUI>() is { isInstance: true } window)
            window.SetSomething();
    }

    public void ShowLTGiftPack(int id) => UIModule.Show<LTGiftPackUI>(id);

    /// <summary>Creates a gift that the player has got, with random rewards, and starts its countdown.</summary>
    public void SpawnLTGiftPack(int id)
    {
        giftPacks.RemoveAll(earlier => earlier.Id == id);
        var rows = LTRewardDetailDictionary.GetParamList().FindAll(static row => IsRewardAvailable(row));
        var rewards = Constants.LTGiftPart.Chunk(2).SelectMany(part => RandomRewardsByWeight(part[1], rows.FindAll(row => row.purchaseType == part[0])));
        var end = CountdownManager.UnitTime + Constants.LTGiftPackTime;
        var pack = new LTGiftPack(id);
        pack.SavePack(Utils_Random.ShuffleList([.. rewards]), end, Constants.LTGiftFreeNum);
        // An earlier gift may have left its countdown, which RegisterCDData wouldn't replace.
        CountdownControl.RemoveCDData(GetCountdownKey(id));
        CountdownControl.RegisterCDData(GetCountdownKey(id), end, MyGlobalEventType.CD_LTGiftPackTimer, [$"{id}"]);
        giftPacks.Add(pack);
        DailyDataControl.SetLTGiftPackHasSet(id, 1);
    }

    /// <summary>The name of the countdown to the end of the gift in that place.</summary>
    internal static string GetCountdownKey(int id) => MyGlobalEventType.CD_LTGifyPackTimerPrefix + id;

    private static string GetWeightKey(int kind) => StrConst.LTGiftPackSpawnPrefix + kind;

    private static bool IsRewardAvailable(LTRewardDetail row)
        => (row.minLimit == -1 || PlayDataManager.Instance.CheckPassWithUnlock(row.minLimit, showMessage: false))
            && (row.maxLimit == -1 || !PlayDataManager.Instance.CheckPassWithUnlock(row.maxLimit, showMessage: false));

    // The kind of an event that can bring a gift; 0 for all others.
    private static int GetGiftKind(PlayEvent play) => play switch
    {
        PlayEvent.P_M1 or PlayEvent.P_M_P_ or PlayEvent.P_InfinityMission_Pass_ or PlayEvent.P_InfinityMission_Play_
            or PlayEvent.P_BossChallenge_Pass_ or PlayEvent.P_BossChallenge_Play_ => 1,
        PlayEvent.A_Ship_Level_ or PlayEvent.A_Ship_Star_ => 2,
        PlayEvent.A_WingmanLevel_ => 3,
        PlayEvent.A_Solt_UpLevel_ => 4,
        PlayEvent.A_Equipment_Mix => 5,
        _ => 0,
    };

    private void RestoreGiftPack(int id)
    {
        // The gift's countdown may have ended before this controller listened, and the gift would then block all later ones.
        if (!CountdownControl.CheckCDExist(GetCountdownKey(id)))
        {
            DailyDataControl.SetLTGiftPackHasSet(id, 0);
            return;
        }

        giftPacks.Add(new LTGiftPack(id));
        CheckGiftPackContent(id);
    }

    private void OnPlayEvent(PlayEvent play)
    {
        if (GetGiftKind(play) is not 0 and var kind && PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.LTGiftPackUI, showMessage: false)
            && DailyDataControl.GetData(StrConst.LTDailyTimes) >= 1 && !DailyDataControl.GetLTGiftPackHasSet(OnlyPackId))
            RollForGiftPack(kind);
    }

    // Each event that brings no gift makes a gift at the next event more likely.
    private void RollForGiftPack(int kind)
    {
        var weight = PlayDataControl.GetData(GetWeightKey(kind));
        if (Utils_Random.GetRandom(0, 99) >= weight / 10)
        {
            PlayDataControl.SetData(GetWeightKey(kind), (int)(weight * Constants.LTWeightFactor));
            return;
        }

        SetLTGiftPack(OnlyPackId, kind);
        PlayDataControl.SetData(GetWeightKey(kind), Constants.LTWeightBase.Chunk(2).First(pair => pair[0] == kind)[1]);
    }

    private static void SetLTGiftPack(int id, int kind)
    {
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivtyUnlock, ActivityType.LTGiftPackage, $"{kind}", "");
        DailyDataControl.AddData(StrConst.LTDailyTimes, -1);
        PlayDataControl.SetData(StrConst.LTGiftPackFirstShowPrefix + id, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    // Rewards that another gift already has are drawn only if there are no others.
    private IEnumerable<int> RandomRewardsByWeight(int count, List<LTRewardDetail> candidates)
    {
        if (candidates.Count == 0)
            return Enumerable.Repeat(1, count);
        var held = giftPacks.SelectMany(static pack => pack.RewardIds).ToHashSet();
        var free = candidates.FindAll(row => !held.Contains(row.id));
        var drawn = free.Count > 0 ? free : candidates;
        var total = drawn.Sum(static row => row.packWeight);
        return Enumerable.Range(0, count).Select(_ => drawn.MaxBy(row => row.packWeight + Utils_Random.GetRandom(1, total))!.id);
    }

    private void LTGiftPackOver(int id)
    {
        DailyDataControl.SetLTGiftPackHasSet(id, 0);
        if (GetGiftPackByID(id) is { } pack)
            RemoveGiftPack(pack);
    }

    private void RemoveGiftPack(LTGiftPack pack)
    {
        DailyDataControl.SetLTGiftPackHasSet(pack.Id, 0);
        giftPacks.Remove(pack);
        UIModule.Close<LTGiftPackUI>();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
