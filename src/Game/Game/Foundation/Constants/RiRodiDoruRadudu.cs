namespace Proj_pavik;

/// <summary>The build's developer switches, set in the boot scene.</summary>
public sealed class RiRodiDoruRadudu : SingletonComponent<RiRodiDoruRadudu>
{
    public LoginEnum qd_Local = LoginEnum.内网;
    public LoginEnum qd_Out = LoginEnum.谷歌;
    public RankEnum rankEnum = RankEnum.谷歌;
    public string UserAccountName = "Test123";
    public bool OpenAccount;
    public bool UseAccountName;

    /// <summary>Tutorial guides run only when this is on.</summary>
    public bool OpenGuide;

    /// <summary>Captures the rows that the first battle uses.</summary>
    public bool OpenFirstBattleCollect;

    /// <summary>The number of the configuration folder.</summary>
    public int UseConfigID = 1;

    public string ActivityTest = "";
    public bool usingSever = true;
    public bool HaveNet = true;
    public int GameVersion = 1800;
}
