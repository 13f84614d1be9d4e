using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The wheel of prizes, which the player can turn once the day's tasks have brought enough points.</content>
public sealed partial class TasksControl
{
    private const int VideoSpinMode = 2;

    public static int SpinsLeft => DailyDataManager.GetData(StrConst.ActivityWheelTime);

    public static bool CanSpin => SpinsLeft > 0 && ActivityPoints >= RequiredWheelPoints;

    /// <summary>Whether the player can still get another turn today by watching a video.</summary>
    public static bool CanEarnVideoSpin
        => ConfigMgr.Instance.constSettingConfig.ActivityRollSwitch == VideoSpinMode && DailyDataManager.GetData(StrConst.ActivityWheelADTime) == 1;

    /// <summary>Uses a turn and draws a prize. The prize is added to the waiting rewards at once, and shown later.</summary>
    /// <returns>The position of the drawn prize; null if the player can't turn the wheel.</returns>
    public int? Spin()
    {
        if (!CanSpin || DrawPrizeIndex(ActivityWheelDictionary.GetParamList()) is not { } place)
            return null;
        DailyDataManager.AddData(StrConst.ActivityWheelTime, -1);
        if (SpinsLeft == 0)
            MarkBoxClaimed(WheelBoxIndex);
        var prize = ActivityWheelDictionary.GetParamList()[place];
        TempDataManager.Instance.AddTempPackages(new UserItemData(prize.RId, prize.RNum));
        TempDataManager.Instance.ReserveFor<ActivityWheelUI>();
        RedDotCtr.I.NotifyAll(RedDotType.ActivityWheel);
        RefreshTasksUI();
        return place;
    }

    /// <summary>Adds a turn, because the player has watched a video.</summary>
    public void AddVideoSpin()
    {
        if (!CanEarnVideoSpin)
            return;
        DailyDataManager.AddData(StrConst.ActivityWheelTime, 1);
        DailyDataManager.SetData(StrConst.ActivityWheelADTime, 0);
        DailyDataManager.SetData(StrConst.DailyActivityStatePrefix + WheelBoxIndex, 0);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityWheel);
        RedDotCtr.I.NotifyAll(RedDotType.ActivityLevel);
        RefreshTasksUI();
    }

    private static int? DrawPrizeIndex(List<ActivityWheel> prizes)
    {
        var all = prizes.Sum(static prize => prize.RWeight);
        if (all <= 0)
            return null;
        var rest = RandomHelper.Random(1, all);
        var place = 0;
        while (rest > prizes[place].RWeight)
        {
            rest -= prizes[place].RWeight;
            place++;
        }

        return place;
    }
}
