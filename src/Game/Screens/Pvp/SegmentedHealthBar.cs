namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the health of a player as five segments, which empty one after the other, the innermost first.</summary>
internal sealed class SegmentedHealthBar(Text words, Image[] segments)
{
    private const float FullHealthPercent = 100;

    private float displayedPercent = FullHealthPercent;

    /// <returns>Whether the health has changed.</returns>
    public bool Show(float percent)
    {
        if (percent == displayedPercent)
            return false;
        displayedPercent = percent;
        words.Content = $"{percent:0.#}%";
        var each = FullHealthPercent / segments.Length;
        if (percent > FullHealthPercent)
            return true;
        for (var i = 0; i < segments.Length; i++)
            segments[i].FillAmount = percent / each - i;
        return true;
    }
}
