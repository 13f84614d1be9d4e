namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the reward for a delivery, and the distance to its target.
/// Opened with the id of the event, the slot of the reward and the distance.
/// </summary>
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
