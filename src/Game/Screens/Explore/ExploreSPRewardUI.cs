namespace Proj_pavik.UI.MainMenu;

/// <summary>What it brings to find somebody, and whom. Opened with the event's id and the reward's slot.</summary>
public sealed class ExploreSPRewardUI : UIOrderBase
{
    public ExploreSPRewardUI() => Weight = 65;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Image").AddClick(CloseSelf);
        Cells<BoxRewardItem>("Content", "BoxRewardItem").Show(ExploreSystemControl.EventOnGoingCtrl.GetCDBoxReward(GetArg<int>(1)), isTaken: false);
        if (ExEventDictionary.GetParam(GetArg<int>(0)) is not { } row)
            return;
        new Speaker(this).Show(row.npcID, row.Des, row.uiTip, tipOutlet: "EventTipText");
        var sought = ExNPCDictionary.GetParam(ExeventExtra.GetInt(row, 0))?.npcName;
        Get<Text>("text_target").Content = $"{LangText.GetText("Find")} {LangText.GetText(sought)}";
    }
}
