namespace Proj_pavik.UI.MainMenu;

/// <summary>A wingman in the strip of its page.</summary>
public sealed class WingmanItem : ShipCustomItem
{
    /// <summary>Marks the one that flies along.</summary>
    public void SetUser(int wingmanId) => gameObject.GetComponent<KitCell>()!.IsTaken = Unit.Id == wingmanId;
}
