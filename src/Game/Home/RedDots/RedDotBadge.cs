namespace Proj_pavik;

/// <summary>What a badge shows: the number of things to take or to read. If there are none, it shows a "!" for something new, or otherwise a small arrow for something that can be improved.</summary>
public readonly record struct RedDotBadge(int Count, bool IsNew = false, bool IsGrowth = false)
{
    public static readonly RedDotBadge None = default;

    /// <summary>Whether there is something to take, to read or to discover; a possible improvement alone doesn't count.</summary>
    public bool Calls => Count > 0 || IsNew;
}
