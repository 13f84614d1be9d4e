namespace Proj_pavik;

/// <summary>Runs the steps of an enemy team in order. A step begins when the one before is done, or with it if the row does not ask to wait.</summary>
internal sealed class TeamStepRunner(EnemyTeamControl team)
{
    // Limits the steps that begin in one frame: rows that only jump to each other would otherwise loop for ever.
    private const int MaxStepStartsPerFrame = 50;

    private readonly List<MoveActionBase> runningActions = [];
    private readonly List<MoveActionBase> finishedActions = [];
    private MoveActionRef?[] moveActionRefArray = [];
    private int actionIndex = -1;
    private int stepStartsLeft = MaxStepStartsPerFrame;
    private MoveActionBase? startingStep;
    private bool isStartingSteps;
    private bool isStepDue;
    private bool hasEnded;

    public bool HasSteps => moveActionRefArray.Length > 0;

    /// <summary>Whether there are steps that are not done yet.</summary>
    public bool HasUnfinishedSteps => isStepDue || runningActions.Count > finishedActions.Count;

    /// <summary>Drops the present steps and begins others.</summary>
    public void ReplaceSteps(MoveActionRef?[] rows)
    {
        LogStep("ReSetMoveAction:");
        DropAllSteps();
        moveActionRefArray = rows;
        actionIndex = -1;
        AdvanceSteps();
    }

    public void SetNextStepIndex(int index)
    {
        LogStep("ReSetIndex:" + index);
        actionIndex = index - 1;
    }

    public void Move(float elapsed)
    {
        foreach (var action in finishedActions)
            if (runningActions.Remove(action))
                action.OnDestroy();
        finishedActions.Clear();
        stepStartsLeft = MaxStepStartsPerFrame;
        if (isStepDue)
            AdvanceSteps();

        // The list may grow during this loop: steps that begin now also move in this frame.
        for (var i = 0; i < runningActions.Count; i++)
            MoveSafely(runningActions[i], elapsed);
    }

    /// <summary>Called when the team is gone: drops all steps.</summary>
    public void End()
    {
        hasEnded = true;
        DropAllSteps();
    }

    private void DropAllSteps()
    {
        runningActions.ForEach(static action => action.OnDestroy());
        runningActions.Clear();
        finishedActions.Clear();
    }

    private void AdvanceSteps()
    {
        isStepDue = true;
        if (isStartingSteps)
            return;
        isStartingSteps = true;
        while (isStepDue && stepStartsLeft > 0)
            StartNextStep();
        isStartingSteps = false;
    }

    private void StartNextStep()
    {
        LogStep("NextAction:" + actionIndex);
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

        stepStartsLeft--;
        LogStep("InsMoveAction:" + row.moveActionType);
        var action = MoveActionFactory.Create(row.moveActionType);
        startingStep = action;
        try
        {
            action.InitMove(team.Transform, team.EnemyTransArray, row, OnActionFinished, team);
        }
        catch (Exception failure)
        {
            LogSkippedStep(row, failure);
            action.OnDestroy();
            isStepDue = true;
            return;
        }

        startingStep = null;

        // InitMove may have ended the team or replaced its steps. Then, this step is not needed any more.
        if (hasEnded || rows != moveActionRefArray)
        {
            action.OnDestroy();
            return;
        }

        runningActions.Add(action);
        if (!row.NeedWaitFinsih)
            isStepDue = true;
    }

    private void MoveSafely(MoveActionBase action, float elapsed)
    {
        try
        {
            action.Move(elapsed);
        }
        catch (Exception failure)
        {
            LogSkippedStep(action.MoveActionRef, failure);
            OnActionFinished(action);
        }
    }

    private void OnActionFinished(MoveActionBase action)
    {
        LogStep("ActionFinish:" + action.GetType().Name);

        // The team may have begun other steps in the meantime. Then this step is no longer in the list, and its end does not matter.
        if (hasEnded || (action != startingStep && !runningActions.Contains(action)))
            return;
        if (!finishedActions.Contains(action))
            finishedActions.Add(action);
        if (action.MoveActionRef.NeedWaitFinsih)
            AdvanceSteps();
    }

    private void LogSkippedStep(MoveActionRef row, Exception failure)
        => Log.Exception(failure, $"Step {row.id} ({row.moveActionType}) of enemy team {team.MyTeam.id} is left out");

    private void LogStep(string text)
    {
        if (Utils_Log.OpenBattleLog)
            Utils_Log.Log(LogEnum.BattleEnemy, team.MyTeam.id + text);
    }
}
