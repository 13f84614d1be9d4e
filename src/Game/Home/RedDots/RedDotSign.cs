namespace Proj_pavik;

/// <summary>What a badge says: how many things there are to take or to read; without any, that something is new; or else only that something could grow, which nobody has to be called for.</summary>
public readonly record struct RedDotSign(int Count, bool IsNew = false, bool IsGrowth = false)
{
    public static readonly RedDotSign None = default;

    /// <summary>It is worth a tap.</summary>
    public bool Calls => Count > 0 || IsNew;
}
