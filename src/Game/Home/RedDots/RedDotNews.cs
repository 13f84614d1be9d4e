using System.Reflection;

namespace Proj_pavik;

/// <summary>Decides a kind of new things. A badge for all of them calls until the player has looked at each, one for a single thing as long as it can be had.</summary>
public abstract class RedDotNews : RedDotTriggerOfEach
{
    private readonly string seenKey;

    protected RedDotNews() => seenKey = $"{StrConst.RedDot_Seen}{(int)GetType().GetCustomAttribute<RedDotAttribute>()!.Type}_";

    /// <summary>Whether there is something that the player has not looked at.</summary>
    public bool IsUnseen => FindIds().Any(id => CheckOne(id) && !IsSeen(id));

    /// <summary>All that may have news; none while the player can't look there.</summary>
    protected abstract IEnumerable<int> FindIds();

    /// <summary>Where one thing has news again and again, another number each time.</summary>
    protected virtual int GetVersion(int id) => 1;

    /// <summary>The player looks at all that is new.</summary>
    /// <returns>Whether he had not seen some of it.</returns>
    public bool Look()
    {
        var unseen = FindIds().Where(id => CheckOne(id) && !IsSeen(id)).ToArray();
        foreach (var id in unseen)
            PlayDataControl.I.SetData(seenKey + id, GetVersion(id));
        return unseen.Length > 0;
    }

    protected sealed override bool CheckAll() => FindIds().Any(CheckOne);

    private bool IsSeen(int id) => PlayDataControl.I.GetData(seenKey + id) == GetVersion(id);
}
