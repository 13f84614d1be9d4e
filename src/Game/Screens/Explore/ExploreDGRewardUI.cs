namespace Proj_pavik.UI.MainMenu;

/// <summary>What a delivery brings, and how far it has to go. Opened with the event's id, the reward's slot and the distance.</summary>
public sealed class ExploreDGRewardUI : PromisedRewardUI
{
    protected override void Awake()
    {
        base.Awake();
        ShowPromise(GetArg<int>(1), ExEventDictionary.GetParam(GetArg<int>(0)) ?? new ExEvent());
        Get<Text>("Text_Target").Content = LangText.GetText("ExGoodsName21");
        Get<Text>("Text_coord").Content = LangText.GetFormat("Explore_Distance", GetArg<int>(2));
    }
}
