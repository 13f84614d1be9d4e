namespace Proj_pavik;

/// <summary>Plays the steps of a team: each begins when the one before is done, or with it if nobody waits for that.</summary>
internal sealed class TeamSteps(EnemyTeamControl team)
{
    // Rows that only jump between each other go on in the next frame.
    private const int MostStartsInFrame = 50;

    private readonly List<MoveActionBase> runningActions = [];
    private readonly List<MoveActionBase> finishedActions = [];
    private MoveActionRef?[] moveActionRefArray = [];
    private int actionIndex = -1;
    private int startsLeft = MostStartsInFrame;
    private MoveActionBase? starting;
    private bool isStarting;
    private bool isStepDue;
    private bool hasEnded;

    public bool HaveRows => moveActionRefArray.Length > 0;

    /// <summary>Whether one is not done yet.</summary>
    public bool GoOn => isStepDue || runningActions.Count > finishedActions.Count;

    /// <summary>Lets go of the present steps and begins others.</summary>
    public void Begin(MoveActionRef?[] rows)
    {
        Tell("ReSetMoveAction:");
        DropAll();
        (moveActionRefArray, actionIndex) = (rows, -1);
        NextAction();
    }

    public void SetIndex(int index)
    {
        Tell("ReSetIndex:" + index);
        actionIndex = index - 1;
    }

    public void Move(float elapsed)
    {
        foreach (var action in finishedActions)
            if (runningActions.Remove(action))
                action.OnDestroy();
        finishedActions.Clear();
        startsLeft = MostStartsInFrame;
        if (isStepDue)
            NextAction();

        // Those that begin meanwhile move in the same frame.
        for (var i = 0; i < runningActions.Count; i++)
            Move(runningActions[i], elapsed);
    }

    /// <summary>The team is gone.</summary>
    public void End()
    {
        hasEnded = true;
        DropAll();
    }

    private void DropAll()
    {
        runningActions.ForEach(static action => action.OnDestroy());
        runningActions.Clear();
        finishedActions.Clear();
    }

    private void NextAction()
    {
        isStepDue = true;
        if (isStarting)
            return;
        isStarting = true;
        while (isStepDue && startsLeft > 0)
            StartNext();
        isStarting = false;
    }

    private void StartNext()
    {
        Tell("NextAction:" + actionIndex);
        isStepDue = false;
        actionIndex++;
        var rows = moveActionRefArray;
        if (hasEnded || (uint)actionIndex >= (uint)rows.Length)
            return;
        if (rows[actionIndex] is not { } row)
        {
            Log.Error($"怪物组行为异常：{actionIndex}--{hasEnded}--TeamID:{team.MyTeam.id}");
            return;
        }

        startsLeft--;
        Tell("InsMoveAction:" + row.moveActionType);
        var action = starting = MoveActions.New(row.moveActionType);
        try
        {
            action.InitMove(team.Transform, team.EnemyTransArray, row, ActionFinish, team);
        }
        catch (Exception failure)
        {
            TellLeftOut(row, failure);
            action.OnDestroy();
            isStepDue = true;
            return;
        }

        starting = null;

        // It may have ended the team or begun other steps.
        if (hasEnded || rows != moveActionRefArray)
        {
            action.OnDestroy();
            return;
        }

        runningActions.Add(action);
        isStepDue |= !row.NeedWaitFinsih;
    }

    private void Move(MoveActionBase action, float elapsed)
    {
        try
        {
            action.Move(elapsed);
        }
        catch (Exception failure)
        {
            TellLeftOut(action.MoveActionRef, failure);
            ActionFinish(action);
        }
    }

    private void ActionFinish(MoveActionBase action)
    {
        Tell("ActionFinish:" + action.GetType().Name);

        // One that has made the team do something else is not among them any more.
        if (hasEnded || (action != starting && !runningActions.Contains(action)))
            return;
        if (!finishedActions.Contains(action))
            finishedActions.Add(action);
        if (action.MoveActionRef.NeedWaitFinsih)
            NextAction();
    }

    private void TellLeftOut(MoveActionRef row, Exception failure)
        => Log.Exception(failure, $"Step {row.id} ({row.moveActionType}) of enemy team {team.MyTeam.id} is left out");

    private void Tell(string text)
    {
        if (Utils_Log.OpenBattleLog)
            Utils_Log.Log(LogEnum.BattleEnemy, team.MyTeam.id + text);
    }
}
