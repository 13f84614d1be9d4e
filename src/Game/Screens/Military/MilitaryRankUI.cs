namespace Proj_pavik.UI.MainMenu;

/// <summary>The player's military rank, and the way to the next.</summary>
[StandIn("home screen")]
public sealed class MilitaryRankUI : BaseUI
{
    public void AddExp(int amount, bool isShown) { }

    public void UpdateExp() { }

    public void UpdateBottomBtn() { }
}
