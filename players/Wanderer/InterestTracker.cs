namespace Pavik.Players;

/// <summary>Decides how often the simulated player taps the same thing before losing interest in it.</summary>
public sealed class InterestTracker
{
    /// <summary>How much interest the player loses in a thing when a list has to be scrolled to reach it.</summary>
    public const int ScrollCost = 3;

    /// <summary>The end of the names of buttons that open a group of entries at home.</summary>
    public const string GroupButtonSuffix = "/Enter";

    private const int FullInterest = 12;

    private readonly Dictionary<string, int> lostInterest = [];

    /// <summary>Forgets all taps. This is called when a new visit begins, because by then there may be something new everywhere.</summary>
    public void Reset() => lostInterest.Clear();

    public bool IsInteresting(string name) => lostInterest.GetValueOrDefault(name) < FullInterest;

    public void LoseInterest(string name) => ReduceInterest(name, FullInterest);

    public void ReduceInterest(string name, int cost) => lostInterest[name] = lostInterest.GetValueOrDefault(name) + cost;

    /// <param name="isIdle">Whether the tap has changed nothing.</param>
    public void ReduceInterest(TapTarget call, bool isIdle) => ReduceInterest(call.Path, (call.Reason, isIdle) switch
    {
        (TapReason.Guide, _) or (TapReason.ClaimReward, false) => 0,
        (TapReason.ClaimReward or TapReason.NextScreen, true) => 4,
        // The tap has only opened a group at home, so its entries come next. That costs less interest than a tap without any effect.
        (_, true) when call.Path.EndsWith(GroupButtonSuffix, StringComparison.Ordinal) => 4,
        (_, false) => 3,
        (_, true) => FullInterest,
    });
}
