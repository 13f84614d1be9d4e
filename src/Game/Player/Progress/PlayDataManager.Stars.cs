namespace Proj_pavik;

/// <content>The stars of missions, and what they bring.</content>
public sealed partial class PlayDataManager
{
    private const int MostStars = 3;
    private const int DoubleRewardVideo = 2010;
    private const string FindsComeFirst = "MissionFindsComeFirst";

    // By the kind of condition.
    private static readonly string[] StarKeys = [StrConst.P_MS1, StrConst.P_MS2, StrConst.P_MS3, StrConst.P_MS4, StrConst.P_MS5];

    /// <summary>Keeps the best that was ever reached.</summary>
    /// <param name="conditions">Their kinds, and 1 for each that is met.</param>
    public void SetMissionStarInfo(Mission mission, IEnumerable<(int Type, int State)> conditions)
    {
        foreach (var (type, state) in conditions)
            SetStarState(mission, type, state);
    }

    /// <summary>A star that was won once stays.</summary>
    public void SetStarState(Mission mission, int type, int state)
        => SetData(GetStarKey(type) + mission.id, Math.Max(GetData(GetStarKey(type) + mission.id), state));

    public int GetStarState(Mission mission, int type) => GetData(GetStarKey(type) + mission.id);

    public int GetStarCount(Mission mission) => GetStarCount(mission.id);

    /// <summary>Whether a star of the mission still has a reward for the player.</summary>
    public bool HasCanGetRwd(int missionId)
    {
        for (var star = GetStarCount(missionId); star > 0; star--)
            if (!IsTaken(missionId, star))
                return true;
        return false;
    }

    public bool HasCanGetRwdByChapter(int chapterId)
        => HasCanGetRwdByChapterWithMode(chapterId, MissionMode.Normal)
            || HasCanGetRwdByChapterWithMode(chapterId, MissionMode.Hard)
            || HasCanGetRwdByChapterWithMode(chapterId, MissionMode.Nightmare);

    public bool HasCanGetRwdByChapterWithMode(int chapterId, MissionMode mode) => CountRwdByChapterWithMode(chapterId, mode) > 0;

    /// <summary>How many missions of the chapter, on all tracks, have stars that were not paid.</summary>
    public int CountRwdByChapter(int chapterId) => Enum.GetValues<MissionMode>().Sum(mode => CountRwdByChapterWithMode(chapterId, mode));

    /// <summary>How many missions of the chapter have stars on that track that were not paid.</summary>
    public int CountRwdByChapterWithMode(int chapterId, MissionMode mode)
        => Enum.IsDefined(mode) && ChapterDictionary.Contain(chapterId)
            ? ChapterDictionary.GetParam(chapterId)!.Missions.Count(mission => HasCanGetRwd(GetMissionIdByMode(mission, mode)))
            : 0;

    /// <summary>The place of the first chapter that still has a reward for the player, or 1.</summary>
    public int HasCanGetRwd() => Math.Max(1, ChapterDictionary.GetParamList().FindIndex(chapter => HasCanGetRwdByChapter(chapter.id)) + 1);

    /// <summary>Whether the reward of that star, from 1 to 3, was taken.</summary>
    public bool IsTaken(int missionId, int star) => GetData(GetRewardKey(missionId, star)) == 1;

    /// <summary>The first mission whose stars have that item for the player.</summary>
    public Mission? FindMissionThatPays(int item)
        => MissionDictionary.GetParamList().Find(mission => GetMissionFinishState(mission.id) == MissionFinishState.Pass
            && RewardsOf(mission.id, StarsOf(mission.id).Where(star => !IsTaken(mission.id, star))).Any(reward => reward.ID == item));

    /// <summary>The first mission with that item for a star that is still to be won, on a track that the player has, and if possible one that he can fly.</summary>
    public Mission? FindMissionToWin(int item)
        => MissionDictionary.GetParamList().Where(mission => HasTrackOf(mission.id) && RewardsOf(mission.id, Enumerable.Range(1, MostStars).Skip(GetStarCount(mission.id))).Any(reward => reward.ID == item))
            .MinBy(mission => GetMissionFinishState(mission.id) == MissionFinishState.IsLock);

    /// <summary>Takes what the mission's stars bring and have not brought yet.</summary>
    /// <returns>The window that shows it, if it is open already.</returns>
    public BaseUI? GetMissionFinishReward(int missionId)
    {
        if (GetMissionFinishState(missionId) != MissionFinishState.Pass || !MissionDictionary.Contain(missionId))
            return null;
        var open = StarsOf(missionId).Where(star => !IsTaken(missionId, star)).ToArray();
        if (open.Length == 0)
            return null;
        foreach (var star in open)
        {
            SetData(GetRewardKey(missionId, star), 1);
            if (VideoGifts.AreFree)
                SetADCompleted(missionId, star);
        }

        if (GetStarCount(missionId) == MostStars)
            SetMissionFinishState(missionId, MissionFinishState.GetReward);
        MsgDispatcher.SendMessage(MyGlobalEventType.Reward_MissionGeted, missionId);
        return Give(missionId, open, ItemWay.产出_通关三星_单倍, canDouble: true);
    }

    /// <summary>Whether a film can still double something that the mission's stars bring.</summary>
    public bool CanDouble(int missionId) => StarsOf(missionId).Any(star => !CheckMissionAD(missionId, star));

    /// <summary>A film was seen: what none has doubled yet comes once more.</summary>
    public void DoubleRewards(int missionId)
    {
        var open = StarsOf(missionId).Where(star => !CheckMissionAD(missionId, star)).ToArray();
        foreach (var star in open)
            SetADCompleted(missionId, star);
        Give(missionId, open, ItemWay.产出_通关三星_双倍, canDouble: false);
    }

    /// <summary>Whether a film has doubled that reward of the mission, from 1 to 3: each has a digit.</summary>
    public bool CheckMissionAD(int missionId, int reward)
        => IsReward(reward) && GetData(StrConst.MissionRewardADnum + missionId) / DigitOf(reward) % 10 == 1;

    public void SetADCompleted(int missionId, int reward)
    {
        if (IsReward(reward) && !CheckMissionAD(missionId, reward))
            AddData(StrConst.MissionRewardADnum + missionId, DigitOf(reward));
    }

    /// <summary>What missions have to find came with their second star once, and diamonds with the first. Whatever a record from then has taken counts for the star that brings it now.</summary>
    internal void LetFindsComeFirst()
    {
        if (GetData(FindsComeFirst) == 1)
            return;
        SetData(FindsComeFirst, 1);
        foreach (var mission in MissionDictionary.GetParamList())
        {
            var (first, second) = (IsTaken(mission.id, 1), IsTaken(mission.id, 2));
            if (first != second)
            {
                SetData(GetRewardKey(mission.id, 1), second ? 1 : 0);
                SetData(GetRewardKey(mission.id, 2), first ? 1 : 0);
            }

            (first, second) = (CheckMissionAD(mission.id, 1), CheckMissionAD(mission.id, 2));
            if (first != second)
                AddData(StrConst.MissionRewardADnum + mission.id, first ? DigitOf(2) - DigitOf(1) : DigitOf(1) - DigitOf(2));
        }
    }

    private static bool IsReward(int number) => number is >= 1 and <= MostStars;

    private static int DigitOf(int reward) => reward switch
    {
        1 => 1,
        2 => 10,
        _ => 100,
    };

    private static string GetStarKey(int type) => StarKeys[type is > 0 and < 5 ? type : 0];

    private static string GetRewardKey(int missionId, int star) => $"{StrConst.MissionFinishRwd_}{missionId}{star}";

    private static IEnumerable<UserItemData> RewardsOf(int missionId, IEnumerable<int> stars)
    {
        var rewards = ItemDropHelper.ParseToUserItemData(MissionDictionary.GetParam(missionId)?.missionReward ?? "");
        return stars.Where(star => star <= rewards.Length).Select(star => rewards[star - 1]);
    }

    private static BaseUI? Give(int missionId, int[] stars, ItemWay way, bool canDouble)
    {
        TempDataManager.Instance.AddTempPackages([.. RewardsOf(missionId, stars)], keepPending: false);
        TempDataManager.Instance.MergePackages();
        return TempDataManager.Instance.ShowRewardsUI(way, canDouble, DoubleRewardVideo);
    }

    private IEnumerable<int> StarsOf(int missionId) => Enumerable.Range(1, GetStarCount(missionId));

    private int GetStarCount(int missionId)
    {
        var count = 0;
        foreach (var key in StarKeys)
            count += GetData(key + missionId);
        return Math.Clamp(count, 0, MostStars);
    }
}
