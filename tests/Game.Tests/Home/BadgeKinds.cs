using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Finds what badges count: things that the player can take or read.</summary>
internal static class BadgeKinds
{
    // Kinds that other badges count: the boxes of the day include the wheel, and letters and the privilege have their own buttons on the home screen.
    private static readonly RedDotType[] KindsCountedElsewhere = [RedDotType.ActivityWheel, RedDotType.Mail, RedDotType.PlatinumPrivilege];

    public static IEnumerable<RedDotType> FindCountedKinds(SceneObject part)
        => part.GetComponentsInChildren<RedDotItemBase>(includeInactive: true).SelectMany(static badge => badge.redDotTypes ?? []).Distinct()
            .Where(static kind => RedDotTriggers.All[kind].Any(static trigger => trigger.IsSubclassOf(typeof(CountingRedDotTrigger))));

    /// <summary>Finds the kinds that badges in these windows count, although the badges that lead to the windows don't.</summary>
    public static IEnumerable<RedDotType> FindUncountedKinds(IEnumerable<BaseUI> windows, IEnumerable<RedDotType> onTheWay)
        => windows.SelectMany(static window => FindCountedKinds(window.gameObject)).Except(onTheWay).Except(KindsCountedElsewhere);
}
