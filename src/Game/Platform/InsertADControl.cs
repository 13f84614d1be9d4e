using System.Globalization;

namespace Proj_pavik;

/// <summary>Shows advertisements before or after battles, or between tabs at home, where the platform's online parameters ask for them.</summary>
public sealed class InsertADControl : RichControlBase<InsertADControl>
{
    private const string OnlineParameterName = "InsertPoint1";
    private const string WinsSinceAdKey = "Insert_Pass";
    private const string LastAdTimeKey = "LastADTime";
    private const string AdCountKey = "InsertTime";
    private const int DefaultIntervalSeconds = 180;

    // The first advertisement comes after this mission at the earliest.
    private const int FirstAdMissionId = 1005;

    private bool showsAdAfterWins;
    private bool showsAdBetweenTabs;
    private bool showsAdBeforeBattles;
    private int minIntervalSeconds = DefaultIntervalSeconds;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static int Now => (int)DateTools.GetCurrentTotalSecond_Long();

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.UserData_PlayEvent, CountADEvent);
        RegListener(MyGlobalEventType.OnModel_Settle, CountPassEvent);
        SwitchListener(true);
        DebugCostomControl.AddFunction("播放插屏", static _ => PlayInsert());
    }

    public override void InitAfterLogin()
    {
        var told = (AppInfoManager.Instance.GetOnlineConfigParams(OnlineParameterName) ?? "").Split('_');
        showsAdAfterWins = IsOn(0);
        showsAdBetweenTabs = IsOn(1);
        showsAdBeforeBattles = IsOn(3);
        minIntervalSeconds = int.TryParse(told.ElementAtOrDefault(2), CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
            ? seconds
            : DefaultIntervalSeconds;
        if (showsAdBetweenTabs)
            PlayDataControl.SetData(LastAdTimeKey, Now);

        bool IsOn(int place) => told.ElementAtOrDefault(place) == "1";
    }

    /// <summary>May show an advertisement after a battle that the player has won.</summary>
    public void CheckPassInsert(int stageId)
    {
        if (!showsAdAfterWins || stageId < FirstAdMissionId)
            return;
        var isFirst = PlayDataControl.GetData(StrConst.FirstInsert) == 0;
        if (stageId == FirstAdMissionId)
        {
            // Players who have bought something and have already seen an advertisement today don't get this one.
            if (!isFirst || (PlayDataControl.GetData(StrConst.PurchaseCount) > 0 && DailyDataControl.GetData(StrConst.CD_InsertAD) > 0))
                return;
        }
        else if (PlayDataControl.GetData(WinsSinceAdKey) < 1)
        {
            return;
        }

        PlayDataControl.SetData(StrConst.FirstInsert, 1);
        PlayInsert();
    }

    /// <summary>May show an advertisement when the player changes tabs.</summary>
    public void CheckUISwitch()
    {
        if (showsAdBetweenTabs && PlayDataControl.GetData(StrConst.FirstInsert) > 0 && Now - PlayDataControl.GetData(LastAdTimeKey) > minIntervalSeconds)
            PlayInsert();
    }

    /// <summary>May show an advertisement before a battle.</summary>
    public void CheckEnterBattle(int stageId)
    {
        if (showsAdBeforeBattles && stageId > FirstAdMissionId)
            PlayInsert();
    }

    private static void PlayInsert()
    {
        if (UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0)
            return;
        PlayDataControl.AddData(AdCountKey, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Insert, 1, 1);
        AdsManager.Instance.ShowInterst(IsPauseGame: true);
    }

    // Videos for gifts count as well, so that no advertisement follows directly after one.
    private static void CountADEvent(object?[]? args)
    {
        if (args is not [PlayEvent.A_AD_Watch or PlayEvent.A_AD_Insert, ..])
            return;
        DailyDataControl.AddData(StrConst.CD_InsertAD, 1);
        PlayDataControl.SetData(WinsSinceAdKey, 0);
        PlayDataControl.SetData(LastAdTimeKey, Now);
    }

    private void CountPassEvent(object?[]? args)
    {
        if (args is not [1, ..])
            return;
        PlayDataControl.AddData(WinsSinceAdKey, 1);
        CheckPassInsert(StageConstData.C_Stage?.id ?? 0);
    }
}
