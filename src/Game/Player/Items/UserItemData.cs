namespace Proj_pavik;

/// <summary>An item and how many of it.</summary>
public struct UserItemData(int id, int num)
{
    public int ID = id;
    public int Num = num;
}
