namespace CommonGameModule.User;

/// <summary>What the player owns, as a lobby answers it.</summary>
public sealed class Player_goods
{
    public List<ListItem> list = [];
}
