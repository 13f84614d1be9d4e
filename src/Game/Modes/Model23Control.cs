/*
 * Leads the ship through a random selection of mazes against the clock. ChooseWaves draws the
 * mazes, and IE_NewWave builds one per call, from the buff offer to the opening of the maze.
 * MazeStart on the ship's steering is the switch between these phases: the clock and the finish
 * check only work while it is true. Updata compares the ship's height with finishLineY, and
 * ReachFinish then closes the maze and sends OnAllWaveEnd.
 */
using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The resource challenge with mazes: the ship has no gun, and has to fly through one maze after another before the time is over.</summary>
public sealed class Model23Control : ModelBaseControl<Model23Control>
{
    private const float MoveToStartSeconds = 1;

    // How many seconds the walls of a maze need to fall into place. After that, the ship starts to fly through the maze.
    private const float WallFallSeconds = 2;

    private const float DefaultFinishY = 80;
    /// <summary>
    /// Stands for "no finish yet": a height so great that the check in Updata does not succeed.
    /// </summary>
    private const float NoFinishY = 2147483648;
    private const int RewardRoundingStep = 50;
    private const float TranslucentAlpha = 0.8f;

    private static readonly Vector3 MazeStart = new(0, -StageConstData.startPosY, 0);

    private List<ChildWaveArray> mazeWaves = [];
    private float finishLineY = NoFinishY;

    /// <summary>
    /// Buff offers, the flight to the start and the falling walls cost the player no time, because
    /// MazeStart is false or the steering is missing then.
    /// </summary>
    protected override bool IsTimeRunning => base.IsTimeRunning && MazeSteering is { MazeStart: true };

    private static ShipControl_Maze? MazeSteering
        => StageDataManager.PlayerTrans.IsAlive() ? StageDataManager.PlayerTrans.GetComponent<ShipControl_Maze>() : null;

    public override void Updata(float elapsed, float realElapsed)
    {
        base.Updata(elapsed, realElapsed);
        if (ActiveUpdate && IsTimeRunning && StageDataManager.GetPlayerPos().Y >= finishLineY)
            ReachFinish();
    }

    protected override IEnumerator IE_NewWave()
    {
        // The ship stays locked until it is at the start of the maze. The early exits below leave
        // it locked.
        StageConstData.ShipAbleMove = false;
        yield return OfferBuffs(MoveToStartSeconds / 2);
        AdvanceWaveIndex();
        if (!IsBattleRunning() || StageConstData.EndWave)
            yield break;
        // With three mazes, the indexes 0 to 2 are played and index 3 finishes the stage.
        if (WaveIndex >= WaveCount)
        {
            yield return WaitForShipAndFinishStage(StageConstData.C_Stage);
            yield break;
        }

        var board = mazeWaves[WaveIndex];
        BeginWave(board, 0);
        // The mazes are shuffled but the wait times are not, so a pause belongs to the position in
        // the run, not to a certain maze. A missing entry means no pause.
        yield return Wait.Seconds(StageConstData.C_Stage?.WaitTimes.ElementAtOrDefault(WaveIndex) ?? 0);
        SetEnemyStrength(board);
        if (StageDataManager.PlayerTrans.IsAlive())
            yield return StageDataManager.PlayerTrans.TweenPosition(MazeStart, MoveToStartSeconds);
        SetMazeStarted(false);
        StageConstData.ShipAbleMove = true;
        // Runs beside the wait below, since the walls must already exist when FindFinishLine looks
        // for them. The last line of this method waits for the rest of the spawning.
        var teams = StartRoutine(SpawnTeams(board));
        yield return Wait.Seconds(WallFallSeconds);
        FindFinishLine();
        SetMazeStarted(true);
        yield return teams;
    }

    protected override void ShowPassResult()
    {
        ReportPassToStatistics();
        ShowResult<RSChallengeWinUI>();
    }

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<ChallengeDefeatUI>();
    }

    private protected override IEnumerable<UserItemData> CalculateRewards()
    {
        // PassTime is a percentage of MazePreTime. With 60 and 150, the full time is 90, so 45
        // left gives a share of 0.5.
        var time = ConfigMgr.Instance.constSettingConfig.MazePreTime * (MissionDictionary.GetParam(StageId)?.PassTime ?? 100) / 100f;
        var remainingTimeShare = Math.Max(0, StageConstData.DeadTime) / time;
        return ApplyGoldFactor(ChallengeLoot.CalculateRewards(ResourceChallengeControl.I.CurChallenge, remainingTimeShare, RewardRoundingStep));
    }

    private protected override void RecordPass() => ResourceChallengeControl.I.PassChallenge();

    private protected override void ChooseWaves()
    {
        finishLineY = NoFinishY;
        // WaveCount first limits the draw and then shrinks to what was found: 5 wanted but 3
        // available gives 3. This keeps the index in IE_NewWave within the list.
        mazeWaves = [.. Utils_Random.ShuffleList([.. StageConstData.C_Stage?.enemyTeamIDs ?? []]).Take(WaveCount)];
        WaveCount = mazeWaves.Count;
    }

    private protected override void OnDeadTimeOver() => OfferExtraTimeOrLose();

    // Makes the ship a little transparent, so that it does not hide the way.
    private protected override void PrepareShip(RunTimeShip_P ship)
    {
        var model = ship.GetShipView().ShipComponentRef;
        if (model is null)
            return;
        // Multiplies the current scale, so a second call for the same ship would apply the factor
        // twice.
        model.Transform.LocalScale *= ConfigMgr.Instance.constSettingConfig.MazeShipScale;
        if (model.GetSkeletonRenderer()?.Skeleton is { } skeleton)
            skeleton.Color = skeleton.Color with { A = TranslucentAlpha };
    }

    private static void SetMazeStarted(bool isOpen)
    {
        if (MazeSteering is { } steering)
            steering.MazeStart = isOpen;
    }

    private void FindFinishLine()
    {
        finishLineY = DefaultFinishY;
        // Uses the last team in the list. A team at height 10 with a maze at y 20 and size 30 puts
        // the line at 10 + 20 + 15 = 45.
        if (Stage_EnemyControl.GetAllEnemyTeamControl() is [.., var team] && team.GetComponentInChildren<MazeData>() is { } maze)
            finishLineY = team.Transform.Position.Y + maze.y + (maze.size / 2);
        else
            CLog.Error("找不到MazeData");
    }

    private void ReachFinish()
    {
        // From now on, no position counts as the finish, so that each maze is only finished once.
        finishLineY = NoFinishY;
        SetMazeStarted(false);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);
    }
}
