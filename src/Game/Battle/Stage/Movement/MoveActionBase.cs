namespace Proj_pavik;

/// <summary>The base of all steps of an enemy team. In a step, the enemies fly somewhere, turn, or carry out an order.</summary>
public abstract class MoveActionBase : IMoveAction
{
    private const int AnyMemberIndex = -1;

    /// <summary>The shortest time that a row can give. When no more than this is left, the time counts as over.</summary>
    protected const float MinStepSeconds = 0.001f;

    /// <summary>The team's own transform.</summary>
    protected Transform pTrans { get; private set; } = null!;

    /// <summary>All places of the team, each for one enemy, by their numbers.</summary>
    protected MoveEnemy?[] EnemyTransArray { get; private set; } = [];

    public MoveActionRef MoveActionRef { get; private set; } = null!;

    protected Action<MoveActionBase>? CallBack { get; private set; }

    /// <summary>Seconds that are left for this step.</summary>
    protected float mLeftTime { get; set; }

    /// <summary>The numbers of the row; each kind of step reads them in its own way. If the row has too few, the team leaves this step out.</summary>
    protected float[] Values => MoveActionRef.values;

    /// <summary>How many enemies of the team the row lists.</summary>
    protected int ListedEnemyCount => MoveActionRef.OPEnemyIndexs.Length;

    /// <inheritdoc/>
    /// <remarks>Overrides call this first.</remarks>
    public virtual void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        pTrans = root;
        EnemyTransArray = places;
        MoveActionRef = row;
        CallBack = onComplete;
        mLeftTime = row.MoveTime;
        if (row.OPEnemyIndexs is null or [])
            row.OPEnemyIndexs = [.. Enumerable.Range(0, places.Length)];
        else
            ResolveAnyMemberIndexes(row.OPEnemyIndexs);
    }

    public virtual void Move(float elapsed) { }

    /// <summary>Tells the team that the step is done.</summary>
    public virtual void OnComplete() => CallBack?.Invoke(this);

    /// <summary>Called when the team drops the step, whether it was done or not.</summary>
    public virtual void OnDestroy() { }

    /// <summary>Reads one of the <see cref="Values"/> that is a whole number.</summary>
    protected static int ToInt(float value) => (int)value;

    /// <summary>Returns the shorter turn that leads to the same angle, from -180 to 180 degrees.</summary>
    protected static float NormalizeTurnAngle(float degrees)
    {
        degrees %= 360;
        if (degrees >= 180)
            return degrees - 360;
        return degrees < -180 ? degrees + 360 : degrees;
    }

    protected static void RunHighAction(MoveEnemy? place, int highAction)
    {
        if (place?.View?.runTimeShip is { } ship)
            BattleActionInterpreter.InterpreterHighAction(ship, HighActionDictionary.GetParam(highAction));
    }

    /// <summary>Returns the place of an enemy, by its position in the row's list. Returns null if the enemy could not be made.</summary>
    protected Transform? GetListedEnemyTransform(int position)
    {
        var member = MoveActionRef.OPEnemyIndexs[position];
        return (uint)member < (uint)EnemyTransArray.Length ? GetMemberTransform(member) : null;
    }

    protected Transform? GetMemberTransform(int member) => EnemyTransArray[member] is { } place && place.IsAlive() ? place.Transform : null;

    private void ResolveAnyMemberIndexes(int[] listed)
    {
        var used = listed.Where(static member => member != AnyMemberIndex).ToArray();
        for (var i = 0; i < listed.Length; i++)
            if (listed[i] == AnyMemberIndex)
                listed[i] = PickUnusedEnemyIndex(used);
    }

    private int PickUnusedEnemyIndex(int[] used)
    {
        var candidates = Enumerable.Range(0, EnemyTransArray.Length).Except(used).ToList();
        var existing = candidates.FindAll(member => GetMemberTransform(member) is not null);
        return existing.Count > 0 ? Utils_Random.GetRandom(existing) : candidates.FirstOrDefault();
    }
}
