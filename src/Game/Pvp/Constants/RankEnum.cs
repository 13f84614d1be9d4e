namespace Proj_pavik;

/// <summary>The channels through which the game is distributed. They have different leaderboards.</summary>
public enum RankEnum
{
    内网 = 1,
    谷歌 = 2,
    海外华为 = 3,
}
