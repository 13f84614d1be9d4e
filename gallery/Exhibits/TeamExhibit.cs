using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A team of enemies in its flight.</summary>
/// <param name="telling">The step that its pictures are to show; none for the whole flight.</param>
internal sealed class TeamExhibit(string folder, EnemyTeam team, string detail, MoveActionRef? telling) : TrialExhibit(folder, team.id)
{
    // The number of a team is that of its enemy and that of its plan.
    private const int PlansOfEnemy = 100;

    private const int FramesASecond = 60;
    private const float LongestFlight = 12;

    // Some steps take as long as they take.
    private const float SecondsOfOthers = 6;

    // How the team comes to its telling step is seen, too, and what it leaves.
    private const float SecondsBefore = 1;

    // A step that is over soon leaves something to see, or comes again.
    private const float ShortStep = 2;
    private const float SecondsOfShortStep = 4;

    // Shares of what is to be seen
    private static readonly float[] TellingShares = [0.25f, 0.5f, 0.75f];

    /// <summary>Each enemy with as little company as it ever has, and each plan flown by as many as ever fly it, with the kind of step that makes it special.</summary>
    public static IEnumerable<TeamExhibit> All
    {
        get
        {
            var teams = EnemyTeamDictionary.GetParamList().Where(static team => team.id < FirstTrial).ToList();
            var enemies = teams.GroupBy(static team => team.id / PlansOfEnemy).Select(static teams => teams.MinBy(static team => team.enemyIDs.Length)!);
            var plans = teams.GroupBy(static team => team.id % PlansOfEnemy).Select(static teams => teams.MaxBy(static team => team.enemyIDs.Length)!).ToList();
            var uses = plans.SelectMany(StepsOf).CountBy(static step => step.moveActionType).ToDictionary();
            return
            [
                .. enemies.Select(static team => new TeamExhibit("Enemies", team, EnemyConfigDictionary.GetParam(team.enemyIDs[0])!.Prefab, telling: null)),
                .. from team in plans
                   let special = StepsOf(team).Where(static step => step.moveActionType != MoveActionType.NotMove).MinBy(step => uses[step.moveActionType])
                   select new TeamExhibit("Flights", team, $"{special.moveActionType}", special),
            ];
        }
    }

    protected override string Detail => detail;

    protected override IReadOnlyList<int> Moments
    {
        get
        {
            var whole = StepsOf(team).Sum(SecondsOf);
            var begin = StepsOf(team).TakeWhile(step => step.id != telling?.id).Where(static step => step.NeedWaitFinsih).Sum(SecondsOf);
            var (from, to) = (0f, whole);
            if (telling is not null && begin > 0)
            {
                var seconds = SecondsOf(telling) < ShortStep ? SecondsOfShortStep : SecondsOf(telling);
                (from, to) = (begin - SecondsBefore, Math.Min(begin + seconds, whole + SecondsBefore));
            }

            return [.. TellingShares.Select(share => (int)((from + Math.Min(to - from, LongestFlight) * share) * FramesASecond))];
        }
    }

    // Not everything that flies counts as an enemy.
    protected override bool IsSeen
        => Stage_EnemyControl.GetAllEnemyTeamControl().Exists(static team => team.SceneObject.GetComponentsInChildren<MoveEnemy>().Exists(static place => place.IsInScene()));

    // The next wave has begun.
    protected override bool IsOver => TestModelControl.I.WaveIndex > 0;

    protected override void Choose() => TestBattle.Choose(team.id);

    protected override void Begin(Studio studio) => HoldPlayersFire();

    private static IEnumerable<MoveActionRef> StepsOf(EnemyTeam team) => team.MoveActionRefIDs.Select(static id => MoveActionRefDictionary.GetParam(id)).OfType<MoveActionRef>();

    private static float SecondsOf(MoveActionRef step) => step.moveActionType switch
    {
        MoveActionType.CurveMove or MoveActionType.CurveSingleMove or MoveActionType.SortieMoveAction or MoveActionType.SortieBackMoveAction
            or MoveActionType.MA_DoDelayAction => SecondsOfOthers,
        _ => step.MoveTime,
    };
}
