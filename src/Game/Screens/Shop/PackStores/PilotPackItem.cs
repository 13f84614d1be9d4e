namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the pilots' store. It calls whoever can take it.</summary>
public sealed class PilotPackItem : PackStoreItem<PilotStoreControl>
{
    public override void RefreshItem(bool hasCard)
    {
        base.RefreshItem(hasCard);
        Get("Img_RedDot").SetActive(CanTake(hasCard));
    }
}
