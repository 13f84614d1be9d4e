using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Hands over what battles and gifts have brought, as the windows that show it do.</summary>
internal static class Loot
{
    /// <summary>What the wheel on the victory screen pays, as the tables count on it.</summary>
    public const int WheelMean = 3;

    private const int Film = 2;

    private static TempDataManager Waiting => TempDataManager.Instance;

    /// <summary>What a battle has brought, with the wheel behind it.</summary>
    public static void TakeWithWheel(IReadOnlyList<UserItemData> loot)
    {
        Waiting.AddTempPackages(loot, keepPending: false);
        TurnWheel();
    }

    /// <summary>The same for what waits already.</summary>
    public static void TurnWheel()
    {
        WatchFilm();
        Waiting.MultiResource(WheelMean);
        TakeWaiting();
    }

    /// <summary>The same where a film doubles everything.</summary>
    public static void TakeTwice(IReadOnlyList<UserItemData> loot)
    {
        Waiting.AddTempPackages(loot, keepPending: false);
        WatchFilm();
        Waiting.MultiTempPackage(Film);
        TakeWaiting();
    }

    public static void Take(IReadOnlyList<UserItemData> loot)
    {
        Waiting.AddTempPackages(loot, keepPending: false);
        TakeWaiting();
    }

    /// <summary>Does something that gives the player rewards, and takes them.</summary>
    public static void After(Action gives)
    {
        gives();
        TakeWaiting();
    }

    public static void TakeWaiting() => Waiting.ObtainSaveData();

    /// <summary>Only counts it: what it brings is the caller's business.</summary>
    public static void WatchFilm() => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, 1, 1);
}
