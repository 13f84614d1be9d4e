using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>What calls the player at home itself.</summary>
public static class HomeBadges
{
    public const int Most = 6;

    // What a group at home holds is counted on its button already.
    private const string OfGroup = "/Entries/";

    /// <summary>Where they are, and what they say; none while something else is in front.</summary>
    public static List<string> Find()
        => !Arrival.IsOver || WayOut.Front is not null ? []
            : [
                .. from window in (BaseUI?[])[WayOut.Find<HomeMenuUI>(), WayOut.Find<UserStateUI>()]
                   where window is not null
                   from badge in window.gameObject.GetComponentsInChildren<KitBadge>()
                   where badge is { IsRunning: true, IsArrow: false }
                   let name = new Call(CallKind.Badge, badge.SceneObject).Name
                   where !name.Contains(OfGroup)
                   select $"{name} {badge.Content}",
            ];
}
