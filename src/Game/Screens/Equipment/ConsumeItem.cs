namespace Proj_pavik;

/// <summary>Shows how much of an item something costs, and how much of it the player has.</summary>
public sealed class ConsumeItem : Component
{
    private const string InsufficientColor = "#FF1D22";
    private const string EnoughColor = "#8CFF47";

    public KitCell box = null!;
    public Text numTxt = null!;

    /// <summary>Shows the price, or hides it if there is no item with this id.</summary>
    public void Init(int id, int count, bool showFrame)
    {
        var row = STRItemDictionary.GetParam(id);
        SceneObject.SetActive(row is not null);
        if (row is null)
            return;
        box.Show(row.Rate, row.Sprite, "");
        box.Frame.SceneObject.SetActive(showFrame);
        box.Lamps.SceneObject.SetActive(showFrame);
        var owned = UserItemControl.I.GetItemNum(id);
        numTxt.Content = $"<color={(owned < count ? InsufficientColor : EnoughColor)}>{Utils_String.GetNumber(owned)}</color>"
            + $" / {Utils_String.GetNumber(count)}";
    }
}
