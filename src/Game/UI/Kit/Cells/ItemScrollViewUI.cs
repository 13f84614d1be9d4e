namespace Proj_pavik;

/// <summary>A scroll view with the support items that the player can take into a battle.</summary>
public sealed class ItemScrollViewUI : Component
{
    private const string ItemTemplatePath = "Item/UserItem";

    public RectTransform Content = null!;
    public int rowCount = 2;
    public int columnCount = 4;
    public int itemWidth = 144;
    public int itemHeight = 144;
    public int spacingX = 20;
    public int spacingY = 20;
    public int paddingTop = 20;
    public int paddingLeft = 20;

    /// <summary>The cells, in the order of the items.</summary>
    public UserItemView[] allItems { get; private set; } = [];

    private RectTransform ScrollContent => GetComponent<ScrollView>()!.Content!;

    /// <param name="isSelectable">Whether a tap selects an item.</param>
    /// <param name="buyModes">For each item, the <see cref="UserItemView.BuyMode"/>.</param>
    public void InitScrollView(UserItemData[] items, bool showCount, bool isSelectable, int[] buyModes)
    {
        foreach (var old in allItems)
            old.SceneObject.Destroy();
        allItems = [.. items.Select((item, place) => AddItem(item.ID, showCount ? item.Num : -1, isSelectable, buyModes[place])).OfType<UserItemView>()];
        if (ScrollContent.GetComponent<LayoutGroup>() is null)
            SetLayout();
    }

    public void SetLayout()
    {
        var (stepX, stepY) = (itemWidth + spacingX, itemHeight + spacingY);
        if (rowCount * columnCount < allItems.Length)
            columnCount = (allItems.Length + rowCount - 1) / rowCount;
        ScrollContent.SizeDelta = new Vector2(spacingX + columnCount * stepX, spacingY + rowCount * stepY);
        for (var i = 0; i < allItems.Length; i++)
        {
            var cell = allItems[i].rectTransform;
            cell.AnchorMin = cell.AnchorMax = Vector2.UnitY;
            cell.SizeDelta = new Vector2(itemWidth, itemHeight);
            var column = i % columnCount;
            var row = i / columnCount;
            cell.AnchoredPosition = new Vector2(paddingLeft + itemWidth / 2 + column * stepX, -(paddingTop + itemHeight / 2 + row * stepY));
        }
    }

    // Returns null if the template is missing, which is already logged.
    private UserItemView? AddItem(int id, int count, bool isSelectable, int buyMode)
    {
        var cell = AssetLoader.Instance.LoadFormDic(ItemTemplatePath, Vector3.Zero, Content)?.GetComponent<UserItemView>();
        cell?.InitItem(id, count, isSelectable, buyMode);
        return cell;
    }
}
