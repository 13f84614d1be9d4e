namespace Pavik.Players;

/// <summary>Decides how often the simulated player taps the same thing before losing interest in it.</summary>
public sealed class Interest
{
    /// <summary>How much interest the player loses in a thing when a list has to be scrolled to reach it.</summary>
    public const int Pull = 3;

    /// <summary>The end of the names of buttons that open a group of entries at home.</summary>
    public const string Group = "/Enter";

    private const int Whole = 12;

    private readonly Dictionary<string, int> worn = [];

    /// <summary>Forgets all taps. This is called when a new visit begins, because by then there may be something new everywhere.</summary>
    public void Renew() => worn.Clear();

    public bool IsAlive(string name) => worn.GetValueOrDefault(name) < Whole;

    public void Lose(string name) => Wear(name, Whole);

    public void Wear(string name, int cost) => worn[name] = worn.GetValueOrDefault(name) + cost;

    /// <param name="isIdle">Whether the tap has changed nothing.</param>
    public void Wear(Call call, bool isIdle) => Wear(call.Name, (call.Kind, isIdle) switch
    {
        (CallKind.Guide, _) or (CallKind.Take, false) => 0,
        (CallKind.Take or CallKind.Step, true) => 4,
        // The tap has only opened a group at home, so its entries come next. That costs less interest than a tap without any effect.
        (_, true) when call.Name.EndsWith(Group, StringComparison.Ordinal) => 4,
        (_, false) => 3,
        (_, true) => Whole,
    });
}
