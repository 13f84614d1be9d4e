namespace Proj_pavik.UI.MainMenu;

/// <summary>Shown when the player has fallen, but leads by points. The match goes on until it is clear whether the opponent reaches that score.</summary>
public sealed class PvpWaitingSettleUI : UIOrderBase
{
    public PvpWaitingSettleUI() => Weight = 20;

    protected override void Awake()
    {
        base.Awake();
        UIModule.GetUI<BattlePlayerStateUI>()?.SetUIShow(false);
    }
}
