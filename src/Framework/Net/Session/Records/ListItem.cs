namespace CommonGameModule.User;

/// <summary>So many of one kind of goods.</summary>
public sealed class ListItem
{
    public int number;
    public int id;
}
