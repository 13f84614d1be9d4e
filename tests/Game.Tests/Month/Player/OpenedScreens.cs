using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The windows and pages that missions have opened to the player.</summary>
internal static class OpenedScreens
{
    // Many numbers lead to other places of the same window.
    private static readonly (Type Window, int Mission)[] All =
    [
        .. from row in JumpUICheckDictionary.GetParamList()
           let screen = HomeScreens.Find(row.EnumCount)
           where row.LevelLimit > 0 && screen?.Open is not null && (screen.Feature.IsAssignableTo(typeof(BaseUI)) || screen.Feature.IsAssignableTo(typeof(Proj_pavik.UI.MainMenu.ShopPage)))
           group row.LevelLimit by screen.Feature into missions
           select (missions.Key, missions.Min()),
    ];

    public static IEnumerable<string> Find() => All.Where(static entry => PlayDataManager.Instance.CheckPassWithUnlock(entry.Mission, showMessage: false)).Select(static entry => entry.Window.Name);
}
