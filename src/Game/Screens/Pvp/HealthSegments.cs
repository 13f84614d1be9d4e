namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the health of a player as five segments, which empty one after the other, the innermost first.</summary>
internal sealed class HealthSegments(Text words, Image[] segments)
{
    private const float Whole = 100;

    private float shown = Whole;

    /// <returns>Whether the health has changed.</returns>
    public bool Show(float percent)
    {
        if (percent == shown)
            return false;
        shown = percent;
        words.Content = $"{percent:0.#}%";
        var each = Whole / segments.Length;
        if (percent > Whole)
            return true;
        for (var i = 0; i < segments.Length; i++)
            segments[i].FillAmount = percent / each - i;
        return true;
    }
}
