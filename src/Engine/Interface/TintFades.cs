namespace Pavik.Engine;

/// <summary>Changes the tints of controls gradually to their new colours. This uses real time, so that menus also react while the game is paused.</summary>
internal sealed class TintFades
{
    private readonly List<TintFade> runningFades = [];

    public void Fade(Graphic graphic, Color target, float seconds)
    {
        // A loop, because the callback of RemoveAll would allocate memory each time that the pointer comes to a button.
        for (var i = runningFades.Count - 1; i >= 0; i--)
            if (runningFades[i].Graphic == graphic)
                runningFades.RemoveAt(i);
        if (graphic.Tint == target)
            return;
        if (seconds > 0)
            runningFades.Add(new TintFade(graphic, graphic.Tint, target, Time.UnscaledSeconds, seconds));
        else
            graphic.Tint = target;
    }

    public void RunFrame()
    {
        for (var i = runningFades.Count - 1; i >= 0; i--)
        {
            var fade = runningFades[i];
            var share = Math.Min(1, (Time.UnscaledSeconds - fade.StartTime) / fade.Seconds);
            if (fade.Graphic.IsAlive())
                fade.Graphic.Tint = Color.Lerp(fade.StartColor, fade.EndColor, share);
            if (share >= 1 || !fade.Graphic.IsAlive())
                runningFades.RemoveAt(i);
        }
    }

    private readonly record struct TintFade(Graphic Graphic, Color StartColor, Color EndColor, float StartTime, float Seconds);
}
