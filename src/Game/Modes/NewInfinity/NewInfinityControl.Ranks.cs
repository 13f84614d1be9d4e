using System.Collections;
using System.Globalization;

namespace Proj_pavik;

/// <content>The leaderboards of the ladder: the player's place, the weekly rewards, and the players who reached a level first.</content>
public sealed partial class NewInfinityControl
{
    public const string NewInfintyRankKey_Daily = "NIRANK_D";
    public const string NewInfintyRankKey_Week = "NIRANK_W";

    /// <summary>How many places a page of the leaderboard has.</summary>
    public const int PageCount = 20;

    private const float RankRefreshSeconds = 60;
    private const int LastNumberedRank = 500;
    private const float AnswerTimeoutSeconds = 5;
    private const string OwedWeeksKey = "NIWeekOwed";
    private const int AbroadRankRegion = 3;

    private readonly Dictionary<int, GetRankResponseData> rankPages = [];
    private readonly HashSet<int> awaitedRankPages = [];
    private float rankRefreshTimer;
    private NIQueryState queryState = NIQueryState.Waiting;

    public enum NIQueryState
    {
        Waiting = 2,
        InQuery = 4,
    }

    /// <summary>The players who reached a level first, by the number of the level.</summary>
    public SortedDictionary<int, QueryRankData> RankDatas { get; } = [];

    private static CustomTransmitter LeaderboardTransmitter => CustomTransmitterControl.I.CustomTransmitter;

    private static List<NIRankReward> WorldFirstRewards => NIRankRewardDictionary.GetParamList();

    private static UserDataManager UserDataManager => UserDataManager.Instance;

    private static string AvatarSpriteName => PlayerAvatarDictionary.GetParam(UserDataManager.GetUserAvatar())?.avatarSprite ?? "";

    private static bool IsAbroad => (int)RiRodiDoruRadudu.Instance.rankEnum == AbroadRankRegion;

    public override void Updata(float elapsed, float realElapsed)
    {
        if (!ActiveUpdate)
            return;
        rankRefreshTimer += elapsed;
        if (rankRefreshTimer < RankRefreshSeconds)
            return;
        // HasNet looks through all networks of the device, which would take too long in every frame.
        if (ServerControl.HasNet())
            RankDataUpdate();
        else
            rankRefreshTimer = 0;
    }

    /// <summary>Tells the leaderboards which level the player has reached.</summary>
    public void SendMissionRank(int level)
    {
        if (!ServerControl.HasNet())
        {
            Utils_Log.LogActivity("无网络，无法上传数据");
            return;
        }

        RequestRankData(ServerControl.GetUID(), UserDataManager.UserNickName, AvatarSpriteName, level, RankCategory.Total);
        if (GetRankReward(level) is not null)
            SubmitWorldFirst(level);
    }

    public void RequestRankData(string uid, string nickname, string avatar, int score, RankCategory category)
    {
        if (IsValidUid(uid))
            LeaderboardTransmitter.SendRankDataRequest(new SendRankRequestData
            {
                name = GetLeaderboardKey(category), category = (int)category, uid = uid, score = score,
                ext = new RankExtendedData { nick = nickname, avatar = avatar, level = score, uid = uid },
            });
    }

    public void PushRankData(string uid, string avatar, string nickname, int level)
    {
        if (IsValidUid(uid))
            LeaderboardTransmitter.PushRankRequestDataRequest(new PushRankRequestData
            {
                category = GetFirstPassRankStr(level), detail = new PushRankDetail { uid = uid, level = level, name = nickname, avatar = avatar },
            });
    }

    public void GetRankDataRequest(RankCategory category, int page, int count)
    {
        awaitedRankPages.Add(page);
        LeaderboardTransmitter.GetRankRequestDataRequest(new GetRankRequestData
        {
            name = GetLeaderboardKey(category), category = (int)category, uid = ServerControl.GetUID(), page = page, count = count,
        });
    }

    public void RankDataUpdate()
    {
        rankRefreshTimer = 0;
        GetRankDataRequest(RankCategory.Total, 0, PageCount);
    }

    /// <summary>Returns the places on a page of the leaderboard, or an empty list before an answer for this page has come.</summary>
    public List<RankStruct> GetRankDataList(int page) => [.. rankPages.GetValueOrDefault(page)?.data?.list ?? []];

    /// <summary>Returns whether the game still waits for this page of the leaderboard.</summary>
    public bool IsRankPageAwaited(int page) => awaitedRankPages.Contains(page);

    /// <summary>Returns the player's place on the leaderboard, or 0 if the player has none.</summary>
    public int GetOwnRank() => rankPages.GetValueOrDefault(0)?.data?.no ?? 0;

    /// <summary>Asks the server who reached levels first, for all levels for which the game does not know it yet.</summary>
    public void GetRankDatas() => QueryRankData([.. RankDatas.Where(static level => level.Value.rankList.Length == 0).Select(static level => level.Key)], 0, 0);

    public void QueryRankData(List<int> levels, int start, int end)
    {
        if (levels.Count == 0)
            return;
        queryState = NIQueryState.InQuery;
        LeaderboardTransmitter.QueryRankRequestDataRequest(new QueryRankRequestData
        {
            categoryList = levels.ConvertAll(GetFirstPassRankStr), startIndex = start, endIndex = end,
        });
    }

    public NIQueryState GetQueryState() => queryState;

    public void ResetQueryState() => queryState = NIQueryState.Waiting;

    public int GetRankRewardIdByIndex(int rank) => NewInfinityRank.FindByRankOrLast(rank)?.id ?? 0;

    /// <summary>Returns the state of a reward: 1 can be taken, 2 already taken.</summary>
    public int GetImpactRankRewardState(int rewardId) => PlayDataControl.GetData(StrConst.IRReward_ + rewardId);

    public void SetImpactRankRewardState(int rewardId, int state) => PlayDataControl.SetData(StrConst.IRReward_ + rewardId, state);

    public bool CheckImpactRankReward() => CountClaimableImpactRewards() > 0;

    public int CountClaimableImpactRewards() => WorldFirstRewards.Count(reward => GetImpactRankRewardState(reward.id) == ClaimableState);

    public NIRankReward? GetRankReward(int level) => WorldFirstRewards.FindLast(reward => reward.targetLv == level);

    /// <summary>Takes the reward for a level that some player has reached first.</summary>
    public void ObtainImpactRankReward(NIRankReward? reward)
    {
        if (reward is null || GetImpactRankRewardState(reward.id) != ClaimableState)
            return;
        SetImpactRankRewardState(reward.id, ClaimedState);
        TempDataManager.Instance.ShowAndGive(reward.Rewards, ItemWayInfo.NewInfinity);
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityImpactLv);
    }

    private static bool IsValidUid(string uid) => uid is not ("" or "0");

    private static string GetLeaderboardKey(RankCategory category) => category switch
    {
        RankCategory.Daily => NewInfintyRankKey_Daily,
        RankCategory.Week => NewInfintyRankKey_Week,
        _ => IsAbroad ? "NIRANK_HWHW" : "NIRANK_GG",
    };

    private static string GetFirstPassRankStr(int level) => (IsAbroad ? "NIRANK-HWHW_" : "NIRank-GG_") + level;

    // Reads the level from the name of a leaderboard, which ends with it.
    private static int ParseLevel(string? board)
        => board?.Split('_') is [_, var level, ..] && int.TryParse(level, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    // Returns an entry for a place that is missing in the server's answer, because no player holds it.
    private static RankStruct CreateEmptyRank(int page, int index) => new() { no = (page * PageCount) + index + 1 };

    private void ListenToLeaderboards()
    {
        RegListener(MyGlobalEventType.SendRankResponse, _ => RankDataUpdate());
        RegListener(MyGlobalEventType.GetRankResponse, OnRankPageReceived);
        RegListener(MyGlobalEventType.PushRankResponse, static _ => Utils_Log.LogActivity("提交数据回调完成"));
        RegListener(MyGlobalEventType.QueryRankResponse, OnWorldFirstsReceived);
        RegListener(MyGlobalEventType.CD_NIRankReward, _ => OnWeekEnded());
    }

    private void ResetLeaderboards()
    {
        RankDatas.Clear();
        foreach (var reward in WorldFirstRewards)
            RankDatas[reward.targetLv] = new QueryRankData();
        rankRefreshTimer = RankRefreshSeconds;
    }

    private void OnRankPageReceived(object?[]? args)
    {
        if (args is not [var reply, ..])
            return;
        if (reply is GetRankResponseData { data: { } page } received)
        {
            var known = GetRankDataList(page.page);
            var list = page.list ?? [];
            page.list = [.. Enumerable.Range(0, PageCount).Select(i => list.ElementAtOrDefault(i) ?? CreateEmptyEntry(i))];
            rankPages[page.page] = received;
            awaitedRankPages.Remove(page.page);

            RankStruct CreateEmptyEntry(int i) => i < known.Count ? new RankStruct { no = known[i].no } : CreateEmptyRank(page.page, i);
        }
        else
        {
            // A failed answer does not say to which page it belongs, so the game stops waiting for all pages.
            awaitedRankPages.Clear();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshRankData);
    }

    private void SubmitWorldFirst(int level) => PushRankData(ServerControl.GetUID(), AvatarSpriteName, UserDataManager.UserNickName, level);

    private void OnWorldFirstsReceived(object?[]? args)
    {
        if (args is not [var reply, ..])
            return;
        Utils_Log.LogActivity("查询数据回调完成");
        foreach (var board in ((reply as QueryRankResponseData)?.data?.dataList ?? []).OfType<QueryRankData>())
        {
            var level = ParseLevel(board.category);
            if (GetRankReward(level) is not { } reward)
                continue;
            board.rankList ??= [];
            RankDatas[level] = board;
            // Nobody is on the board of this level, although the player has won it. So the level was won offline, and the board has to be told now.
            if (board.rankList.Length == 0 && level <= GetNIMaxLevel())
                SubmitWorldFirst(level);
            else if (board.rankList.Length > 0 && GetImpactRankRewardState(reward.id) == LockedState)
                SetImpactRankRewardState(reward.id, ClaimableState);
        }

        queryState = NIQueryState.Waiting;
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityImpactLv);
    }

    private void OnWeekEnded()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            return;
        PlayDataControl.AddData(OwedWeeksKey, 1);
        UpdateManager.Instance.StartRoutine(SendWeeklyRewardMails());
    }

    // Pays the weeks that have ended, by mail. Without an answer from the leaderboard, the next login tries again.
    // If several of these routines run, the first one with an answer pays all weeks, so that no week is paid twice.
    private IEnumerator SendWeeklyRewardMails()
    {
        // Without a login, the leaderboard would be empty, and the player would only get the reward for the last place.
        if (!ServerControl.HasNet() || (RiRodiDoruRadudu.Instance.OpenAccount && LoginControl.IsOffLine()))
            yield break;
        GetRankDataRequest(RankCategory.Total, 0, PageCount);
        for (var waited = 0f; IsRankPageAwaited(0); waited += Time.UnscaledDelta)
        {
            if (waited > AnswerTimeoutSeconds)
                yield break;
            yield return null;
        }

        var weeks = PlayDataControl.GetData(OwedWeeksKey);
        PlayDataControl.SetData(OwedWeeksKey, 0);
        var rank = GetOwnRank();
        var paidRank = rank is >= 1 and <= LastNumberedRank ? rank : LastNumberedRank + 1;
        if (NewInfinityRankDictionary.GetParam(GetRankRewardIdByIndex(paidRank)) is not { } band)
            yield break;
        // Each mail gets its own second, because the time of a mail is also its id.
        // All mails are added in one call, with one save; otherwise, all mails after the first one could be lost.
        var now = ServerControl.GetServerTime();
        var days = ConfigMgr.Instance.constSettingConfig.NewInfinityRewardsTime;
        var mails = Enumerable.Range(0, weeks).SelectMany(week => EmailControl.I.CreatNewInfinityWeekMail(now - week, days, band.Rewards));
        if (EmailControl.I.TryAddMail([.. mails]))
            Log.Warning("发送排行榜奖励");
    }
}
