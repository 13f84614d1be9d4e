namespace Proj_pavik;

/// <summary>The player who holds a place on a leaderboard of the endless levels.</summary>
public sealed class RRQDD_EXT
{
    public long uid;
    public string? nickName;

    /// <summary>Returns the name, or the number of the account if the player has chosen no name.</summary>
    public string GetNickName() => string.IsNullOrEmpty(nickName) ? $"{uid}" : nickName;
}
