using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows one of the battle actions that exist only for tests and pictures, on the player's ship, on an enemy or on a boss.</summary>
internal sealed class ActionExhibit(HighAction action) : TestBattleExhibit("Actions", action.id)
{
    // The lowest id of the actions that are meant for bosses.
    private const int FirstBossActionId = 870_000;
    private const int BossTeamId = 90212;

    private const int FramesUntilArrived = 110;
    private const int FramesUntilBossArrived = 200;

    // The place to which the ship is moved, so that its shots hide nothing and its mirror image stands apart from it.
    private static readonly Vector3 ShipOffset = new(-25, 0, 0);

    public static IEnumerable<ActionExhibit> All
        => HighActionDictionary.GetParamList()
            .Where(static row => row.id is >= FirstTestRowId and < TestRowIdsEnd)
            .Select(static row => new ActionExhibit(row));

    protected override string Detail
    {
        get
        {
            var parts = action.BaseActions.Concat(action.AddActions).Concat(action.RemoveActions);
            return string.Join(", ", parts.Select(static part => string.Join(' ', [part.name, .. part.values])));
        }
    }

    protected override IReadOnlyList<int> CaptureFrameNumbers => IsForBoss ? [20, 80, 200] : [12, 40, 90];

    private bool IsForBoss => action.id >= FirstBossActionId;

    private IRunTimeShip? AffectedShip
        => action.id >= FirstEnemyTestRowId ? Stage_EnemyControl.GetAliveEnemy().FirstOrDefault()?.runTimeShip : StageDataManager.RuntimePlayer;

    protected override void ConfigureBattle() => TestBattle.ChooseEnemyTeam(IsForBoss ? BossTeamId : TargetTeamId, EmptyWeaponId);

    protected override void OnEnemiesAppeared(Studio studio)
    {
        studio.RunFrames(IsForBoss ? FramesUntilBossArrived : FramesUntilArrived);
        StageDataManager.PlayerTrans!.Position += ShipOffset;
        // Prepares a wingman, in case the action calls one.
        StageSingleControl.Instance.Stage_WingmanControl.InitCtr(WingmanStarProDictionary.GetParamList()[0].id);
        BattleActionInterpreter.InterpreterHighAction(AffectedShip, action);
    }
}
