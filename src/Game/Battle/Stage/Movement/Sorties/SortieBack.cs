namespace Proj_pavik;

/// <summary>Lets an enemy charge at the player, and then come back to its place in the team.</summary>
public sealed class SortieBack : Component
{
    private ShipView_Enemy enemyShip = null!;
    private CommonSortieState sortieState = null!;
    private float backSpeed;

    public void InitSortie(ShipView_Enemy ship, MoveEnemy slot, float dashSpeed, float backSpeed, int warnLineId)
    {
        this.enemyShip = ship;
        this.backSpeed = backSpeed;
        slot.StartSortie();
        sortieState = new CommonSortieState(ship, dashSpeed, warnLineId, comesBack: true);
    }

    protected override void OnFrame()
    {
        sortieState.Refresh(Time.Delta);
        if (!sortieState.IsOver)
            return;

        // In the meantime, the team may have given the ship another place, so its present place is used.
        enemyShip.m_moveEnemy?.BackToMove(backSpeed);
        Destroy();
    }

    protected override void OnDisabled()
    {
        sortieState.End();
        Destroy();
    }
}
