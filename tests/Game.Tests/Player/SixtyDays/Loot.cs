using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Gives the player the rewards of battles and gifts, in the same way as the windows that show these rewards.</summary>
internal static class Loot
{
    /// <summary>How many times the wheel on the victory screen pays the loot on average, as the tables assume.</summary>
    public const int AverageVictoryWheelFactor = 3;

    private const int VideoFactor = 2;

    private static TempDataManager TempDataManager => TempDataManager.Instance;

    /// <summary>Gives the player the loot of a battle, multiplied by the wheel.</summary>
    public static void TakeMultipliedByWheel(IReadOnlyList<UserItemData> loot)
    {
        TempDataManager.AddTempPackages(loot, keepPending: false);
        TakeWaitingRewardsMultipliedByWheel();
    }

    /// <summary>Multiplies the rewards that already wait for the player by the wheel, and gives them to the player.</summary>
    public static void TakeWaitingRewardsMultipliedByWheel()
    {
        ReportWatchedVideo();
        TempDataManager.MultiResource(AverageVictoryWheelFactor);
        TakeWaitingRewards();
    }

    /// <summary>Gives the player the loot of a battle, doubled by a video.</summary>
    public static void TakeDoubled(IReadOnlyList<UserItemData> loot)
    {
        TempDataManager.AddTempPackages(loot, keepPending: false);
        ReportWatchedVideo();
        TempDataManager.MultiTempPackage(VideoFactor);
        TakeWaitingRewards();
    }

    public static void Take(IReadOnlyList<UserItemData> loot)
    {
        TempDataManager.AddTempPackages(loot, keepPending: false);
        TakeWaitingRewards();
    }

    /// <summary>Calls a method that adds rewards, and then gives these rewards to the player.</summary>
    public static void TakeRewardsOf(Action gives)
    {
        gives();
        TakeWaitingRewards();
    }

    public static void TakeWaitingRewards() => TempDataManager.ObtainSaveData();

    /// <summary>Counts a video as watched. The caller has to give the player the video's reward.</summary>
    public static void ReportWatchedVideo() => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, 1, 1);
}
