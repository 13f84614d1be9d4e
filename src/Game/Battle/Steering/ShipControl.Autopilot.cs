namespace Proj_pavik;

/// <remarks>In automatic play, the ship first flies to a fixed place, and then follows one enemy after another.</remarks>
public partial class ShipControl
{
    private const float ArrivalTolerance = 0.1f;

    /// <summary>The only ship that also flies close to the enemy that it follows.</summary>
    private const int CloseFollowShipId = 50005;

    private const float CloseFollowDistance = 25;

    private bool autoStartReached;
    private Vector2 autoStartPos;
    private ShipView_Enemy? autoTarget;

    private void InitAutoStartPosition()
    {
        if (ConfigMgr.Instance.constSettingConfig.AutoBattlePos is [var x, var y, ..])
            autoStartPos = new Vector2(x, y);
    }

    private void AutoSteer()
    {
        var place = Transform.Position;
        if (!autoStartReached)
        {
            TargetPoint = new Vector3(autoStartPos, 0);
            MoveShip();
            autoStartReached = Vector2.Distance(new Vector2(Transform.Position.X, Transform.Position.Y), autoStartPos) <= ArrivalTolerance;
            return;
        }

        if (autoTarget is null || !autoTarget.IsAlive() || autoTarget.runTimeShip is null)
            autoTarget = Stage_EnemyControl.GetAutoBattleTarget(ConfigMgr.Instance.constSettingConfig.AutoBattleRange, new Vector2(place.X, place.Y));
        if (autoTarget is null)
        {
            TargetPoint = new Vector3(autoStartPos, 0);
        }
        else
        {
            var enemy = autoTarget.GetPos();
            TargetPoint.X = enemy.X;
            if (StageDataManager.SourceShipID == CloseFollowShipId)
                TargetPoint.Y = enemy.Y - CloseFollowDistance;
        }

        MoveShip();
    }
}
