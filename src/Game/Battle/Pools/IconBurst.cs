using System.Collections;

namespace Proj_pavik;

/// <summary>One burst of flying icons. They appear one after another, scatter, and then fly on to their target.</summary>
internal sealed class IconBurst(
    ImagePool pool, string name, Vector3 origin, Vector3 target, int count, float seconds, float scatterSeconds, float flightSeconds)
{
    private const string IconPath = "Item/Img_Reward";
    private const string PartsIconName = "buweijinjiecailiao";
    private const string PartsEffectPath = "Effect/Scene/PaVik_eff_daoju_lingjian";
    private const float MaxDelaySeconds = 0.1666f;
    private static readonly Vector3 PartsEffectScale = new(10);

    // How many icons have appeared so far. When an icon has scattered, StartFlight calculates its delay from this number.
    private int placedIconCount;

    /// <summary>How far the icons scatter to each side.</summary>
    public Vector2 Spread { get; init; }

    public IEnumerator Run()
    {
        var secondsEach = seconds / count;
        for (var budget = Time.Delta; placedIconCount < count; placedIconCount++)
        {
            if (!PlaceIcon())
                yield break;
            if (budget > secondsEach)
            {
                budget -= secondsEach;
                continue;
            }

            yield return Wait.EndOfFrame;
            budget = Time.Delta;
        }
    }

    private bool PlaceIcon()
    {
        var isParts = name == PartsIconName;
        var icon = isParts
            ? pool.GetPoolObject(PartsEffectPath, origin, PartsEffectScale, null)
            : pool.GetPoolObject(IconPath, origin, Vector3.One, null);
        if (icon is null)
            return false;
        if (!isParts)
            icon.GetComponent<Image>()?.SetSpriteAuto(name);
        icon.Name = name;
        var scattered = new Vector3(origin.X + GetRandomFactor() * Spread.X, origin.Y + GetRandomFactor() * Spread.Y, 0);
        icon.Transform.TweenPosition(scattered, scatterSeconds).OnFinished(() => StartFlight(icon));
        return true;
    }

    private static float GetRandomFactor() => Randomness.Shared.Range(-1f, 1f);

    private void StartFlight(BezierMove icon)
    {
        var start = icon.Transform.Position;
        var control = new Vector3(2 * start.X - origin.X, (start.Y + target.Y) * 0.5f, 0);
        var delay = (1 - (placedIconCount + 1f) / count) * MaxDelaySeconds;
        pool.SetMoveInfo(name, icon, start, control, target, delay, flightSeconds);
    }
}
