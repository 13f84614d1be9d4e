namespace Proj_pavik;

/// <summary>Something that comes to meet the player at home.</summary>
public sealed class PopUpPage(PopUpEnum rank, Action? onShow, Action? onHide)
{
    public PopUpEnum Rank => rank;

    public Action? OnShow => onShow;

    public Action? OnHide => onHide;

    /// <summary>An offer, an event or a login gift: of those only one comes by itself each time the player comes home, and only while home is before him.</summary>
    public bool IsOffer { get; init; }

    /// <summary>A reward, or what the player has just asked for: it comes wherever he is.</summary>
    public bool IsDue => !IsOffer && Rank is PopUpEnum.Universal or PopUpEnum.BoxReward or PopUpEnum.HangUp or PopUpEnum.VersionTip or PopUpEnum.GiftPack;

    /// <summary>What it has opened.</summary>
    public BaseUI? Window { get; set; }
}
