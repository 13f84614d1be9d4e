namespace Proj_pavik;

/// <summary>Tells an endless band's leaderboard of the player's score.</summary>
public static class Rank_Upload
{
    public static void Post(int score, string board)
    {
        if (LoginControl.IsOffLine())
            return;
        var uid = ServerControl.GetUID();
        var request = new Request_Rank_Upload
        {
            uid = uid, name = board, score = score, category = (int)RankCategory.Total,
            ext = new RRUDD { nickName = UserDataManager.Instance.UserNickName, score = score, uid = uid },
        };
        TopList.Send(HttpProtocolType.Rank_Upload, "mini-toplist/knock", request, static _ => { });
    }
}
