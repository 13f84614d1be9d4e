namespace Proj_pavik.UI.MainMenu;

/// <summary>One page of the shop: what lies behind a tab. It is made when the player first turns to it, and stays until the shop closes.</summary>
public abstract class ShopPage : BaseItem
{
    /// <summary>The player turns to the page.</summary>
    public virtual void Open() => Refresh();

    /// <summary>The page is on top again, after a window over the shop has closed.</summary>
    public virtual void Wake() => Refresh();

    /// <summary>Shows how long things still take; called ten times a second while the page is in sight.</summary>
    public virtual void ShowTime() { }

    /// <summary>How long the countdown still runs.</summary>
    protected static string GetTime(string countdown) => DateTools.FormatToDay(CountdownControl.I.GetCountdownTime(countdown));
}
