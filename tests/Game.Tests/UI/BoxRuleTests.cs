/*
 * Checks how the box rule window turns the reward texts of one box into rows of cells, and how
 * high its background image lies for them.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class BoxRuleTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Normal holds four cells, so a fifth reward goes to Normal1. Entries without an amount, such
    /// as "x" and "1002", bring no cell.
    /// </summary>
    [Theory]
    [InlineData("", "", "1001-7", 456, "Ultra: x7")]
    [InlineData("1001-100-200;1002-5;x;1002", "", "", 456, "Normal: 100 ~ 200 x5")]
    [InlineData("1001-1;1001-2;1001-3;1001-4;1001-5", "1001-3-5", "1001-3-5", 800, "Normal: x1 x2 x3 x4", "Normal1: x5", "Rare: 3~5", "Ultra: 3 ~ 5")]
    [InlineData(null, "", "", 800)]
    public void TheBoxRulePanelFitsItsRewardRows(string? normal, string rare, string ultra, int y, params string[] rows)
    {
        if (normal is not null)
            TestRows.AddRows(BoxRuleDictionary.Instance,
                $$"""{"id":7,"BoxImg":"item_crate","NormalReward":"{{normal}}","RareReward":"{{rare}}","UltraReward":"{{ultra}}"}""");
        // For null no box is added and the window is opened with 0, which must give no rewards.
        var window = FerroxEntry.GetModule<UIModule>().Show<RuleUI>(normal is null ? 0 : 7)!;
        player.Game.RunUntil(() => window.isInstance);
        Assert.Equal(y, window.Get("img_bg").Transform.LocalPosition.Y);
        // A row without cells reads as an empty text and is dropped, so a case lists only the rows
        // that hold something.
        Assert.Equal(rows, new[] { "Normal", "Normal1", "Rare", "Ultra" }.Select(name => ReadRow(window, name)).Where(static row => row.Length > 0));
    }

    private static string ReadRow(RuleUI window, string name)
    {
        var counts = window.Get($"Content_{name}").GetComponentsInChildren<KitCell>().Select(static cell => cell.CountLabel.Content).ToArray();
        return counts.Length == 0 ? "" : $"{name}: {string.Join(' ', counts)}";
    }
}
