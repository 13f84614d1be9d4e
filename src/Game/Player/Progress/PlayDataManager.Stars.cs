namespace Proj_pavik;

/// <content>The stars that the player has won in missions, and their rewards.</content>
public sealed partial class PlayDataManager
{
    private const int MaxStars = 3;
    private const int DoubleRewardVideoId = 2010;
    private const string RewardOrderMigratedKey = "MissionFindsComeFirst";

    // The keys under which stars are saved, one for each kind of condition for a star.
    private static readonly string[] StarKeyPrefixes = [StrConst.P_MS1, StrConst.P_MS2, StrConst.P_MS3, StrConst.P_MS4, StrConst.P_MS5];

    /// <summary>Saves which stars of a mission the player has won. Stars from earlier battles are kept.</summary>
    /// <param name="conditions">The kind of each condition, and 1 if it is met.</param>
    public void SetMissionStarInfo(Mission mission, IEnumerable<(int Type, int State)> conditions)
    {
        foreach (var (type, state) in conditions)
            SaveBestStarState(mission, type, state);
    }

    /// <summary>Saves the state of a star. A star that the player has won before is kept.</summary>
    public void SaveBestStarState(Mission mission, int type, int state)
        => SetData(GetStarKeyPrefix(type) + mission.id, Math.Max(GetData(GetStarKeyPrefix(type) + mission.id), state));

    public int GetStarState(Mission mission, int type) => GetData(GetStarKeyPrefix(type) + mission.id);

    public int GetStarCount(Mission mission) => GetStarCount(mission.id);

    /// <summary>Whether a star of the mission still has a reward for the player.</summary>
    public bool HasCanGetRwd(int missionId)
    {
        for (var star = GetStarCount(missionId); star > 0; star--)
            if (!IsStarRewardClaimed(missionId, star))
                return true;
        return false;
    }

    public bool HasCanGetRwdByChapter(int chapterId)
        => HasCanGetRwdByChapterWithMode(chapterId, MissionMode.Normal)
            || HasCanGetRwdByChapterWithMode(chapterId, MissionMode.Hard)
            || HasCanGetRwdByChapterWithMode(chapterId, MissionMode.Nightmare);

    public bool HasCanGetRwdByChapterWithMode(int chapterId, MissionMode mode) => CountClaimableMissionsByTrack(chapterId, mode) > 0;

    /// <summary>How many missions of the chapter, on all tracks, have rewards for stars that the player can take.</summary>
    public int CountClaimableMissions(int chapterId) => Enum.GetValues<MissionMode>().Sum(mode => CountClaimableMissionsByTrack(chapterId, mode));

    /// <summary>How many missions of the chapter on this track have rewards for stars that the player can take.</summary>
    public int CountClaimableMissionsByTrack(int chapterId, MissionMode mode)
        => Enum.IsDefined(mode) && ChapterDictionary.Contain(chapterId)
            ? ChapterDictionary.GetParam(chapterId)!.Missions.Count(mission => HasCanGetRwd(GetMissionIdByMode(mission, mode)))
            : 0;

    /// <summary>The number of the first chapter with a reward that the player can still take; 1 if there is no such chapter.</summary>
    public int HasCanGetRwd() => Math.Max(1, ChapterDictionary.GetParamList().FindIndex(chapter => HasCanGetRwdByChapter(chapter.id)) + 1);

    /// <summary>Whether the reward of that star, from 1 to 3, was taken.</summary>
    public bool IsStarRewardClaimed(int missionId, int star) => GetData(GetRewardKey(missionId, star)) == 1;

    /// <summary>The first mission where the player can now take this item as a reward for stars.</summary>
    public Mission? FindMissionWithClaimableReward(int item)
        => MissionDictionary.GetParamList().Find(mission => GetMissionFinishState(mission.id) == MissionFinishState.Pass
            && GetStarRewards(mission.id, GetWonStars(mission.id).Where(star => !IsStarRewardClaimed(mission.id, star))).Any(reward => reward.ID == item));

    /// <summary>Finds a mission where another star brings this item. The mission is on an unlocked track and, if possible, open.</summary>
    public Mission? FindMissionWithUnwonReward(int item)
        => MissionDictionary.GetParamList()
            .Where(mission => IsTrackUnlocked(mission.id) && GetStarRewards(mission.id, GetMissingStars(mission.id)).Any(reward => reward.ID == item))
            .MinBy(mission => GetMissionFinishState(mission.id) == MissionFinishState.IsLock);

    /// <summary>Gives all rewards for the mission's stars that the player hasn't taken yet.</summary>
    /// <returns>The window that shows the rewards, if it is already open.</returns>
    public BaseUI? GetMissionFinishReward(int missionId)
    {
        if (GetMissionFinishState(missionId) != MissionFinishState.Pass || !MissionDictionary.Contain(missionId))
            return null;
        var open = GetWonStars(missionId).Where(star => !IsStarRewardClaimed(missionId, star)).ToArray();
        if (open.Length == 0)
            return null;
        foreach (var star in open)
        {
            SetData(GetRewardKey(missionId, star), 1);
            if (VideoGifts.CanSkipVideos)
                SetADCompleted(missionId, star);
        }

        if (GetStarCount(missionId) == MaxStars)
            SetMissionFinishState(missionId, MissionFinishState.GetReward);
        MsgDispatcher.SendMessage(MyGlobalEventType.Reward_MissionGeted, missionId);
        return GiveStarRewards(missionId, open, ItemWay.产出_通关三星_单倍, canDouble: true);
    }

    /// <summary>Whether the player can still double a reward for the mission's stars by watching a video.</summary>
    public bool CanDoubleReward(int missionId) => GetWonStars(missionId).Any(star => !CheckMissionAD(missionId, star));

    /// <summary>Gives the rewards for the mission's stars a second time, except those that were doubled before. To be called after a video.</summary>
    public void DoubleRewards(int missionId)
    {
        var open = GetWonStars(missionId).Where(star => !CheckMissionAD(missionId, star)).ToArray();
        foreach (var star in open)
            SetADCompleted(missionId, star);
        GiveStarRewards(missionId, open, ItemWay.产出_通关三星_双倍, canDouble: false);
    }

    /// <summary>Whether a video has already doubled this reward (1 to 3) of the mission. Each reward has a digit in the saved number.</summary>
    public bool CheckMissionAD(int missionId, int reward)
        => IsRewardNumber(reward) && GetData(StrConst.MissionRewardADnum + missionId) / GetRewardDigitValue(reward) % 10 == 1;

    public void SetADCompleted(int missionId, int reward)
    {
        if (IsRewardNumber(reward) && !CheckMissionAD(missionId, reward))
            AddData(StrConst.MissionRewardADnum + missionId, GetRewardDigitValue(reward));
    }

    /// <summary>
    /// In older versions, the rewards for the first and the second star of a mission were the other way round.
    /// This method exchanges the saved marks of the two stars, so that the player can't take the same reward twice.
    /// </summary>
    internal void MigrateStarRewardOrder()
    {
        if (GetData(RewardOrderMigratedKey) == 1)
            return;
        SetData(RewardOrderMigratedKey, 1);
        foreach (var mission in MissionDictionary.GetParamList())
        {
            var (first, second) = (IsStarRewardClaimed(mission.id, 1), IsStarRewardClaimed(mission.id, 2));
            if (first != second)
            {
                SetData(GetRewardKey(mission.id, 1), second ? 1 : 0);
                SetData(GetRewardKey(mission.id, 2), first ? 1 : 0);
            }

            (first, second) = (CheckMissionAD(mission.id, 1), CheckMissionAD(mission.id, 2));
            if (first != second)
            {
                var difference = GetRewardDigitValue(2) - GetRewardDigitValue(1);
                AddData(StrConst.MissionRewardADnum + mission.id, first ? difference : -difference);
            }
        }
    }

    private static bool IsRewardNumber(int number) => number is >= 1 and <= MaxStars;

    private static int GetRewardDigitValue(int reward) => reward switch
    {
        1 => 1,
        2 => 10,
        _ => 100,
    };

    private static string GetStarKeyPrefix(int type) => StarKeyPrefixes[type is > 0 and < 5 ? type : 0];

    private static string GetRewardKey(int missionId, int star) => $"{StrConst.MissionFinishRwd_}{missionId}{star}";

    private static IEnumerable<UserItemData> GetStarRewards(int missionId, IEnumerable<int> stars)
    {
        var rewards = ItemDropHelper.ParseToUserItemData(MissionDictionary.GetParam(missionId)?.missionReward ?? "");
        return stars.Where(star => star <= rewards.Length).Select(star => rewards[star - 1]);
    }

    private static BaseUI? GiveStarRewards(int missionId, int[] stars, ItemWay way, bool canDouble)
    {
        TempDataManager.Instance.AddTempPackages([.. GetStarRewards(missionId, stars)], keepPending: false);
        TempDataManager.Instance.MergePackages();
        return TempDataManager.Instance.ShowRewardsUI(way, canDouble, DoubleRewardVideoId);
    }

    private IEnumerable<int> GetWonStars(int missionId) => Enumerable.Range(1, GetStarCount(missionId));

    private IEnumerable<int> GetMissingStars(int missionId) => Enumerable.Range(1, MaxStars).Skip(GetStarCount(missionId));

    private int GetStarCount(int missionId)
    {
        var count = 0;
        foreach (var key in StarKeyPrefixes)
            count += GetData(key + missionId);
        return Math.Clamp(count, 0, MaxStars);
    }
}
