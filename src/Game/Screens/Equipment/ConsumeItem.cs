namespace Proj_pavik;

/// <summary>What something costs of one item, beside what the player has of it.</summary>
public sealed class ConsumeItem : Component
{
    private const string Short = "#FF1D22";
    private const string Enough = "#8CFF47";

    public KitCell box = null!;
    public Text numTxt = null!;

    /// <summary>An item that there is not hides the price.</summary>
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
        numTxt.Content = $"<color={(owned < count ? Short : Enough)}>{Utils_String.GetNumber(owned)}</color> / {Utils_String.GetNumber(count)}";
    }
}
