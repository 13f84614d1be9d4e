namespace Proj_pavik.UI.MainMenu;

/// <summary>Where ranked battles begin.</summary>
[StandIn("player versus player")]
public sealed class PvpMainUI : UIOrderBase
{
    /// <summary>The support items that come along.</summary>
    public List<int> GetAllUseItem() => [];

    public void RefreshPlayBtn() { }

    public void RefreshSupplyBoxReward() { }
}
