namespace CommonGameModule.User;

/// <summary>One kind of goods, and how many of it the player owns.</summary>
public sealed class ListItem
{
    public int number;
    public int id;
}
