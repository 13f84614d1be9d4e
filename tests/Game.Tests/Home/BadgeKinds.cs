using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>What badges count: things to take or to read.</summary>
internal static class BadgeKinds
{
    // The day's boxes count the wheel as one of them; letters and the privilege have buttons of their own at home.
    private static readonly RedDotType[] CountedElsewhere = [RedDotType.ActivityWheel, RedDotType.Mail, RedDotType.PlatinumPrivilege];

    public static IEnumerable<RedDotType> CountedIn(SceneObject part)
        => part.GetComponentsInChildren<RedDotItemBase>(includeInactive: true).SelectMany(static badge => badge.redDotTypes ?? []).Distinct()
            .Where(static kind => RedDotTriggers.All[kind].Any(static trigger => trigger.IsSubclassOf(typeof(RedDotCounter))));

    /// <summary>What the windows count, and the badge that leads there does not.</summary>
    public static IEnumerable<RedDotType> FindUncounted(IEnumerable<BaseUI> windows, IEnumerable<RedDotType> onTheWay)
        => windows.SelectMany(static window => CountedIn(window.gameObject)).Except(onTheWay).Except(CountedElsewhere);
}
