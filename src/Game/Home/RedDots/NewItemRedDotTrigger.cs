using System.Reflection;

namespace Proj_pavik;

/// <summary>
/// The base of triggers for new things, such as a ship that can be unlocked.
/// A badge for all of them is shown until the player has looked at each; a badge for a single thing is shown as long as the player can get it.
/// </summary>
public abstract class NewItemRedDotTrigger : ItemRedDotTrigger
{
    private readonly string seenKeyPrefix;

    protected NewItemRedDotTrigger() => seenKeyPrefix = $"{StrConst.RedDotSeenPrefix}{(int)GetType().GetCustomAttribute<RedDotAttribute>()!.Type}_";

    /// <summary>Whether there is a new thing that the player hasn't looked at.</summary>
    public bool HasUnseenItem => GetCandidateIds().Any(id => CheckById(id) && !IsSeen(id));

    /// <summary>The ids of all things that may be new; none while the player can't open their screen.</summary>
    protected abstract IEnumerable<int> GetCandidateIds();

    /// <summary>Returns a number that changes each time the thing becomes new again. To be overridden if things can be new several times.</summary>
    protected virtual int GetItemVersion(int id) => 1;

    /// <summary>Marks all new things as seen by the player.</summary>
    /// <returns>Whether the player hadn't seen some of them before.</returns>
    public bool MarkAllSeen()
    {
        var unseen = GetCandidateIds().Where(id => CheckById(id) && !IsSeen(id)).ToArray();
        foreach (var id in unseen)
            PlayDataControl.I.SetData(seenKeyPrefix + id, GetItemVersion(id));
        return unseen.Length > 0;
    }

    protected sealed override bool CheckAny() => GetCandidateIds().Any(CheckById);

    private bool IsSeen(int id) => PlayDataControl.I.GetData(seenKeyPrefix + id) == GetItemVersion(id);
}
