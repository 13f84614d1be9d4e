namespace Proj_pavik;

/// <summary>What a badge shows: how many things there are to take or read; if none, a "!" for something new, or an arrow for a possible improvement.</summary>
public readonly record struct RedDotBadge(int Count, bool IsNew = false, bool IsUpgradeHint = false)
{
    public static readonly RedDotBadge None = default;

    /// <summary>Whether there is something to take, to read or to discover; a possible improvement alone doesn't count.</summary>
    public bool NeedsAttention => Count > 0 || IsNew;
}
