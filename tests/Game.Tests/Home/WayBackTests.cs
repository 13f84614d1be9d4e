/*
 * Explores the windows behind the home tabs with a UiExplorer and fails when one of them has no
 * way back to its tab. The test first passes the missions and fills the inventory, then hands the
 * running game to one explorer, which goes through the tabs in turn.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class WayBackTests : IDisposable
{
    /// <summary>
    /// nameof ties the page names to the window classes, so a renamed class can't leave a stale
    /// string here. The tab names have no such check.
    /// </summary>
    private static readonly (string Tab, string Page)[] Tabs =
    [
        ("HomeMenuChallenge", nameof(ChallengeUI)), ("HomeMenuShip", nameof(ShipCustomUI)),
        ("HomeMenuMission", ""), ("HomeMenuWeapon", nameof(EquipmentUI)), ("HomeMenuShop", nameof(ShopUI)),
    ];

    private readonly PlayerRun player = new(new DateTime(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc));

    public void Dispose() => player.Dispose();

    [Fact]
    public void EveryWindowBehindATabLeadsBackToTheTab()
    {
        MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);
        foreach (var item in STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ToName && !item.AutoConsume))
            item.id.GiveToPlayer(1000);
        var explorer = new UiExplorer(player.Game);
        foreach (var (tab, page) in Tabs)
        {
            // On failure the message shows the last eight steps, which is the path to repeat by
            // hand.
            Assert.True(
                explorer.ExploreTab(tab, page),
                $"{tab} leads to where nothing leads back ({WindowFinder.SceneDescription}), by {string.Join(", ", explorer.StepsSinceTab.TakeLast(8))}.");
            // The letters are two windows away from a tab, so this shows that the search has gone deep enough.
            Assert.Contains(nameof(MailMainUI), explorer.SeenWindowNames);
        }

        Assert.Empty(explorer.UncountedBadgeKinds);
        Assert.Empty(player.Game.Errors);
    }
}
