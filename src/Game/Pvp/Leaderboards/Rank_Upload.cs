namespace Proj_pavik;

/// <summary>Sends the player's score to the leaderboard of the player's group in the endless levels.</summary>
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
        EndlessLeaderboardClient.Send(HttpProtocolType.Rank_Upload, "mini-toplist/knock", request, static _ => { });
    }
}
