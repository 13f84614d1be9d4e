namespace Proj_pavik;

/// <summary>The flavours of leaderboards.</summary>
public enum RankEnum
{
    内网 = 1,
    谷歌 = 2,
    海外华为 = 3,
}
