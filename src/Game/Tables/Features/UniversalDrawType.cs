namespace Proj_pavik;

/// <summary>The kinds of random draws, see <see cref="UniversalDrawConfig"/>.</summary>
public enum UniversalDrawType
{
    Activity_QingLong = 1,
    Activity_BaiHu = 2,
    Activity_Xuanwu = 3,
    Activity_Pilot = 10,
}
