namespace Proj_pavik.UI.MainMenu;

/// <summary>Who promised a reward, how long it takes, and what it is. Opened with the row's id (<see cref="ExploreCDReward"/>) and the reward's slot.</summary>
public sealed class ExploreCDRewardUI : UIOrderBase
{
    public ExploreCDRewardUI() => Weight = 65;

    /// <summary>A span of time in words; parts that are 0 are left out.</summary>
    internal static string WriteTime(int seconds)
    {
        var words = seconds >= 3600 ? $"{Light(seconds / 3600)} {LangText.GetText("DailyTask1")}" : "";
        if (seconds % 3600 >= 60)
            words += $" {Light(seconds % 3600 / 60)} {LangText.GetText("DailyTask2")}";
        return seconds % 60 > 0 ? words + $" {Light(seconds % 60)} {LangText.GetText("DailyTask3")}" : words;

        static string Light(int number) => $"<color=#F89F40>{number}</color>";
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Image").AddClick(CloseSelf);
        Get<Button>("btn_buy").AddClick(CloseSelf);
        Cells<BoxRewardItem>("Content_Reward", "BoxRewardItem").Show(ExploreSystemControl.EventOnGoingCtrl.GetCDBoxReward(GetArg<int>(1)), isTaken: false);
        if (ExploreCDRewardDictionary.GetParam(GetArg<int>(0)) is not { } row)
            return;
        new Speaker(this).Show(row.npcId, row.desc, row.tip);
        Get<Text>("Text_time").Content = WriteTime(row.cdTime);
    }
}
