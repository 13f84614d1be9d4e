namespace CommonGameModule.User;

/// <summary>The player's goods in a lobby's answer.</summary>
public sealed class Player_goods
{
    public List<ListItem> list = [];
}
