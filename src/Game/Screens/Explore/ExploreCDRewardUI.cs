namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward that takes time, and how long. Opened with the row's id (<see cref="ExploreCDReward"/>) and the reward's slot.</summary>
public sealed class ExploreCDRewardUI : PromisedRewardUI
{
    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_buy").AddClick(CloseSelf);
        var row = ExploreCDRewardDictionary.GetParam(GetArg<int>(0)) ?? new ExploreCDReward();
        ShowPromise(GetArg<int>(1), new ExEvent { npcID = row.npcId, Des = row.desc, uiTip = row.tip });
        Get<Text>("Text_time").Content = NeedWaitBoxUI.WriteTime(row.cdTime);
    }
}
