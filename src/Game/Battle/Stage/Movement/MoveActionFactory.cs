namespace Proj_pavik;

/// <summary>Creates the steps of enemy teams. Each kind of step has its own class.</summary>
internal static class MoveActionFactory
{
    /// <summary>Creates a step of that kind. A kind without a class of its own only waits.</summary>
    public static MoveActionBase Create(MoveActionType kind) => kind switch
    {
        MoveActionType.RectangleFormation => new RectangleFormation(),
        MoveActionType.FixedPosFormation => new FixedPosFormation(),
        MoveActionType.RandomPosFormation => new RandomPosFormation(),
        MoveActionType.RotToTargetAngle => new RotToTargetAngle(),
        MoveActionType.RotToPlayerAngle => new RotToPlayerAngle(),
        MoveActionType.EnemyRot => new RotToSelfAngle(),
        MoveActionType.WorldPosMove => new WorldPosMove(),
        MoveActionType.LocalPingPongMove => new LocalPingPongMove(),
        MoveActionType.LocalPosMove => new LocalPosMove(),
        MoveActionType.WorldLoopMove => new WorldLoopMove(),
        MoveActionType.CurveMove => new CurveMove(),
        MoveActionType.CurveSingleMove => new CurveSingleMove(),
        MoveActionType.LocalDirectionMove => new LocalDirectionMove(),
        MoveActionType.AveCurveMove => new AveCurveMove(),
        MoveActionType.LocalPingPongAccMove => new LocalPingPongAccMove(),
        MoveActionType.CurveWithFormation => new CurveWithFormation(),
        MoveActionType.WorldDirectionMove => new WorldDirectionMove(),
        MoveActionType.SortieMoveAction => new SortieMoveAction(),
        MoveActionType.SortieBackMoveAction => new SortieBackMoveAction(),
        MoveActionType.FollowPlayerMoveAction => new FollowMoveAction(),
        MoveActionType.MirrorMoveAction => new MirrorMoveAction(),
        MoveActionType.ReIndexAction => new ReIndexAction(),
        MoveActionType.EnemyClearAction => new EnemyClearAction(),
        MoveActionType.MA_DoAction => new MA_DoAction(),
        MoveActionType.StopWeaponByTime => new EnemyWeaponAction(),
        MoveActionType.MA_DoDelayAction => new MA_DoDelayAction(),
        MoveActionType.MA_RandomMove => new RandomMove(),
        _ => new NotMove(),
    };
}
