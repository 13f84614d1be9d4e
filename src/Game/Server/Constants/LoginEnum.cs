namespace Proj_pavik;

/// <summary>The servers among which the game can choose.</summary>
public enum LoginEnum
{
    内网 = 1,
    谷歌 = 2,
    亚马逊 = 3,
}
