/*
 * Both entry methods order their rewards and hand them to one loader, together with a callback
 * that fills a cell. The loader fetches the cell template asynchronously, so the cells appear and
 * are laid out only in its callback, not necessarily before the entry method returns. The cell
 * pool is created once and reused by later calls, and the layout takes its count from that pool.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Lists rewards in a scroll view, the rarest first.</summary>
public sealed class RewardScrollViewUI : Component
{
    private const string CellTemplatePath = "Item/BoxRewardItem";

    public int rowCount = 2;
    public int columnCount = 4;
    public int itemWidth = 144;
    public int itemHeight = 195;
    public int spacingX = 40;
    public int spacingY = 20;
    public int paddingTop = 20;
    public int paddingLeft = 20;
    public int maxWidth = 900;

    private Cells<BoxRewardItem>? cells;

    private RectTransform Content => GetComponent<ScrollView>()!.Content!;

    /// <param name="items">The rewards. This method sorts the array itself, by rarity.</param>
    public void InitScrollView(UserItemData[] items, bool showCount, int unused)
    {
        // Unknown IDs get -1 as their rarity. The sort is stable, so rewards of equal rarity keep
        // their order.
        UserItemData[] sorted = [.. items.OrderByDescending(static item =>
            STRItemDictionary.Contain(item.ID) ? STRItemDictionary.GetParam(item.ID)!.Rate : -1)];
        sorted.CopyTo(items, 0);
        ShowRewards(ItemDropHelper.FilterKnownItems(items), (cell, item) =>
        {
            cell.SetData(item, showName: false);
            cell.SetItemVisible(frame: true, name: true, showCount, icon: true, iconNode: true);
        });
    }

    /// <summary>Shows rewards that the player hasn't taken yet. Equal rewards share one cell, except pieces of equipment.</summary>
    public void InitScrollView(List<UserTempPackage> packages)
    {
        // A package without item data yields null, which a descending sort puts last.
        var sorted = MergeEqualRewards(packages).OrderByDescending(static package => package.mSTRItem?.Rate);
        ShowRewards([.. sorted], static (cell, package) => cell.SetData(package, showName: true));
    }

    public void SetLayout()
    {
        var count = cells?.Count ?? 0;
        var (stepX, stepY) = (itemWidth + spacingX, itemHeight + spacingY);
        // Adds columns, never rows: 9 rewards in 2 rows need (9 + 1) / 2 = 5 columns. rowCount is
        // the divisor, so it must not be 0.
        if (rowCount * columnCount < count)
            columnCount = (count + rowCount - 1) / rowCount;
        var size = new Vector2((Math.Min(count, columnCount) * stepX) + spacingX, (rowCount * stepY) + spacingY);
        Content.SizeDelta = size;
        for (var i = 0; i < count; i++)
        {
            var cell = cells![i].rectTransform;
            cell.SizeDelta = new Vector2(Math.Min(itemWidth, itemHeight));
            // Positions count from the middle of the content. With the default sizes and 8
            // rewards, index 5 is in column 1 of row 1, at x = -388 + 20 + 72 + 184 = -112.
            cell.AnchoredPosition = new Vector2(
                (-size.X / 2) + paddingLeft + (itemWidth / 2) + (i % columnCount * stepX),
                (size.Y / 2) - paddingTop - (itemHeight / 2) - (i / columnCount * stepY));
        }

        var view = SceneObject.RectTransform;
        // Three rewards give 20 + 3 * 184 = 572; from five on, maxWidth limits the view.
        view.Width = Math.Min(maxWidth, paddingLeft + (count * stepX));
        Content.Width = Math.Max(size.X, view.Width);
        Content.LocalPosition = Vector3.Zero;
    }

    // Adds up the counts in copies, because the packages themselves are still waiting to be taken and must not change.
    private static List<UserTempPackage> MergeEqualRewards(List<UserTempPackage> packages)
    {
        var shown = new List<UserTempPackage>();
        foreach (var package in packages)
        {
            var type = package.mSTRItem?.Type;
            var known = type switch
            {
                STRItemType.ChangeToEquipment => null,
                STRItemType.WingMan => shown.Find(other => other.mSTRItem?.Type == type && other.mWingmanID == package.mWingmanID),
                _ => shown.Find(other => other.mItemID == package.mItemID),
            };
            // A repeated wingman adds nothing to the count, whereas 3 and 2 of another item become
            // 5.
            if (known is null)
                shown.Add(new UserTempPackage(package));
            else if (type != STRItemType.WingMan)
                known.mItemNum += package.mItemNum;
        }

        return shown;
    }

    private void ShowRewards<T>(IReadOnlyCollection<T> rewards, Action<BoxRewardItem, T> show)
    {
        AssetLoader.Instance.AsyncLoadPrefab(CellTemplatePath, pattern =>
        {
            // Either object may have been destroyed during loading.
            if (!pattern.IsAlive() || !this.IsAlive())
                return;
            cells ??= new Cells<BoxRewardItem>(SceneObject, pattern);
            cells.Show(rewards, show);
            // Must follow Show, which determines the cell count.
            SetLayout();
        });
    }
}
