namespace Proj_pavik;

/// <remarks>
/// The actions of a buff can end or start other buffs. So each loop over the buffs runs over a copy from a pool,
/// and a buff that triggers itself again and again is stopped.
/// </remarks>
public partial class RunTimeShipData
{
    private const int MaxActionNestingDepth = 32;

    private bool canHaveBuffs;
    private int actionNestingDepth;
    private bool areActionsNestedTooDeep;

    /// <summary>The buffs that run for a time, by their ids.</summary>
    public Dictionary<int, HighAction> FixTimeBuffDic { get; } = [];

    /// <summary>The buffs that wait for events, by their ids.</summary>
    public Dictionary<int, HighAction> TriggerBuffDic { get; } = [];

    /// <summary>Prepares the ship for buffs. Has to be called before the ship can get any.</summary>
    public void InitBuff()
    {
        canHaveBuffs = true;
        FixTimeBuffDic.EnsureCapacity(isP ? 32 : 4);
        TriggerBuffDic.EnsureCapacity(isP ? 32 : 4);
    }

    /// <summary>Gives the ship a buff. The buff has to be a copy of the table's row, because the ship changes it.</summary>
    public void AddBuff(HighAction buff)
    {
        if (!canHaveBuffs)
            Log.Error($"The game ignores buff {buff.id}, because its target cannot have buffs.");
        else if (buff.buffDurationType == BuffDurationType.FixTime)
            AddFixTimeBuff(buff);
        else
            AddTriggerBuff(buff);
    }

    public void RemoveBuff(int id)
    {
        if (FixTimeBuffDic.TryGetValue(id, out var buff))
            RemoveBuff(FixTimeBuffDic, buff);
        else if (TriggerBuffDic.TryGetValue(id, out buff))
            RemoveBuff(TriggerBuffDic, buff);
    }

    public bool HasBuff(int id) => FixTimeBuffDic.ContainsKey(id) || TriggerBuffDic.ContainsKey(id);

    public void TriggerListener(EventEnum happened, IRunTimeShip? source)
    {
        if (StageConstData.IsPvpMatch && source is not null && source == StageDataManager.RuntimePlayer)
            StageConstData.Rules.GetControl().OnShipEvent(happened);
        if (TriggerBuffDic.Count == 0 || !TryBeginNestedActions("event", (int)happened))
            return;

        var copy = CopyBuffs(TriggerBuffDic);
        foreach (var buff in copy.GetList())
        {
            if (buff.TriggerTime == happened && (buff.TriggerDelay <= 0 || buff.PassTime > buff.TriggerDelay))
            {
                buff.PassTime = 0;
                RunBuffActions(buff.Target == 0 ? this : source, buff, buff.BaseActions);
            }

            if (buff.ConsumeTime == happened)
                buff.Duration--;
            if (buff.Duration <= 0)
                RemoveBuff(TriggerBuffDic, buff);
        }

        copy.Release();
        EndNestedActions();
    }

    /// <summary>Lets time pass for the buffs; called once a frame.</summary>
    public void UpdateFixTimeBuff(float elapsed)
    {
        // If the ship has no timed buff, this method ends here, so the delays of its trigger buffs do not pass either.
        if (FixTimeBuffDic.Count == 0)
            return;
        var copy = CopyBuffs(FixTimeBuffDic);
        foreach (var buff in copy.GetList())
        {
            buff.LeftTime -= elapsed;
            buff.PassTime += elapsed;
            if (buff.PassTime > buff.TriggerDelay)
            {
                buff.PassTime -= buff.TriggerDelay;
                RunBuffActions(this, buff, buff.BaseActions);
            }

            if (buff.LeftTime <= 0)
                RemoveBuff(FixTimeBuffDic, buff);
        }

        copy.Release();
        foreach (var (_, buff) in TriggerBuffDic)
            if (buff.TriggerDelay > 0)
                buff.PassTime += elapsed;
    }

    /// <param name="isDebuff">True removes the harmful buffs, false the helpful ones.</param>
    public void ClearDeBuff(bool isDebuff) => RemoveBuffsWhere(buff => buff.IsDebuff == isDebuff);

    /// <summary>Runs the actions on the target if the target meets the buff's condition.</summary>
    public void RunBuffActions(IRunTimeShip? target, HighAction buff, BaseAction[] actions)
    {
        if (actions.Length > 0 && DetermineInterpreter.Interpreter(buff.Determine, target))
            BattleActionInterpreter.InterpreterBaseActions(target, actions);
    }

    /// <summary>Returns whether the ship has exactly this buff, and not another one with the same id.</summary>
    public bool TriggerContainsKey(HighAction buff) => TriggerBuffDic.GetValueOrDefault(buff.id) == buff;

    /// <inheritdoc cref="TriggerContainsKey"/>
    public bool FixTimeContainsKey(HighAction buff) => FixTimeBuffDic.GetValueOrDefault(buff.id) == buff;

    /// <summary>Writes the ids of the buffs that wait for events to the log.</summary>
    public void LogAllBuff()
    {
        foreach (var id in TriggerBuffDic.Keys)
            Utils_Log.LogError(id.ToString());
    }

    /// <summary>Returns whether a row may run its actions. If rows trigger each other without end, it is false until the first has ended.</summary>
    /// <remarks>After each true, the caller has to call <see cref="EndNestedActions"/>.</remarks>
    internal bool TryBeginNestedActions(string what, int number)
    {
        if (areActionsNestedTooDeep)
            return false;
        if (actionNestingDepth < MaxActionNestingDepth)
        {
            actionNestingDepth++;
            return true;
        }

        areActionsNestedTooDeep = true;
        Log.Error($"The {what} {number} on ship {ShipID} starts itself again and again, so the game skips it.");
        return false;
    }

    internal void EndNestedActions()
    {
        actionNestingDepth--;
        if (actionNestingDepth <= 0)
            areActionsNestedTooDeep = false;
    }

    protected void RemoveBuffsWhere(Predicate<HighAction> isOver)
    {
        RemoveBuffsWhere(FixTimeBuffDic, isOver);
        RemoveBuffsWhere(TriggerBuffDic, isOver);
    }

    private static BuffList CopyBuffs(Dictionary<int, HighAction> buffs)
    {
        var copy = StageSingleControl.Instance.BuffListPool.Get();
        foreach (var (_, buff) in buffs)
            copy.GetList().Add(buff);
        return copy;
    }

    private void AddFixTimeBuff(HighAction buff)
    {
        if (buff.Duration == -1)
            buff.Duration = 1L << 31;
        if (FixTimeBuffDic.TryGetValue(buff.id, out var held))
        {
            held.LeftTime = held.Duration = Math.Max(held.Duration, buff.Duration);
            held.PassTime = 0;
            return;
        }

        buff.LeftTime = buff.Duration;
        FixTimeBuffDic.Add(buff.id, buff);
        BattleActionInterpreter.InterpreterBaseActions(this, buff.AddActions);
    }

    private void AddTriggerBuff(HighAction buff)
    {
        if (buff.Duration <= 0)
            buff.Duration = 1;
        if (TriggerBuffDic.TryGetValue(buff.id, out var held))
        {
            held.Duration = held.buffDurationType == BuffDurationType.NormalBuff ? held.Duration + buff.Duration : Math.Max(held.Duration, buff.Duration);
            return;
        }

        buff.PassTime = buff.TriggerDelay;
        TriggerBuffDic.Add(buff.id, buff);
        BattleActionInterpreter.InterpreterBaseActions(this, buff.AddActions);
    }

    // Loops over buffs use a copy of the list, so this buff may have ended already. A new buff with the same id must stay.
    private void RemoveBuff(Dictionary<int, HighAction> buffs, HighAction buff)
    {
        if (buffs.GetValueOrDefault(buff.id) != buff)
            return;
        var last = buff.RemoveActions;
        buff.RemoveActions = [];
        BattleActionInterpreter.InterpreterBaseActions(this, last);
        if (buffs.GetValueOrDefault(buff.id) == buff)
            buffs.Remove(buff.id);
    }

    private void RemoveBuffsWhere(Dictionary<int, HighAction> buffs, Predicate<HighAction> isOver)
    {
        if (buffs.Count == 0)
            return;
        var copy = CopyBuffs(buffs);
        foreach (var buff in copy.GetList())
            if (isOver(buff) && buffs.GetValueOrDefault(buff.id) == buff)
            {
                buffs.Remove(buff.id);
                BattleActionInterpreter.InterpreterBaseActions(this, buff.RemoveActions);
            }

        copy.Release();
    }
}
