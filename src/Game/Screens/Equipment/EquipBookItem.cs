namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows all suits of one rarity in the book, with a line for each type of suit and a cell for each piece.</summary>
public sealed class EquipBookItem : Component
{
    private const int PiecesPerSuit = 4;

    // The types of suits in the order of their lines. Only the first type has both pieces that arm the ship and pieces that protect it.
    private static readonly int[] SuitTypes = [5, 1, 2, 3, 4];

    public Text Title = null!;
    public Transform SlotParent = null!;

    private List<BookSlotInfo>? slotItems;

    public int Rarity { get; private set; }

    public void SetItemInfo(int rarity)
    {
        Rarity = rarity;
        slotItems ??= SlotParent.SceneObject.GetComponentsInChildren<BookSlotInfo>(includeInactive: true);
        var total = 0;
        foreach (var type in SuitTypes)
            total += ShowSuit(type);
        var collected = SetDataManager.Instance.GetData(StrConst.EquipCount_Rare_ + rarity);
        Title.Content = LangText.GetFormat("collectTip", LangText.GetText($"EquipRare_{rarity}"), collected, total);
    }

    private int ShowSuit(int type)
    {
        var pieces = EquipmentControl.I.GetEquipByRare_Type(Rarity, type) ?? [];
        var first = Array.IndexOf(SuitTypes, type) * PiecesPerSuit;
        for (var i = 0; i < PiecesPerSuit; i++)
        {
            slotItems![first + i].SceneObject.SetActive(i < pieces.Count);
            if (i < pieces.Count)
                slotItems[first + i].ShowEquipInfo(pieces[i], 0);
            else
                Utils_Log.LogError($"rare = {Rarity},type = {type} i = {i}");
        }

        return pieces.Count;
    }
}
