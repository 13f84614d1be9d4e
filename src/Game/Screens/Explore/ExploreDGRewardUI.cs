namespace Proj_pavik.UI.MainMenu;

/// <summary>What a delivery brings, and how far it has to go. Opened with the event's id, the reward's slot and the distance.</summary>
public sealed class ExploreDGRewardUI : UIOrderBase
{
    public ExploreDGRewardUI() => Weight = 65;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Image").AddClick(CloseSelf);
        Cells<BoxRewardItem>("Content_Reward", "BoxRewardItem").Show(ExploreSystemControl.EventOnGoingCtrl.GetCDBoxReward(GetArg<int>(1)), isTaken: false);
        Get<Text>("Text_Target").Content = LangText.GetText("ExGoodsName21") + ":";
        Get<Text>("Text_coord").Content = $"{GetArg<int>(2)}km";
        if (ExEventDictionary.GetParam(GetArg<int>(0)) is { } row)
            new Speaker(this).Show(row.npcID, row.Des, row.uiTip);
    }
}
