namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that shows a timed reward and how long it takes. Its arguments are the id of a row of <see cref="ExploreCDReward"/> and the slot of the reward.</summary>
public sealed class ExploreCDRewardUI : PromisedRewardUI
{
    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_buy").AddClick(CloseSelf);
        var row = ExploreCDRewardDictionary.GetParam(GetArg<int>(0)) ?? new ExploreCDReward();
        ShowPromise(GetArg<int>(1), new ExEvent { npcID = row.npcId, Des = row.desc, uiTip = row.tip });
        Get<Text>("Text_time").Content = NeedWaitBoxUI.FormatDuration(row.cdTime);
    }
}
