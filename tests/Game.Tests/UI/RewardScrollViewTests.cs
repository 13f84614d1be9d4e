/*
 * Tests the list view that lays out rewards, on a small scene built by hand instead of a window of
 * the game. The constructor joins a ScrollView, its content and the view under test; the tests
 * fill the view and run frames until the content has the expected number of children. They then
 * check sizes, order and texts.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class RewardScrollViewTests : IDisposable
{
    private readonly PlayerRun player = new();
    private readonly RewardScrollViewUI view;
    private readonly RectTransform content;

    public RewardScrollViewTests()
    {
        var place = new SceneObject("view", hasRect: true);
        content = new SceneObject("content", place.Transform, hasRect: true).RectTransform;
        place.AddComponent<ScrollView>().Content = content;
        view = place.AddComponent<RewardScrollViewUI>();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// With 3 rewards the view is 20 narrower than its content. With 12 it stops at 900 while the
    /// content grows to 1144, so the player has to scroll.
    /// </summary>
    [Theory]
    [InlineData(3, 592, 572)]
    [InlineData(12, 1144, 900)]
    public void RewardsAreSortedByRarityAndSetTheViewWidth(int count, int contentWidth, int width)
    {
        UserItemData[] items = [.. STRItemDictionary.GetParamList()
            .Where(static row => row.Type == STRItemType.ToName)
            .Take(count)
            .Select(static row => new UserItemData(row.id, 1))];
        view.InitScrollView(items, showCount: true, 0);
        player.Game.RunUntil(() => content.ChildCount == count);
        Assert.Equal((contentWidth, 450, width), ((int)content.Width, (int)content.Height, (int)view.SceneObject.RectTransform.Width));
        // The rates are read from the array that was passed in, so that array itself must be in
        // falling order afterwards.
        var rates = items.Select(static item => STRItemDictionary.GetParam(item.ID)!.Rate).ToArray();
        Assert.Equal(rates.OrderDescending(), rates);
    }

    /// <summary>
    /// The two entries of item 1001 share one cell with 100 + 20 = 120, so three packages make two
    /// cells. The packages themselves must keep their counts, as they are what the player is given.
    /// </summary>
    [Fact]
    public void EqualRewardsAreShownTogetherAndStillGivenOneByOne()
    {
        List<UserTempPackage> packages = [new(1001, 100), new(1002, 5), new(1001, 20)];
        view.InitScrollView(packages);
        player.Game.RunUntil(() => content.ChildCount == 2);
        Assert.Contains("x120", content.SceneObject.GetComponentsInChildren<Text>().Select(static text => text.Content));
        Assert.Equal([100, 5, 20], packages.Select(static package => package.mItemNum));
    }
}
