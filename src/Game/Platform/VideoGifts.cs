namespace Proj_pavik;

/// <summary>Gifts for watching videos. Players who see no videos get these gifts at once, and each counts as a video that was watched.</summary>
internal static class VideoGifts
{
    /// <summary>Whether the game offers gifts for videos, but this player gets them without watching.</summary>
    public static bool CanSkipVideos => SDKExtension.IsOpen(SDKOpenFunction.AdsVideo) && UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0;

    /// <summary>Returns the rewards as shown before the player takes them: doubled if the player sees no videos, but a video would double them.</summary>
    public static List<UserItemData> GetDisplayedRewards(List<UserItemData> rewards)
        => CanSkipVideos ? rewards.ConvertAll(static reward => new UserItemData(reward.ID, (int)Math.Min(int.MaxValue, 2L * reward.Num))) : rewards;

    /// <returns>Whether the player gets the gift without watching a video.</returns>
    public static bool TryClaimWithoutVideo(int videoId)
    {
        if (!CanSkipVideos)
            return false;
        RecordVideo(videoId, isWatched: true, usedTicket: true);
        return true;
    }

    public static void RecordVideo(int videoId, bool isWatched, bool usedTicket, string firstReport = "", string secondReport = "")
    {
        SendWatchEvent(isWatched ? 1 : 0);
        GameStatistics.ReportADEvent(videoId, usedTicket, firstReport, secondReport);
    }

    /// <summary>Counts a free gift like a watched video, because tasks that ask the player for "free gifts" count both.</summary>
    public static void RecordFreeGift() => SendWatchEvent(1);

    private static void SendWatchEvent(int count) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, count, count);
}
