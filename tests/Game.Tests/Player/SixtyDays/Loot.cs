using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Gives the player the rewards of battles and gifts, in the same way as the windows that show these rewards.</summary>
internal static class Loot
{
    /// <summary>How many times the wheel on the victory screen pays the loot on average, as the tables assume.</summary>
    public const int AverageWheelFactor = 3;

    private const int VideoFactor = 2;

    private static TempDataManager WaitingRewards => TempDataManager.Instance;

    /// <summary>Gives the player the loot of a battle, multiplied by the wheel.</summary>
    public static void TakeWithWheel(IReadOnlyList<UserItemData> loot)
    {
        WaitingRewards.AddTempPackages(loot, keepPending: false);
        TakeWaitingWithWheel();
    }

    /// <summary>Multiplies the rewards that already wait for the player by the wheel, and gives them to the player.</summary>
    public static void TakeWaitingWithWheel()
    {
        ReportWatchedVideo();
        WaitingRewards.MultiResource(AverageWheelFactor);
        TakeWaiting();
    }

    /// <summary>Gives the player the loot of a battle, doubled by a video.</summary>
    public static void TakeDoubled(IReadOnlyList<UserItemData> loot)
    {
        WaitingRewards.AddTempPackages(loot, keepPending: false);
        ReportWatchedVideo();
        WaitingRewards.MultiTempPackage(VideoFactor);
        TakeWaiting();
    }

    public static void Take(IReadOnlyList<UserItemData> loot)
    {
        WaitingRewards.AddTempPackages(loot, keepPending: false);
        TakeWaiting();
    }

    /// <summary>Calls a method that adds rewards, and then gives these rewards to the player.</summary>
    public static void TakeAfter(Action gives)
    {
        gives();
        TakeWaiting();
    }

    public static void TakeWaiting() => WaitingRewards.ObtainSaveData();

    /// <summary>Counts a video as watched. The caller has to give the player the video's reward.</summary>
    public static void ReportWatchedVideo() => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, 1, 1);
}
