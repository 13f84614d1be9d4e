namespace CommonGameModule.User;

/// <summary>One kind of goods, and how many of it.</summary>
public sealed class ItemData
{
    public int id;
    public int number;
}
