namespace Proj_pavik;

/// <summary>The time that a leaderboard counts.</summary>
public enum RankCategory
{
    Total = 1,
    Daily = 2,
    Week = 3,
}
