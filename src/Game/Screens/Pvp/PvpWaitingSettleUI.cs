namespace Proj_pavik.UI.MainMenu;

/// <summary>The player has fallen with the higher score, and waits whether the opponent reaches it.</summary>
public sealed class PvpWaitingSettleUI : UIOrderBase
{
    public PvpWaitingSettleUI() => Weight = 20;

    protected override void Awake()
    {
        base.Awake();
        Module.GetUI<BattlePlayerStateUI>()?.SetUIShow(false);
    }
}
