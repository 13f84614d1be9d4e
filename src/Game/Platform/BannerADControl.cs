namespace Proj_pavik;

/// <summary>Shows a banner advert below the windows that have room for one.</summary>
[StandIn("advertisements")]
public sealed class BannerADControl : RichControlBase<BannerADControl>
{
    /// <param name="windowName">The full name of the window's class.</param>
    public void ChechCanShow(string windowName) { }

    /// <inheritdoc cref="ChechCanShow"/>
    public void ChechClose(string windowName) { }

    /// <summary>Shows the banner of that window until it is gone.</summary>
    public void Accompany(BaseUI window)
    {
        var name = window.GetType().FullName!;
        ChechCanShow(name);
        window.AtEnd(() => ChechClose(name));
    }
}
