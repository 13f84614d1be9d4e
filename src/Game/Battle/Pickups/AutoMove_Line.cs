namespace Proj_pavik;

/// <summary>A piece of gold. It flies straight to the player after <see cref="SetMoveData"/> has released it.</summary>
public sealed class AutoMove_Line : AutoMove
{
    /// <summary>If a step is shorter than this, the gold has arrived.</summary>
    private const float ArrivalTolerance = 0.1f;

    private bool ableMove;

    protected override int AttractionAcceleration => Constants.GoldAttractSpeed;

    /// <param name="direction">The direction in which the gold was thrown; it is ignored.</param>
    public void SetMoveData(bool isReleased, Vector3 direction) => ableMove = isReleased;

    // Unlike the base class, does not load a row of BattleItem, because a pickup without a row counts as gold.
    protected override void OnStarted() { }

    protected override void OnFrame()
    {
        // During a pause, the gold does not move, and would therefore seem to have arrived.
        if (!ableMove || Time.Delta == 0)
            return;
        UpdateLifetime();
        if (!IsPlayerAlive)
        {
            var place = Transform.Position;
            var field = GlobalConstData.MoveRectSize;
            if (Math.Abs(place.X) > field.X || place.Y < -field.Y)
                SceneObject.Destroy();
        }
        else if (FlyTowardsPlayer() < ArrivalTolerance && TryCollect())
        {
            StageConstData.BattleGoldNum++;
            SceneObject.Destroy();
        }
    }
}
