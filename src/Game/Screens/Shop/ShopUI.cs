namespace Proj_pavik.UI.MainMenu;

/// <summary>The shop, a page at a time.</summary>
[StandIn("shop")]
public sealed class ShopUI : UIOrderBase
{
    /// <summary>Whether it takes another page.</summary>
    public bool isFinish => false;

    public void SetUIContent(SelectType page) { }
}
