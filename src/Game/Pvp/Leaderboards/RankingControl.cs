namespace Proj_pavik;

/// <summary>
/// A ranking in which the player competes with bots. Won missions raise the player's place, and each new day lowers it.
/// The four bots around the player stay the same until the player has left them behind.
/// </summary>
public sealed class RankingControl : RichControlBase<RankingControl>
{
    private const int BotCount = 4;
    private const int MaxRankGainWithSameBots = 3;
    private const int RankDropEndMissionId = 15210;
    private const int SecondsPerDay = 86_400;
    private const int MaxIdleDays = 3;

    private int[] botRanks = [];
    private BotConfig[] bots = [];
    private int placesGained;

    /// <summary>The player's place before the last win that has raised it.</summary>
    public int RankBeforeWin => GetCurRanknum() + placesGained;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    private static int LastRank => ConfigMgr.Instance.constSettingConfig.InitialRank;

    public override void InitAfterLogin()
    {
        placesGained = 0;
        var rank = GetCurRanknum();
        // A new player has no place yet, and begins with the last one.
        if (rank == 0)
        {
            SetRankTo(LastRank);
            return;
        }

        var nearby = GetNearbyRanks(rank);
        botRanks = [];
        bots = [];
        FillRankBots(rank, place => BotConfigDictionary.GetParam(PlayDataManager.GetData($"{StrConst.TotalRankInfo}{Array.IndexOf(nearby, place) + 1}")));
    }

    public override void OnDispose()
    {
        base.OnDispose();
        botRanks = [];
        bots = [];
    }

    public int GetCurRanknum() => PlayDataManager.GetData(StrConst.PlayerRank);

    /// <summary>Returns the bots around <see cref="RankBeforeWin"/>, the best first.</summary>
    public BotConfig[] GetBotData() => GetRankBotInfo(RankBeforeWin, PlayDataManager.GetData(StrConst.TotalPlayerRank));

    /// <summary>Raises the player's place after a win.</summary>
    /// <returns>The new place.</returns>
    public int GetNextRankNum()
    {
        var rank = GetCurRanknum();
        var band = MissionBoard.FindByRank(rank);
        var next = ClampRank(rank - GetRandomRankChange(band?.UpMin, band?.UpMax));
        placesGained = rank - next;
        PlayDataManager.SetData(StrConst.PlayerRank, next);
        return next;
    }

    /// <summary>Returns the bots around a place, the best first. Bots that the player has overtaken are one place lower than before.</summary>
    /// <param name="shownRank">The player's place when the bots were last shown.</param>
    public BotConfig[] GetRankBotInfo(int rank, int shownRank)
    {
        PlayDataManager.SetData(StrConst.TotalPlayerRank, rank);
        var before = botRanks;
        var known = shownRank - rank <= MaxRankGainWithSameBots ? bots : [];
        FillRankBots(rank, place => known.ElementAtOrDefault(Array.IndexOf(before, place > rank && place <= shownRank ? place - 1 : place)));
        return bots;
    }

    /// <summary>Saves the bots around the player for the next start.</summary>
    public void SetData()
    {
        for (var i = 0; i < bots.Length; i++)
            PlayDataManager.SetData($"{StrConst.TotalRankInfo}{i + 1}", bots[i].id);
    }

    /// <summary>Lowers the player's place each morning, and further after several days without a visit.</summary>
    public void RankFalldown()
    {
        var rank = GetCurRanknum();
        if (rank == 0 || rank == LastRank || PlayDataManager.GetMissionFinishState(RankDropEndMissionId) == MissionFinishState.Pass)
            return;
        var idleDays = (DateTools.GetCurrentTotalSecond_Long() - HangupControl.I.GetLastHangupRwdTimer()) / SecondsPerDay;
        for (var day = 0; day < Math.Clamp(idleDays, 1, MaxIdleDays); day++)
        {
            var band = MissionBoard.FindByRank(rank);
            rank = ClampRank(rank + GetRandomRankChange(band?.DownMin, band?.DownMax));
        }

        SetRankTo(rank);
    }

    /// <summary>Moves the player to that place, among new bots.</summary>
    public void SetRankTo(int rank)
    {
        placesGained = 0;
        PlayDataManager.SetData(StrConst.PlayerRank, rank);
        PlayDataManager.SetData(StrConst.TotalPlayerRank, rank);
        FillRankBots(rank, static _ => null);
        SetData();
    }

    private static int[] GetNearbyRanks(int rank)
        => rank > 2 ? [rank - 2, rank - 1, rank + 1, rank + 2] : [.. Enumerable.Range(1, BotCount + 1).Where(place => place != rank)];

    private static int ClampRank(int rank) => Math.Clamp(rank, 1, LastRank);

    private static int GetRandomRankChange(float? least, float? most) => Utils_Random.GetRandom((int)(least ?? 0), (int)(most ?? 0));

    /// <param name="known">Returns the bot that already stands on a place, or null for a new one.</param>
    private void FillRankBots(int rank, Func<int, BotConfig?> known)
    {
        var strangers = new Queue<BotConfig>(BotRankHelper.GetSomeBotConfig(2 * BotCount).Except(bots));
        botRanks = GetNearbyRanks(rank);
        bots = Array.ConvertAll(botRanks, place => known(place) ?? strangers.Dequeue());
    }
}
