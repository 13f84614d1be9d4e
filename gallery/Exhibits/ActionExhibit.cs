using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A battle action that is there to be tried, on the player's ship or on an enemy.</summary>
internal sealed class ActionExhibit(HighAction action) : TrialExhibit("Actions", action.id)
{
    private const int FramesOfArrival = 110;

    // There the ship's own shots hide nothing, and its mirror image stands by itself.
    private static readonly Vector3 Aside = new(-25, 0, 0);

    public static IEnumerable<ActionExhibit> All
        => HighActionDictionary.GetParamList().Where(static row => row.id is >= FirstTrial and < LastTrial).Select(static row => new ActionExhibit(row));

    protected override string Detail => string.Join(", ", action.BaseActions.Select(static part => string.Join(' ', [part.name, .. part.values])));

    protected override IReadOnlyList<int> Moments => [12, 40, 90];

    private IRunTimeShip? Ship => action.id >= FirstOfEnemies ? Stage_EnemyControl.GetAliveEnemy().FirstOrDefault()?.runTimeShip : StageDataManager.RuntimePlayer;

    protected override void Choose() => TestBattle.Choose(Target, NoWeapon);

    protected override void Begin(Studio studio)
    {
        studio.Run(FramesOfArrival);
        StageDataManager.PlayerTrans!.Position += Aside;
        BattleActionInterpreter.InterpreterHighAction(Ship, action);
    }
}
