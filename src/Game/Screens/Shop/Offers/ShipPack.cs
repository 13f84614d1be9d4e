/*
 * Draws the ship whose id comes first in the pack's ExtraInfo, and starts a trial battle from the
 * first two entries when the try button is clicked.
 */
namespace Proj_pavik;

/// <summary>A condition pack with a ship, which the player can fly on trial before buying it.</summary>
public sealed class ShipPack : ConPackContent
{
    public LargeDrawing Drawing = null!;
    public Button TryButton = null!;

    public override void RefreshItem()
    {
        base.RefreshItem();
        // If the entry or either lookup is missing, Show isn't called and the drawing keeps its
        // previous state.
        if (PackConfig.ExtraInfo is [var id, ..] && PlayerShipDictionary.GetParam(id) is { } ship && ShipShowDataDictionary.GetParam(ship.ShipID) is { } look)
            Drawing.Show(look, ship.Star);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TryButton.AddClick(EnterTrialBattle);
    }

    private void EnterTrialBattle()
    {
        if (PackConfig.ExtraInfo is not [var ship, var stage, ..])
            return;
        Window?.EnterTrial();
        HomeControl.I.EnterBattle(stage, [ship], [0], [], BattleMode.TrialMode, UIEnum.ConPackUI, null, null);
    }
}
