using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A team of enemies in its flight.</summary>
internal sealed class TeamExhibit(string folder, EnemyTeam team, string detail) : TrialExhibit(folder, team.id)
{
    // The number of a team is that of its enemy and that of its plan.
    private const int PlansOfEnemy = 100;

    private const int FramesASecond = 60;
    private const float LongestFlight = 12;

    // Some steps take as long as they take.
    private const float SecondsOfOthers = 6;

    // Shares of the flight
    private static readonly float[] TellingShares = [0.25f, 0.5f, 0.75f];

    /// <summary>Each enemy with as little company as it ever has, and each plan flown by as many as ever fly it, with the kind of step that makes it special.</summary>
    public static IEnumerable<TeamExhibit> All
    {
        get
        {
            var teams = EnemyTeamDictionary.GetParamList();
            var enemies = teams.GroupBy(static team => team.id / PlansOfEnemy).Select(static teams => teams.MinBy(static team => team.enemyIDs.Length)!);
            var plans = teams.GroupBy(static team => team.id % PlansOfEnemy).Select(static teams => teams.MaxBy(static team => team.enemyIDs.Length)!).ToList();
            var uses = plans.SelectMany(StepsOf).CountBy(static step => step.moveActionType).ToDictionary();
            return
            [
                .. enemies.Select(static team => new TeamExhibit("Enemies", team, EnemyConfigDictionary.GetParam(team.enemyIDs[0])!.Prefab)),
                .. plans.Select(team => new TeamExhibit("Flights", team, $"{StepsOf(team).MinBy(step => uses[step.moveActionType])?.moveActionType}")),
            ];
        }
    }

    protected override string Detail => detail;

    protected override IReadOnlyList<int> Moments
    {
        get
        {
            var seconds = Math.Min(StepsOf(team).Sum(SecondsOf), LongestFlight);
            return [.. TellingShares.Select(share => (int)(seconds * share * FramesASecond))];
        }
    }

    // Not everything that flies counts as an enemy.
    protected override bool IsSeen
        => Stage_EnemyControl.GetAllEnemyTeamControl().Exists(static team => team.SceneObject.GetComponentsInChildren<MoveEnemy>().Exists(static place => place.IsInScene()));

    protected override void Choose() => TestBattle.Choose(team.id);

    protected override void Begin(Studio studio) => HoldPlayersFire();

    private static IEnumerable<MoveActionRef> StepsOf(EnemyTeam team) => team.MoveActionRefIDs.Select(static id => MoveActionRefDictionary.GetParam(id)).OfType<MoveActionRef>();

    private static float SecondsOf(MoveActionRef step) => step.MoveTime > 0 ? step.MoveTime : step.moveActionType switch
    {
        MoveActionType.CurveMove or MoveActionType.CurveSingleMove or MoveActionType.SortieMoveAction or MoveActionType.SortieBackMoveAction
            or MoveActionType.MA_DoDelayAction => SecondsOfOthers,
        _ => 0,
    };
}
