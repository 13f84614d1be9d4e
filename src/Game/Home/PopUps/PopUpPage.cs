namespace Proj_pavik;

/// <summary>Something that comes to meet the player at home.</summary>
public sealed class PopUpPage(PopUpEnum rank, Action? onShow, Action? onHide)
{
    public PopUpEnum Rank => rank;

    public Action? OnShow => onShow;

    public Action? OnHide => onHide;

    /// <summary>An offer or an event: of those only one comes by itself each time the player comes home.</summary>
    public bool IsOffer { get; init; }

    /// <summary>What it has opened.</summary>
    public BaseUI? Window { get; set; }
}
