namespace Proj_pavik.UI.MainMenu;

/// <summary>Where survival battles begin.</summary>
[StandIn("player versus player")]
public sealed class SurPvpMainUI : UIOrderBase
{
    /// <summary>The support items that come along.</summary>
    public List<int> GetAllUseItem() => [];
}
