namespace Proj_pavik;

/// <summary>The base of all steps.</summary>
public abstract class MoveActionBase : IMoveAction
{
    private const int AnyMember = -1;

    /// <summary>What is left of a time before it counts as over; also the least time that a row can give.</summary>
    protected const float NoTime = 0.001f;

    /// <summary>The team's own transform.</summary>
    protected Transform pTrans { get; private set; } = null!;

    /// <summary>All places of the team, by their numbers.</summary>
    protected MoveEnemy?[] EnemyTransArray { get; private set; } = [];

    public MoveActionRef MoveActionRef { get; private set; } = null!;

    protected Action<MoveActionBase>? CallBack { get; private set; }

    /// <summary>Seconds.</summary>
    protected float mLeftTime { get; set; }

    /// <summary>What the kind reads; a row that has fewer is left out by the team.</summary>
    protected float[] Values => MoveActionRef.values;

    /// <summary>How many places the row lists.</summary>
    protected int ListedCount => MoveActionRef.OPEnemyIndexs.Length;

    /// <inheritdoc/>
    /// <remarks>Overrides call this first.</remarks>
    public virtual void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        (pTrans, EnemyTransArray, MoveActionRef, CallBack, mLeftTime) = (root, places, row, onComplete, row.MoveTime);
        if (row.OPEnemyIndexs is null or [])
            row.OPEnemyIndexs = [.. Enumerable.Range(0, places.Length)];
        else
            PickAnyMembers(row.OPEnemyIndexs);
    }

    public virtual void Move(float elapsed) { }

    /// <summary>The step is done; its team lets it go.</summary>
    public virtual void OnComplete() => CallBack?.Invoke(this);

    /// <summary>The step is over: the team has ended or does something else.</summary>
    public virtual void OnDestroy() { }

    /// <summary>Whole numbers stand among the values, too.</summary>
    protected static int Whole(float value) => (int)value;

    /// <summary>The same turn the shorter way round, in degrees.</summary>
    protected static float ShorterWay(float degrees)
    {
        degrees %= 360;
        return degrees >= 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;
    }

    protected static void RunOnShip(MoveEnemy? place, int highAction)
    {
        if (place?.View?.runTimeShip is { } ship)
            BattleActionInterpreter.InterpreterHighAction(ship, HighActionDictionary.GetParam(highAction));
    }

    /// <summary>The place at that position of the row's list; none where no enemy could be made.</summary>
    protected Transform? ListedPlace(int position)
    {
        var member = MoveActionRef.OPEnemyIndexs[position];
        return (uint)member < (uint)EnemyTransArray.Length ? PlaceOf(member) : null;
    }

    protected Transform? PlaceOf(int member) => EnemyTransArray[member] is { } place && place.IsAlive() ? place.Transform : null;

    private void PickAnyMembers(int[] listed)
    {
        var used = listed.Where(static member => member != AnyMember).ToArray();
        for (var i = 0; i < listed.Length; i++)
            if (listed[i] == AnyMember)
                listed[i] = PickUnusedEnemyIndex(used);
    }

    private int PickUnusedEnemyIndex(int[] used)
    {
        var candidates = Enumerable.Range(0, EnemyTransArray.Length).Except(used).ToList();
        var existing = candidates.FindAll(member => PlaceOf(member) is not null);
        return existing.Count > 0 ? Utils_Random.GetRandom(existing) : candidates.FirstOrDefault();
    }
}
