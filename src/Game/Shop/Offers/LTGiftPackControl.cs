namespace Proj_pavik;

/// <summary>Packs for a limited time.</summary>
[StandIn("shop")]
public sealed class LTGiftPackControl : RichControlBase<LTGiftPackControl>
{
    public void CheckGiftPackContent(int belong) { }

    public void FreshGiftPack() { }

    public void SpawnLTGiftPack(int place) { }

    public void ShowLTGiftPack(int place) { }
}
