namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows a timed reward and how long it takes. Opened with the id of its <see cref="ExploreCDReward"/> and the slot of the reward.</summary>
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
