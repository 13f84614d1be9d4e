namespace Proj_pavik;

/// <summary>Packs for a limited time.</summary>
public sealed class LTGiftPackControl : RichControlBase<LTGiftPackControl>
{
    public void CheckGiftPackContent(int belong) { }

    public void FreshGiftPack() { }
}
