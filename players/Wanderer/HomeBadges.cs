using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Finds the badges on the home screen itself.</summary>
public static class HomeBadges
{
    public const int MaxBadgeCount = 6;

    // The badges of a group's entries are already counted on the button that opens the group.
    private const string GroupPathPart = "/Entries/";

    /// <summary>Returns the place and the content of each badge. The list is empty while a window covers the home screen.</summary>
    public static List<string> Find()
    {
        if (!Arrival.IsHomeReady || WindowExits.FrontWindow is not null)
            return [];
        return
        [
            .. from window in (BaseUI?[])[WindowExits.FindOpenWindow<HomeMenuUI>(), WindowExits.FindOpenWindow<UserStateUI>()]
               where window is not null
               from badge in window.gameObject.GetComponentsInChildren<KitBadge>()
               where badge is { IsRunning: true, IsArrow: false }
               let name = new TapTarget(TapReason.Badge, badge.SceneObject).Path
               where !name.Contains(GroupPathPart)
               select $"{name} {badge.Content}",
        ];
    }
}
