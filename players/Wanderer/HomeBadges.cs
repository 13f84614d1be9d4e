using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Finds the badges on the home screen itself.</summary>
public static class HomeBadges
{
    public const int MaxBadgeCount = 6;

    // The badges of a group's entries are already counted on the button that opens the group.
    private const string GroupEntriesPathPart = "/Entries/";

    /// <summary>Returns the place and the content of each badge. The list is empty while a window covers the home screen.</summary>
    public static List<string> DescribeAll()
    {
        if (!HomeArrival.IsHomeReady || WindowFinder.FrontWindow is not null)
            return [];
        return
        [
            .. from window in (BaseUI?[])[WindowFinder.FindOpenWindow<HomeMenuUI>(), WindowFinder.FindOpenWindow<UserStateUI>()]
               where window is not null
               from badge in window.gameObject.GetComponentsInChildren<KitBadge>()
               where badge is { IsRunning: true, IsArrow: false }
               let name = new TapTarget(TapReason.Badge, badge.SceneObject).Path
               where !name.Contains(GroupEntriesPathPart)
               select $"{name} {badge.Content}",
        ];
    }
}
