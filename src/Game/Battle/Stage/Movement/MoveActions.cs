namespace Proj_pavik;

/// <summary>Knows the class of each kind of step.</summary>
internal static class MoveActions
{
    /// <summary>A kind without a class waits.</summary>
    public static MoveActionBase New(MoveActionType kind) => kind switch
    {
        MoveActionType.RectangleFormation => new RectangleFormation(),
        MoveActionType.FixedPosFormation => new FixedPosFormation(),
        MoveActionType.RandomPosFormation => new RandomPosFormation(),
        MoveActionType.WorldPosMove => new WorldPosMove(),
        MoveActionType.WorldDirectionMove => new WorldDirectionMove(),
        MoveActionType.EnemyClearAction => new EnemyClearAction(),
        _ => new NotMove(),
    };
}
