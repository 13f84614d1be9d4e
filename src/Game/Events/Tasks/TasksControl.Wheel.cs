using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The wheel that a full day of tasks turns.</content>
public sealed partial class TasksControl
{
    private const int VideoSpin = 2;

    public static int SpinsLeft => Today.GetData(StrConst.ActivityWheelTime);

    public static bool CanSpin => SpinsLeft > 0 && ActivityPoints >= PointsOfWheel;

    /// <summary>Whether a video still brings another turn today.</summary>
    public static bool CanEarnSpin => ConfigMgr.Instance.constSettingConfig.ActivityRollSwitch == VideoSpin && Today.GetData(StrConst.ActivityWheelADTime) == 1;

    /// <summary>Uses a turn. What it draws is the player's from now on, and waits to be shown.</summary>
    /// <returns>The place that was drawn, or nothing if the wheel doesn't turn.</returns>
    public int? Spin()
    {
        if (!CanSpin || DrawPrize(ActivityWheelDictionary.GetParamList()) is not { } place)
            return null;
        Today.AddData(StrConst.ActivityWheelTime, -1);
        if (SpinsLeft == 0)
            MarkBoxTaken(PlaceOfWheel);
        var prize = ActivityWheelDictionary.GetParamList()[place];
        TempDataManager.Instance.AddTempPackages(new UserItemData(prize.RId, prize.RNum));
        TempDataManager.Instance.KeepFor<ActivityWheelUI>();
        RedDotCtr.I.NotifyAll(RedDotType.ActivityWheel);
        RefreshTasksUI();
        return place;
    }

    /// <summary>A video has brought another turn.</summary>
    public void EarnSpin()
    {
        if (!CanEarnSpin)
            return;
        Today.AddData(StrConst.ActivityWheelTime, 1);
        Today.SetData(StrConst.ActivityWheelADTime, 0);
        Today.SetData(StrConst.DailyActivityStatePrefix + PlaceOfWheel, 0);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityWheel);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityLevel);
        RefreshTasksUI();
    }

    private static int? DrawPrize(List<ActivityWheel> prizes)
    {
        var all = prizes.Sum(static prize => prize.RWeight);
        if (all <= 0)
            return null;
        var rest = RandomHelper.Random(1, all);
        return prizes.FindIndex(prize => (rest -= prize.RWeight) <= 0);
    }
}
