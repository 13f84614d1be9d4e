namespace Proj_pavik;

/// <summary>The button on the home screen that leads to the race, and shows how far the player is. It is hidden while no race is held.</summary>
public sealed class ShipRaceShow : HomeEntry
{
    public Image RaceIcon = null!;
    public Text PointsText = null!;
    public KitBadge Reddot = null!;

    protected override bool IsAvailable => RaceShipControl.I.GetState() > ShipRaceState.WaitOpen;

    public override void Refresh()
    {
        base.Refresh();
        if (!IsAvailable)
            return;
        RaceIcon.SetSpriteAuto(PlayerShipControl.I.GetShipSprite(SetDataManager.Instance.GetData(GlobalConst.SetShip1)));
        PointsText.Content = LangText.GetFormat("Home_race", RaceShipControl.I.GetBotInfo()[0].point);
        Reddot.Show(RedDotCtr.I.GetBadge([RedDotType.RacePrize]) with { IsNew = RaceShipControl.I.HasRankChange });
    }

    public override void Open() => RaceShipControl.I.OpenUI();
}
