namespace Proj_pavik;

/// <summary>An entry in the queue of windows that open by themselves at home.</summary>
public sealed class PopUpPage(PopUpEnum rank, Action? onShow, Action? onHide)
{
    public PopUpEnum Rank => rank;

    public Action? OnShow => onShow;

    public Action? OnHide => onHide;

    /// <summary>
    /// Whether the window shows an offer, an event or a login gift.
    /// Only one of them opens by itself each time the player comes home, and only while the home screen shows the missions.
    /// </summary>
    public bool IsOffer { get; init; }

    /// <summary>Whether the window shows a reward, or something that the player has just asked for. It then opens on every page of home.</summary>
    public bool IsRewardOrRequested
        => !IsOffer && Rank is PopUpEnum.Universal or PopUpEnum.BoxReward or PopUpEnum.HangUp or PopUpEnum.VersionTip or PopUpEnum.GiftPack;

    /// <summary>The window that the page has opened.</summary>
    public BaseUI? Window { get; set; }
}
