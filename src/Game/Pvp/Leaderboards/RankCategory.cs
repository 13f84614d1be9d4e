namespace Proj_pavik;

/// <summary>The period that a leaderboard covers.</summary>
public enum RankCategory
{
    Total = 1,
    Daily = 2,
    Week = 3,
}
