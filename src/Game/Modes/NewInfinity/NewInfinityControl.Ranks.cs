using System.Collections;
using System.Globalization;

namespace Proj_pavik;

/// <content>The ladder's leaderboards: the player's place, what a week brings, and who reached levels first.</content>
public sealed partial class NewInfinityControl
{
    public const string NewInfintyRankKey_Daily = "NIRANK_D";
    public const string NewInfintyRankKey_Week = "NIRANK_W";

    /// <summary>Places of a page.</summary>
    public const int PageCount = 20;

    private const float RefreshSeconds = 60;
    private const int LastPlaceByNumber = 500;
    private const float SecondsToAnswer = 5;
    private const string OwedWeeks = "NIWeekOwed";
    private const int OtherCountries = 3;

    private readonly Dictionary<int, GetRankResponseData> rankPages = [];
    private readonly HashSet<int> awaitedPages = [];
    private float rankRefreshTimer;
    private NIQueryState queryState = NIQueryState.Waiting;

    public enum NIQueryState
    {
        Waiting = 2,
        InQuery = 4,
    }

    /// <summary>Who reached levels first, by the level.</summary>
    public SortedDictionary<int, QueryRankData> RankDatas { get; } = [];

    private static CustomTransmitter Leaderboards => CustomTransmitterControl.I.CustomTransmitter;

    private static List<NIRankReward> FirstRewards => NIRankRewardDictionary.GetParamList();

    private static UserDataManager User => UserDataManager.Instance;

    private static string Avatar => PlayerAvatarDictionary.GetParam(User.GetUserAvatar())?.avatarSprite ?? "";

    private static bool IsAbroad => (int)RiRodiDoruRadudu.Instance.rankEnum == OtherCountries;

    public override void Updata(float elapsed, float realElapsed)
    {
        if (!ActiveUpdate)
            return;
        rankRefreshTimer += elapsed;
        if (rankRefreshTimer < RefreshSeconds)
            return;
        // Only now, because the device looks through all its networks for the answer.
        if (ServerControl.HasNet())
            RankDataUpdate();
        else
            rankRefreshTimer = 0;
    }

    /// <summary>Tells the leaderboards how far the player is.</summary>
    public void SendMissionRank(int level)
    {
        if (!ServerControl.HasNet())
        {
            Utils_Log.LogActivity("无网络，无法上传数据");
            return;
        }

        RequestRankData(ServerControl.GetUID(), User.UserNickName, Avatar, level, RankCategory.Total);
        if (GetRankReward(level) is not null)
            TellFirst(level);
    }

    public void RequestRankData(string uid, string nickname, string avatar, int score, RankCategory category)
    {
        if (IsKnown(uid))
            Leaderboards.SendRankDataRequest(new SendRankRequestData
            {
                name = GetBoard(category), category = (int)category, uid = uid, score = score,
                ext = new RankExtendedData { nick = nickname, avatar = avatar, level = score, uid = uid },
            });
    }

    public void PushRankData(string uid, string avatar, string nickname, int level)
    {
        if (IsKnown(uid))
            Leaderboards.PushRankRequestDataRequest(new PushRankRequestData
            {
                category = GetFirstPassRankStr(level), detail = new PushRankDetail { uid = uid, level = level, name = nickname, avatar = avatar },
            });
    }

    public void GetRankDataRequest(RankCategory category, int page, int count)
    {
        awaitedPages.Add(page);
        Leaderboards.GetRankRequestDataRequest(new GetRankRequestData { name = GetBoard(category), category = (int)category, uid = ServerControl.GetUID(), page = page, count = count });
    }

    public void RankDataUpdate()
    {
        rankRefreshTimer = 0;
        GetRankDataRequest(RankCategory.Total, 0, PageCount);
    }

    /// <summary>The places of a page; none before it was asked for.</summary>
    public List<RankStruct> GetRankDataList(int page) => [.. rankPages.GetValueOrDefault(page)?.data?.list ?? []];

    /// <summary>Whether a page was asked for and has not come.</summary>
    public bool IsAwaited(int page) => awaitedPages.Contains(page);

    /// <summary>Where the player stands; 0 for nowhere.</summary>
    public int GetOwnPlace() => rankPages.GetValueOrDefault(0)?.data?.no ?? 0;

    /// <summary>Asks who was first on those levels of which nobody is known.</summary>
    public void GetRankDatas() => QueryRankData([.. RankDatas.Where(static level => level.Value.rankList.Length == 0).Select(static level => level.Key)], 0, 0);

    public void QueryRankData(List<int> levels, int start, int end)
    {
        if (levels.Count == 0)
            return;
        queryState = NIQueryState.InQuery;
        Leaderboards.QueryRankRequestDataRequest(new QueryRankRequestData { categoryList = levels.ConvertAll(GetFirstPassRankStr), startIndex = start, endIndex = end });
    }

    public NIQueryState GetQueryState() => queryState;

    public void ResetQueryState() => queryState = NIQueryState.Waiting;

    public int GetRankRewardIdByIndex(int place) => NewInfinityRank.OfPlace(place)?.id ?? 0;

    /// <summary>1 for a reward that can be taken, 2 for one that was.</summary>
    public int GetImpactRankRewardState(int rewardId) => Progress.GetData(StrConst.IRReward_ + rewardId);

    public void SetImpactRankRewardState(int rewardId, int state) => Progress.SetData(StrConst.IRReward_ + rewardId, state);

    public bool CheckImpactRankReward() => CountImpactRankRewards() > 0;

    public int CountImpactRankRewards() => FirstRewards.Count(reward => GetImpactRankRewardState(reward.id) == Claimable);

    public NIRankReward? GetRankReward(int level) => FirstRewards.FindLast(reward => reward.targetLv == level);

    /// <summary>Takes the reward for a level that somebody was first on.</summary>
    public void ObtainImpactRankReward(NIRankReward? reward)
    {
        if (reward is null || GetImpactRankRewardState(reward.id) != Claimable)
            return;
        SetImpactRankRewardState(reward.id, Claimed);
        TempDataManager.Instance.Give(reward.Rewards, ItemWayInfo.NewInfinity);
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityImpactLv);
    }

    private static bool IsKnown(string uid) => uid is not ("" or "0");

    private static string GetBoard(RankCategory category) => category switch
    {
        RankCategory.Daily => NewInfintyRankKey_Daily,
        RankCategory.Week => NewInfintyRankKey_Week,
        _ => IsAbroad ? "NIRANK_HWHW" : "NIRANK_GG",
    };

    private static string GetFirstPassRankStr(int level) => (IsAbroad ? "NIRANK-HWHW_" : "NIRank-GG_") + level;

    // Ends with the level.
    private static int ReadLevel(string? board)
        => board?.Split('_') is [_, var level, ..] && int.TryParse(level, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    // A place that a reply leaves out has nobody on it.
    private static RankStruct Empty(int page, int index) => new() { no = (page * PageCount) + index + 1 };

    private void HearLeaderboards()
    {
        RegListener(MyGlobalEventType.SendRankResponse, _ => RankDataUpdate());
        RegListener(MyGlobalEventType.GetRankResponse, KeepPage);
        RegListener(MyGlobalEventType.PushRankResponse, static _ => Utils_Log.LogActivity("提交数据回调完成"));
        RegListener(MyGlobalEventType.QueryRankResponse, KeepFirst);
        RegListener(MyGlobalEventType.CD_NIRankReward, _ => EndWeek());
    }

    private void BeginLeaderboards()
    {
        RankDatas.Clear();
        foreach (var reward in FirstRewards)
            RankDatas[reward.targetLv] = new QueryRankData();
        rankRefreshTimer = RefreshSeconds;
    }

    private void KeepPage(object?[]? args)
    {
        if (args is not [var reply, ..])
            return;
        if (reply is GetRankResponseData { data: { } page } received)
        {
            var known = GetRankDataList(page.page);
            var list = page.list ?? [];
            page.list = [.. Enumerable.Range(0, PageCount)
                .Select(i => list.ElementAtOrDefault(i) ?? (i < known.Count ? new RankStruct { no = known[i].no } : Empty(page.page, i)))];
            rankPages[page.page] = received;
            awaitedPages.Remove(page.page);
        }
        else
        {
            // Nobody knows which page it was, and nobody shall wait for it.
            awaitedPages.Clear();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshRankData);
    }

    private void TellFirst(int level) => PushRankData(ServerControl.GetUID(), Avatar, User.UserNickName, level);

    private void KeepFirst(object?[]? args)
    {
        if (args is not [var reply, ..])
            return;
        Utils_Log.LogActivity("查询数据回调完成");
        foreach (var board in ((reply as QueryRankResponseData)?.data?.dataList ?? []).OfType<QueryRankData>())
        {
            var level = ReadLevel(board.category);
            if (GetRankReward(level) is not { } reward)
                continue;
            board.rankList ??= [];
            RankDatas[level] = board;
            // It was won offline.
            if (board.rankList.Length == 0 && level <= GetNIMaxLevel())
                TellFirst(level);
            else if (board.rankList.Length > 0 && GetImpactRankRewardState(reward.id) == Locked)
                SetImpactRankRewardState(reward.id, Claimable);
        }

        queryState = NIQueryState.Waiting;
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityImpactLv);
    }

    private void EndWeek()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            return;
        Progress.AddData(OwedWeeks, 1);
        UpdateManager.Instance.StartRoutine(MailWeeks());
    }

    // Without an answer the next login tries again. Whoever has one first takes all weeks, so that none is paid twice.
    private IEnumerator MailWeeks()
    {
        // Who has a server and is not logged in would find the leaderboard empty.
        if (!ServerControl.HasNet() || (RiRodiDoruRadudu.Instance.OpenAccount && LoginControl.IsOffLine()))
            yield break;
        GetRankDataRequest(RankCategory.Total, 0, PageCount);
        for (var waited = 0f; IsAwaited(0); waited += Time.UnscaledDelta)
        {
            if (waited > SecondsToAnswer)
                yield break;
            yield return null;
        }

        var weeks = Progress.GetData(OwedWeeks);
        Progress.SetData(OwedWeeks, 0);
        var place = GetOwnPlace();
        if (NewInfinityRankDictionary.GetParam(GetRankRewardIdByIndex(place is >= 1 and <= LastPlaceByNumber ? place : LastPlaceByNumber + 1)) is not { } band)
            yield break;
        // The second in which a mail was written is its number. All of them are one save, or those after the first could be lost.
        var now = ServerControl.GetServerTime();
        var days = ConfigMgr.Instance.constSettingConfig.NewInfinityRewardsTime;
        if (EmailControl.I.TryAddMail([.. Enumerable.Range(0, weeks).SelectMany(week => EmailControl.I.CreatNewInfinityWeekMail(now - week, days, band.Rewards))]))
            Log.Warning("发送排行榜奖励");
    }
}
