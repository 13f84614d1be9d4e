namespace Proj_pavik;

/// <summary>Who stands there.</summary>
public sealed class RRQDD_EXT
{
    public long uid;
    public string? nickName;

    /// <summary>Whoever has chosen no name is called by his number.</summary>
    public string GetNickName() => string.IsNullOrEmpty(nickName) ? $"{uid}" : nickName;
}
