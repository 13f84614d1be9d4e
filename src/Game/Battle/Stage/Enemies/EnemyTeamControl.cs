using System.Collections;
using System.Globalization;

namespace Proj_pavik;

/// <summary>A team of enemies. It moves them step by step, as table rows say, and ends when the last enemy is gone.</summary>
public sealed class EnemyTeamControl : Component
{
    // A team that has no ship within the field for so many seconds is removed, unless a boss carries it. Otherwise, the next wave might never begin.
    private const float MaxUnseenSeconds = 20;
    private const float MaxIdleUnseenSeconds = 1;

    private readonly TeamStepRunner stepRunner;
    private bool sendLittleWaveFinish;
    private bool isCarriedByBoss;
    private bool isCleared;
    private bool listenersAdded;
    private float unseenSeconds;

    public EnemyTeamControl() => stepRunner = new TeamStepRunner(this);

    public EnemyTeam MyTeam { get; private set; } = new();

    /// <summary>The places of the team, each for one ship. Null where no enemy could be made, or where a ship has left the team for good.</summary>
    public MoveEnemy?[] EnemyTransArray { get; private set; } = [];

    /// <summary>The places that still carry a ship.</summary>
    public List<MoveEnemy> AliveEnemy { get; } = [];

    /// <param name="bvc">The boss that carries the team.</param>
    /// <param name="indexs">The numbers of the boss's mounts, one for each enemy of the team.</param>
    public void InitTeamMove(EnemyTeam row, bool sendLittleWaveFinish, Vector3 position, BossViewControl? bvc = null, int[]? indexs = null)
    {
        MyTeam = row;
        this.sendLittleWaveFinish = sendLittleWaveFinish;
        isCarriedByBoss = bvc is not null;
        AddListeners();
        Stage_EnemyControl.AddEnemyControl(this);
        Name = nameof(EnemyTeam) + row.id;
        Transform.Position = row.Coordinate switch
        {
            1 => row.StartPos + StageDataManager.GetPlayerPos(),
            2 => position,
            _ => row.StartPos,
        };
        EnemyTransArray = new MoveEnemy?[row.enemyIDs.Length];
        for (var i = 0; i < EnemyTransArray.Length && Stage_EnemyControl.IsBattleOn(); i++)
            AddMember(i, bvc is null ? null : GetMount(bvc, indexs, i));
        if (row.BornEffect.Length > 0)
            Log.Error("有人配置了怪物组的出场特效");
        RunTeamEffects(row.enemyBornEffects);
        if (!stepRunner.HasSteps)
            ReSetMoveAction(row.MoveActionRefIDs);
        if (row.BornInterval > 0)
            StartRoutine(ResetAnimation());
    }

    /// <summary>Replaces the steps that the team is flying.</summary>
    public void ReSetMoveAction(int[] moveActionRefIds)
        => ReSetMoveAction(Array.ConvertAll(moveActionRefIds, MoveActionRefDictionary.GetNewParam));

    /// <inheritdoc cref="ReSetMoveAction(int[])"/>
    /// <param name="rows">Copies of the rows that only this team uses.</param>
    public void ReSetMoveAction(MoveActionRef?[] rows) => stepRunner.ReplaceSteps(rows);

    /// <summary>Lets the team go on with the step that has this index.</summary>
    public void SetIndex(int index) => stepRunner.SetNextStepIndex(index);

    /// <summary>Removes all ships, and the team with them.</summary>
    public void ClearEnemyTeam(object?[]? args = null)
    {
        foreach (var place in AliveEnemy.ToArray())
        {
            try
            {
                place.View?.AutoDestroy();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"An enemy of team {MyTeam.id} failed while the game removed it");
                RemoveMember(place);
            }
        }

        CheckTeamEnd();
    }

    /// <summary>Applies the damage and healing of each member to the boss, too.</summary>
    public void AddHPChange(RunTimeShipData? boss)
    {
        if (boss is null)
            return;
        foreach (var place in AliveEnemy)
            place.View?.runTimeShip?.AddOnHPChangeListener(boss.AddHP);
    }

    /// <summary>Lets a random ship leave the team for good, together with its place. Returns the place, or null if no ship is left.</summary>
    public MoveEnemy? BreakOneEnemyInTeam()
    {
        if (AliveEnemy.Count == 0)
            return null;
        var place = Utils_Random.GetRandom(AliveEnemy);
        AliveEnemy.Remove(place);
        EnemyTransArray[Array.IndexOf(EnemyTransArray, place)] = null;
        return place;
    }

    /// <summary>Returns the place of a random ship that is in its place now, or null if no ship is. The ship stays in the team.</summary>
    public MoveEnemy? GetOneEnemyInTeam()
        => AliveEnemy.Exists(static place => place.ChildIn) ? Utils_Random.GetRandom(AliveEnemy.FindAll(static place => place.ChildIn)) : null;

    public void LogInfo()
    {
        Utils_Log.LogError("怪物组id：" + MyTeam.id);
        foreach (var place in AliveEnemy)
            Utils_Log.LogError($"怪物id：{place.View?.Name}--{place.View?.runTimeShip?.HP.GetValueMax()}");
    }

    protected override void OnFrame()
    {
        if (CheckTeamEnd())
            return;
        var elapsed = Time.Delta;
        stepRunner.Move(elapsed);
        UpdateUnseenTimeout(elapsed);
    }

    protected override void OnDestroyed()
    {
        RemoveListeners();
        Stage_EnemyControl.RemoveEnemyControl(this);
    }

    private static Transform GetMount(BossViewControl bvc, int[]? indexs, int member)
    {
        if (indexs is null)
            return bvc.Transform;
        var mount = member < indexs.Length ? indexs[member] : -1;
        if ((uint)mount < (uint)bvc.InsPoints.Length)
            return bvc.InsPoints[mount];
        Log.Error($"'{bvc.Name}' summons a team, but has no mount {mount} for member {member}, which appears in the middle of '{bvc.Name}' instead.");
        return bvc.Transform;
    }

    private static void RunTeamEffects(int[] highActions)
    {
        foreach (var effect in highActions)
            BattleActionInterpreter.InterpreterHighAction(Stage_EnemyControl.EmptyShipData, HighActionDictionary.GetParam(effect));
    }

    private static int ParseIntArgument(object?[]? args, int place)
        => place < args?.Length && int.TryParse(Convert.ToString(args[place], CultureInfo.InvariantCulture), out var number) ? number : 0;

    private void AddMember(int index, Transform? mount)
    {
        var place = Stage_EnemyControl.InsEnemyShip(MyTeam.enemyIDs[index], Vector3.Zero, Transform, OnMemberDie, sendLittleWaveFinish);

        // The actions that the stage runs on every new enemy may already have killed this one.
        if (place is not { View: { } view })
            return;
        EnemyTransArray[index] = place;
        place.Name = index.ToString(CultureInfo.InvariantCulture);
        AliveEnemy.Add(place);
        if (MyTeam.ShowTime > 0)
        {
            var fade = view.GetComponentInChildren<ShipFadeCtr>() ?? view.AddComponent<ShipFadeCtr>();
            fade.SetFadeShow(MyTeam.ShowTime);
        }

        if (mount is null)
            return;
        place.Transform.SetParent(mount);
        place.Transform.LocalPosition = Vector3.Zero;
    }

    private bool CheckTeamEnd()
    {
        if (isCleared)
            return true;
        if (AliveEnemy.Count > 0)
            return false;
        isCleared = true;
        if (sendLittleWaveFinish)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_LittleWaveFinish);
        stepRunner.End();
        RemoveListeners();
        RunTeamEffects(MyTeam.enemyDeadEffects);
        Stage_EnemyControl.RemoveEnemyControl(this);

        // Places that are mounted on a boss are not children of the team, so they are destroyed one by one.
        foreach (var place in EnemyTransArray)
            if (place.IsAlive())
                place.SceneObject.Destroy();
        SceneObject.Destroy();
        return true;
    }

    private void UpdateUnseenTimeout(float elapsed)
    {
        if (isCarriedByBoss || IsAnyMemberVisible())
        {
            unseenSeconds = 0;
            return;
        }

        unseenSeconds += elapsed;
        if (unseenSeconds > (stepRunner.HasUnfinishedSteps ? MaxUnseenSeconds : MaxIdleUnseenSeconds))
            ClearEnemyTeam();
    }

    private bool IsAnyMemberVisible()
    {
        foreach (var place in AliveEnemy)
            if (place.IsInScene())
                return true;
        return false;
    }

    private void OnMemberDie(IRunTimeShip ship, bool killed)
    {
        if (ship.GetShipView() is not ShipView_Enemy view)
            return;
        var place = view.m_moveEnemy;
        try
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.OnEnemy_Die, view.GetPos(), killed, view.NeedSendKill, view.m_EnemyConfig?.id ?? 0);
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.B_KillEnemyCount, 1);
        }
        catch (Exception failure)
        {
            // Even if a listener fails, the team must still remove this enemy below.
            Log.Exception(failure, $"A listener failed when an enemy of team {MyTeam.id} was destroyed");
        }

        if (place is null)
            return;
        RemoveMember(place);
        if (!isCleared && MyTeam.IndentSpeed > 0)
            CloseGaps();
    }

    private void RemoveMember(MoveEnemy place)
    {
        place.ClearEnemyTrans();
        AliveEnemy.Remove(place);
    }

    // The ships that are left move up into the empty places, in the same order.
    private void CloseGaps()
    {
        for (var i = 0; i < AliveEnemy.Count; i++)
        {
            if (EnemyTransArray[i] is not { } gap || gap.HasEnemy())
                continue;
            var next = Array.FindIndex(EnemyTransArray, i + 1, static place => place?.HasEnemy() == true);
            if (next < 0)
                return;
            var left = EnemyTransArray[next]!;
            gap.TakeOverShip(left, MyTeam.IndentSpeed);
            AliveEnemy[AliveEnemy.IndexOf(left)] = gap;
        }
    }

    private IEnumerator ResetAnimation()
    {
        foreach (var place in EnemyTransArray)
        {
            if (place.IsAlive())
                place.GetComponentInChildren<ShipComponentRef>()?.PlayAnim("idle");
            yield return Wait.Seconds(MyTeam.BornInterval);
        }
    }

    private void DoActionOnMembers(object?[]? args)
    {
        var action = HighActionDictionary.GetParam(ParseIntArgument(args, 1));
        foreach (var place in AliveEnemy.ToArray())
            if (place.View?.runTimeShip is { } ship)
                BattleActionInterpreter.InterpreterHighAction(ship, action);
    }

    private void OnTeamClearEvent(object?[]? args)
    {
        if (!isCleared && SceneObject.ActiveInHierarchy && MyTeam.id == ParseIntArgument(args, 0))
            ClearEnemyTeam();
    }

    private void AddListeners()
    {
        if (listenersAdded)
            return;
        listenersAdded = true;
        MsgDispatcher.AddEventListener(MyGlobalEventType.EA_EnemyTeamDoAction, DoActionOnMembers);
        MsgDispatcher.AddEventListener(MyGlobalEventType.EA_EnemyTeamClear, OnTeamClearEvent);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnAllWaveEnd, ClearEnemyTeam);
    }

    private void RemoveListeners()
    {
        if (!listenersAdded)
            return;
        listenersAdded = false;
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.EA_EnemyTeamDoAction, DoActionOnMembers);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.EA_EnemyTeamClear, OnTeamClearEvent);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnAllWaveEnd, ClearEnemyTeam);
    }
}
