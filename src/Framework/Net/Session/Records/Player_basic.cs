namespace CommonGameModule.User;

/// <summary>The basic facts about the player in a lobby's answer.</summary>
public sealed class Player_basic
{
    public string? avatar;
    public string? nick;
    public int playerLv;
    public int vipLv;
    public int passportLv;
    public long regTime;
    public int loginDayAcc;
    public int loginDayStreak;
    public long loginTime;
    public int payAcc;
    public long gameTimeAcc;
    public int interstAdsAcc;
    public int videoAdsAcc;
    public int regDayAcc;
}
