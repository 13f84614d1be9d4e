namespace Proj_pavik;

/// <summary>Flashes when its object is hit.</summary>
public class ChangeColorBase : Component
{
    public Color HittedColor = new(1, 1, 1, 0.6f);

    /// <summary>Seconds of one flash.</summary>
    public float changeColorTime = 0.1f;

    /// <summary>Outside a flash.</summary>
    protected Color NormalColor = new(1, 1, 1, 0);

    private float hittedColorTimer;
    private bool inHittedChangeColor;

    public virtual void SetColor(Color color) { }

    public virtual void SetColor() => SetColor(HittedColor);

    /// <summary>Begins a flash, unless one is on.</summary>
    /// <param name="place">Where in the world the blow struck, if anywhere.</param>
    public void SetBeAttack(Vector2? place)
    {
        if (inHittedChangeColor)
            return;
        Aim(place);
        inHittedChangeColor = true;
        hittedColorTimer = 0;
    }

    /// <summary>Called before a flash.</summary>
    protected virtual void Aim(Vector2? place) { }

    protected override void OnFrame()
    {
        if (!inHittedChangeColor)
            return;
        hittedColorTimer += Time.Delta;
        inHittedChangeColor = hittedColorTimer < changeColorTime;
        SetColor(inHittedChangeColor ? Color.Lerp(HittedColor, NormalColor, hittedColorTimer / changeColorTime) : NormalColor);
    }
}
