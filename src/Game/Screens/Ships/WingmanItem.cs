namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a wingman in the strip of its page.</summary>
public sealed class WingmanItem : ShipCustomItem
{
    /// <summary>Marks the cell if its wingman is the one that flies along.</summary>
    public void SetUser(int wingmanId) => gameObject.GetComponent<KitCell>()!.HasCheckMark = Unit.Id == wingmanId;
}
