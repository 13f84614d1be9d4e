namespace Proj_pavik;

/// <summary>Shows a banner advert below the windows that have room for one.</summary>
[StandIn("advertisements")]
public sealed class BannerADControl : RichControlBase<BannerADControl>
{
    /// <param name="windowName">The full name of the window's class.</param>
    public void ChechCanShow(string windowName) { }

    /// <inheritdoc cref="ChechCanShow"/>
    public void ChechClose(string windowName) { }
}
