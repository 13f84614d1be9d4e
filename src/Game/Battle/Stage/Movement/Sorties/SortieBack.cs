namespace Proj_pavik;

/// <summary>Lets a ship charge at the player and come back to its place.</summary>
public sealed class SortieBack : Component
{
    private ShipView_Enemy ship = null!;
    private CommonSortieState flight = null!;
    private float backSpeed;

    public void InitSortie(ShipView_Enemy ship, MoveEnemy slot, float dashSpeed, float backSpeed, int warnLineId)
    {
        (this.ship, this.backSpeed) = (ship, backSpeed);
        slot.SendOut();
        flight = new CommonSortieState(ship, dashSpeed, warnLineId, comesBack: true);
    }

    protected override void OnFrame()
    {
        flight.Refresh(Time.Delta);
        if (!flight.IsOver)
            return;

        // Its team may have given it another place meanwhile.
        ship.m_moveEnemy?.BackToMove(backSpeed);
        Destroy();
    }

    protected override void OnDisabled()
    {
        flight.End();
        Destroy();
    }
}
