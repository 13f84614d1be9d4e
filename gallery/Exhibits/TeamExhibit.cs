using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows a team of enemies in flight.</summary>
/// <param name="telling">The step of the flight that the pictures show; null if they show the whole flight.</param>
internal sealed class TeamExhibit(string folder, EnemyTeam team, string detail, MoveActionRef? telling) : TestBattleExhibit(folder, team.id)
{
    // A team's number is that of its enemy times 100, plus that of its flight plan.
    private const int TeamIdsPerEnemy = 100;

    private const int FramesPerSecond = 60;
    private const float MaxFlightSeconds = 12;

    // The seconds that are assumed for a step if the table doesn't say how long it takes.
    private const float DefaultStepSeconds = 6;

    // The pictures begin this many seconds before the step that they are to show, and end at most as many seconds after the whole flight.
    private const float MarginSeconds = 1;

    // Steps that take less than ShortStepSeconds are shown for ShortStepDisplaySeconds, because their effect lasts longer, or they are repeated.
    private const float ShortStepSeconds = 2;
    private const float ShortStepDisplaySeconds = 4;

    // The moments for pictures, as shares of the time that is shown.
    private static readonly float[] PictureMomentShares = [0.25f, 0.5f, 0.75f];

    /// <summary>Each enemy in its smallest team, and each flight plan in its largest team. For a plan, the pictures show its rarest kind of step.</summary>
    public static IEnumerable<TeamExhibit> All
    {
        get
        {
            var teams = EnemyTeamDictionary.GetParamList().Where(static team => team.id < FirstTestRowId).ToList();
            var enemies = teams.GroupBy(static team => team.id / TeamIdsPerEnemy).Select(static teams => teams.MinBy(static team => team.enemyIDs.Length)!);
            var plans = teams.GroupBy(static team => team.id % TeamIdsPerEnemy)
                .Select(static teams => teams.MaxBy(static team => team.enemyIDs.Length)!).ToList();
            var uses = plans.SelectMany(GetSteps).CountBy(static step => step.moveActionType).ToDictionary();
            return
            [
                .. enemies.Select(static team => new TeamExhibit("Enemies", team, EnemyConfigDictionary.GetParam(team.enemyIDs[0])!.Prefab, telling: null)),
                .. from team in plans
                   let special = GetSteps(team).Where(static step => step.moveActionType != MoveActionType.NotMove).MinBy(step => uses[step.moveActionType])
                   select new TeamExhibit("Flights", team, $"{special.moveActionType}", special),
            ];
        }
    }

    protected override string Detail => detail;

    protected override IReadOnlyList<int> CaptureFrameNumbers
    {
        get
        {
            var whole = GetSteps(team).Sum(GetStepSeconds);
            var begin = GetSteps(team).TakeWhile(step => step.id != telling?.id).Where(static step => step.NeedWaitFinsih).Sum(GetStepSeconds);
            var (from, to) = (0f, whole);
            if (telling is not null && begin > 0)
            {
                var seconds = GetStepSeconds(telling) < ShortStepSeconds ? ShortStepDisplaySeconds : GetStepSeconds(telling);
                (from, to) = (begin - MarginSeconds, Math.Min(begin + seconds, whole + MarginSeconds));
            }

            return [.. PictureMomentShares.Select(share => (int)((from + Math.Min(to - from, MaxFlightSeconds) * share) * FramesPerSecond))];
        }
    }

    // Looks at the places of all teams, because not everything that flies is in the list of enemies.
    protected override bool IsAnythingVisible
        => Stage_EnemyControl.GetAllEnemyTeamControl()
            .Exists(static team => team.SceneObject.GetComponentsInChildren<MoveEnemy>().Exists(static place => place.IsInScene()));

    // The team's flight is over when the next wave has begun.
    protected override bool IsTestOver => TestModelControl.I.WaveIndex > 0;

    protected override void ConfigureBattle() => TestBattle.ChooseEnemyTeam(team.id);

    protected override void OnEnemiesAppeared(Studio studio) => StopPlayerFireAndClearBullets();

    private static IEnumerable<MoveActionRef> GetSteps(EnemyTeam team)
        => team.MoveActionRefIDs.Select(static id => MoveActionRefDictionary.GetParam(id)).OfType<MoveActionRef>();

    private static float GetStepSeconds(MoveActionRef step) => step.moveActionType switch
    {
        MoveActionType.CurveMove or MoveActionType.CurveSingleMove or MoveActionType.SortieMoveAction or MoveActionType.SortieBackMoveAction
            or MoveActionType.MA_DoDelayAction => DefaultStepSeconds,
        _ => step.MoveTime,
    };
}
