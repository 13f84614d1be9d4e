namespace Proj_pavik;

/// <summary>Something that comes to meet the player at home.</summary>
public sealed class PopUpPage(PopUpEnum rank, Action? onShow, Action? onHide)
{
    public PopUpEnum Rank => rank;

    public Action? OnShow => onShow;

    public Action? OnHide => onHide;

    /// <summary>What it has opened.</summary>
    public BaseUI? Window { get; set; }
}
