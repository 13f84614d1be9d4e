using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Treasure boxes of the explore mode. Each opens after its own time, in one of six places. The player's progress contains all their data.</summary>
public sealed class TreasureBoxControl : RichControlBase<TreasureBoxControl>
{
    public const int TrenchCount = 6;

    /// <summary>The item that opens a box at once.</summary>
    public const int KeyItemId = 1064;

    /// <summary>The result of <see cref="AddTreasureBox"/> if no place is free.</summary>
    public const int NoTrench = TrenchCount;

    private const int MaxGrade = 3;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    /// <summary>The id of the item for a box of this grade.</summary>
    public static int GetBoxItemId(int grade) => 10005 + grade;

    public static string GetCountdownKey(int trench) => MyGlobalEventType.CD_TreasureBoxLeftTime + trench;

    public override void DefaultListener() => RegListener(MyGlobalEventType.CD_TreasureBoxOver, OnCountdownEnded);

    public override void InitAfterLogin()
    {
        GetData();
        // Also opens places for ranks that were reached in older versions, which didn't open them.
        CheckMilitaryRank();
        SwitchListener(true);
    }

    /// <summary>Corrects wrong states in the saved data, so that the player can use every place.</summary>
    public void GetData()
    {
        if (GetBoxState(0) == TreasureBoxSlotState.Locked)
            SetBoxState(0, TreasureBoxSlotState.Empty);
        for (var trench = 0; trench < TrenchCount; trench++)
        {
            if (GetBoxState(trench) < TreasureBoxSlotState.Opening)
                continue;
            var box = PlayDataControl.GetData(StrConst.ExploreBoxid + trench);
            if (box > MaxGrade)
                PlayDataControl.SetData(StrConst.ExploreBoxid + trench, 1);
            if (GetBoxDetail(trench) is not null)
            {
                // If the countdown of a box is missing from the save, nothing would ever open the box, so it is opened now.
                if (GetBoxState(trench) == TreasureBoxSlotState.Opening && !CountdownControl.I.CheckCDExist(GetCountdownKey(trench)))
                    SetBoxState(trench, TreasureBoxSlotState.Ready);
                continue;
            }

            Log.Error($"The game removed the treasure box {box} from place {trench}, because no table has this box.");
            ClearTrench(trench);
        }
    }

    public TreasureBoxSlotState GetBoxState(int trench) => (TreasureBoxSlotState)PlayDataControl.GetData(StrConst.ExploreBoxState + trench);

    /// <summary>The box in this place; null if there is none.</summary>
    public ExploreBox? GetBoxDetail(int trench)
    {
        if (GetBoxState(trench) < TreasureBoxSlotState.Opening)
            return null;
        var box = PlayDataControl.GetData(StrConst.ExploreBoxid + trench);
        return ExploreBoxDictionary.Contain(box) ? ExploreBoxDictionary.GetParam(box) : null;
    }

    /// <summary>Whether any box is open, so that its contents can be taken.</summary>
    public bool CheckBoxClaim() => CountBoxes(TreasureBoxSlotState.Ready) > 0;

    public int CountBoxes(TreasureBoxSlotState state) => Enumerable.Range(0, TrenchCount).Count(trench => GetBoxState(trench) == state);

    /// <summary>Whether the player has a box in the bag, and a free place for it.</summary>
    public bool CanAddBox()
        => FindTrench(TreasureBoxSlotState.Empty) != NoTrench
            && Enumerable.Range(1, MaxGrade).Any(static grade => UserItemControl.I.GetItemNum(GetBoxItemId(grade)) > 0);

    /// <summary>Puts a box into the first place that is free. The caller takes the item from the bag.</summary>
    /// <returns>The place, or <see cref="NoTrench"/>.</returns>
    public int AddTreasureBox(int boxId)
    {
        var trench = FindTrench(TreasureBoxSlotState.Empty);
        if (trench == NoTrench)
        {
            EasyFunction.ShowMessage(LangText.GetText("ExBoxtips7"));
            return NoTrench;
        }

        if (ExploreBoxDictionary.GetParam(boxId) is not { } box)
            return NoTrench;
        PlayDataControl.SetData(StrConst.ExploreBoxid + trench, boxId);
        SetBoxState(trench, TreasureBoxSlotState.Opening);
        // RegisterCDData doesn't replace an existing countdown, so a countdown that an earlier box has left is removed first.
        CountdownControl.I.RemoveCDData(GetCountdownKey(trench));
        CountdownControl.I.RegisterCDData(
            GetCountdownKey(trench), CountdownManager.UnitTime + box.activity, MyGlobalEventType.CD_TreasureBoxOver, [$"{trench}"]);
        RefreshScreen();
        if (trench == TrenchCount - 1)
            EasyFunction.TryCloseView<TreasureBoxAddUI>();
        return trench;
    }

    /// <summary>Shortens the countdown of a box by a number of seconds.</summary>
    public void SpeedUp(int trench, int seconds) => CountdownControl.I.AdvanceCDData(GetCountdownKey(trench), seconds, checkOnly: false);

    /// <summary>Opens a box at once.</summary>
    public void UnlockTresureBox(int trench)
    {
        if (GetBoxDetail(trench) is null)
            return;
        CountdownControl.I.RemoveCDData(GetCountdownKey(trench));
        FinishOpeningBox(trench);
    }

    /// <summary>Gives the player the contents of an open box, and frees its place.</summary>
    public void GetBoxReward(int trench)
    {
        if (GetBoxState(trench) != TreasureBoxSlotState.Ready || GetBoxDetail(trench) is not { } box)
            return;
        // Removes the box before its rewards are added: if a save contained both, the player could take the rewards twice.
        PlayDataControl.AddData(StrConst.ExploreBoxCount + (box.type - 1), 1);
        ClearTrench(trench);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_ExploreBoxEnlock, 1, box.id);
        TempDataManager.Instance.AddTempPackages(GetRewardDetail(box), keepPending: true);
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_探索宝箱);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityReward, ActivityType.ExploreTreasureBox, "", $"{trench + 1}", $"{box.id}");
        RedDotCtr.I.NotifyAll(RedDotType.ExploreTreaureBox);
        RefreshScreen();
    }

    /// <summary>Unlocks the places that the player's military rank allows. Unlocked places stay unlocked.</summary>
    public void CheckMilitaryRank()
    {
        var rank = MilitaryControl.I.GetCurrentMilitaryId();
        for (var trench = 0; trench < TrenchCount; trench++)
            if (ExploreBoxUnockDictionary.GetParam(trench + 1) is { } row && rank >= row.MilitaryRank)
                UnlockBoxTrench(trench);
    }

    public void UnlockBoxTrench(int trench)
    {
        if (GetBoxState(trench) != TreasureBoxSlotState.Locked)
            return;
        SetBoxState(trench, TreasureBoxSlotState.Empty);
        RedDotCtr.I.NotifyAll(RedDotType.ExploreTreaureBox_canput);
        RefreshScreen();
    }

    private static List<UserItemData> GetRewardDetail(ExploreBox box)
        => [.. box.poolids.Select(UserItemControl.I.DropPoolManager.GetSinglePoolItem).Where(static item => item.ID > 0)];

    private static void SetBoxState(int trench, TreasureBoxSlotState state) => PlayDataControl.SetData(StrConst.ExploreBoxState + trench, (int)state);

    private static void ClearTrench(int trench)
    {
        PlayDataControl.SetData(StrConst.ExploreBoxid + trench, 0);
        SetBoxState(trench, TreasureBoxSlotState.Empty);
    }

    private static void RefreshScreen()
    {
        if (FerroxEntry.GetModule<UIModule>().GetUI<TreasureBoxUI>() is { isInstance: true } screen)
            screen.Refresh();
    }

    private void OnCountdownEnded(object?[]? args)
    {
        if (int.TryParse(args.Read<string>(0, MyGlobalEventType.CD_TreasureBoxOver), out var trench))
            FinishOpeningBox(trench);
    }

    private int FindTrench(TreasureBoxSlotState state) => Enumerable.Range(0, TrenchCount).FirstOrDefault(trench => GetBoxState(trench) == state, NoTrench);

    private void FinishOpeningBox(int trench)
    {
        if (GetBoxState(trench) == TreasureBoxSlotState.Opening)
            SetBoxState(trench, TreasureBoxSlotState.Ready);
        if (FerroxEntry.GetModule<UIModule>().GetUI<TreasureBoxSpeedUpUI>() is { } window && window.GetTrenchID() == trench)
            window.CloseSelf();
        RedDotCtr.I.NotifyAll(RedDotType.ExploreTreaureBox);
        RefreshScreen();
    }
}
