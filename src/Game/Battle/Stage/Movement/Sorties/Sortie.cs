namespace Proj_pavik;

/// <summary>Lets an enemy charge past the player and out of the field. It does not come back.</summary>
public sealed class Sortie : Component
{
    private ShipView_Enemy enemyShip = null!;
    private MoveEnemy slot = null!;
    private CommonSortieState sortieState = null!;
    private float outTime;

    /// <param name="slot">The ship's place, which has left the team and is removed together with the ship.</param>
    /// <param name="outTime">Seconds that the ship may be out of the field while it charges.</param>
    public void InitSortie(ShipView_Enemy ship, MoveEnemy slot, float dashSpeed, float outTime, int warnLineId)
    {
        this.enemyShip = ship;
        this.slot = slot;
        this.outTime = outTime;

        // The ship may still be in an attack from which it would come back. That attack ends now.
        ship.GetComponent<SortieBack>()?.Destroy();
        slot.StartSortie();
        sortieState = new CommonSortieState(ship, dashSpeed, warnLineId, comesBack: false);
    }

    protected override void OnFrame()
    {
        var elapsed = Time.Delta;
        sortieState.Refresh(elapsed);
        if (sortieState.IsOver)
            Destroy();
        else if (sortieState.State == SortieState.Charge && !slot.IsInScene())
            UpdateOutsideTimeout(elapsed);
    }

    protected override void OnDisabled()
    {
        sortieState.End();
        slot.SceneObject.Destroy();
        Destroy();
    }

    private void UpdateOutsideTimeout(float elapsed)
    {
        outTime -= elapsed;
        if (outTime < 0)
            enemyShip.AutoDestroy();
    }
}
