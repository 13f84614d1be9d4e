namespace Pavik.Players;

/// <summary>How long a player goes on tapping the same things.</summary>
public sealed class Interest
{
    /// <summary>What it costs to pull a list to something.</summary>
    public const int Pull = 3;

    /// <summary>What opens a group of entries at home ends so.</summary>
    public const string Group = "/Enter";

    private const int Whole = 12;

    private readonly Dictionary<string, int> worn = [];

    /// <summary>In another visit everything is worth a look again.</summary>
    public void Renew() => worn.Clear();

    public bool IsAlive(string name) => worn.GetValueOrDefault(name) < Whole;

    public void Lose(string name) => Wear(name, Whole);

    public void Wear(string name, int cost) => worn[name] = worn.GetValueOrDefault(name) + cost;

    /// <param name="isIdle">The tap has changed nothing.</param>
    public void Wear(Call call, bool isIdle) => Wear(call.Name, (call.Kind, isIdle) switch
    {
        (CallKind.Guide, _) or (CallKind.Take, false) => 0,
        (CallKind.Take or CallKind.Step, true) => 4,
        // A group at home unfolds, and its entries come next.
        (_, true) when call.Name.EndsWith(Group, StringComparison.Ordinal) => 4,
        (_, false) => 3,
        (_, true) => Whole,
    });
}
