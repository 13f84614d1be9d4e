namespace Proj_pavik;

/// <summary>What videos bring more of. Whoever sees none gets it at once, and it counts as a video that was watched.</summary>
internal static class VideoGifts
{
    /// <summary>Videos would be offered, and the player sees none.</summary>
    public static bool AreFree => SDKExtension.IsOpen(SDKOpenFunction.AdsVideo) && UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0;

    /// <summary>What is shown of rewards before they are taken: as much as a press brings, which is twice as much where a video would double them.</summary>
    public static List<UserItemData> CountFor(List<UserItemData> rewards)
        => AreFree ? rewards.ConvertAll(static reward => new UserItemData(reward.ID, (int)Math.Min(int.MaxValue, 2L * reward.Num))) : rewards;

    /// <returns>Whether it is the player's without a video.</returns>
    public static bool TryTake(int videoId)
    {
        if (!AreFree)
            return false;
        Count(videoId, isWatched: true, usedTicket: true);
        return true;
    }

    public static void Count(int videoId, bool isWatched, bool usedTicket, string firstReport = "", string secondReport = "")
    {
        Tell(isWatched ? 1 : 0);
        GameStatistics.ReportADEvent(videoId, usedTicket, firstReport, secondReport);
    }

    /// <summary>A gift that asks for no video counts like one: to the player both are free gifts, and quests ask for these.</summary>
    public static void CountFree() => Tell(1);

    private static void Tell(int count) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, count, count);
}
