namespace Proj_pavik;

/// <summary>The sets of server addresses.</summary>
public enum LoginEnum
{
    内网 = 1,
    谷歌 = 2,
    亚马逊 = 3,
}
