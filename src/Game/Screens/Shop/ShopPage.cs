namespace Proj_pavik.UI.MainMenu;

/// <summary>A page of the shop, which a tab leads to. It is created when the player opens it for the first time, and stays until the shop closes.</summary>
public abstract class ShopPage : BaseItem
{
    /// <summary>Called when the player opens the page.</summary>
    public virtual void OnOpened() => Refresh();

    /// <summary>Called when the page is visible again, after a window over the shop has closed.</summary>
    public virtual void OnWakeup() => Refresh();

    /// <summary>Updates the countdowns on the page. Called ten times a second while the page is visible.</summary>
    public virtual void UpdateCountdowns() { }

    /// <summary>Returns the time that is left until the end of a countdown, as a text.</summary>
    protected static string GetCountdownText(string countdown) => DateTools.FormatToDay(CountdownControl.I.GetCountdownTime(countdown));
}
