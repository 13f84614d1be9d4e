namespace Proj_pavik;

/// <summary>An item, and how many of it the player has, gets or pays.</summary>
public struct UserItemData(int id, int num)
{
    public int ID = id;
    public int Num = num;

    public UserItemData(DropPool row) : this(row.itemid, row.itemnum) { }

    public UserItemData(string id, string num) : this(int.Parse(id), int.Parse(num)) { }

    /// <summary>Reads an item from a pair of item id and count.</summary>
    public UserItemData(int[] pair) : this(pair[0], pair[1]) { }
}
