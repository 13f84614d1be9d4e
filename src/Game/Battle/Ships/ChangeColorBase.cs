namespace Proj_pavik;

/// <summary>Lets an object flash when it is hit.</summary>
public class ChangeColorBase : Component
{
    public Color HittedColor = new(1, 1, 1, 0.6f);

    /// <summary>How many seconds one flash takes.</summary>
    public float changeColorTime = 0.1f;

    /// <summary>The colour outside a flash.</summary>
    protected Color NormalColor = new(1, 1, 1, 0);

    private float hittedColorTimer;
    private bool inHittedChangeColor;

    public virtual void SetColor(Color color) { }

    public virtual void SetColor() => SetColor(HittedColor);

    /// <summary>Begins a flash, unless the object is already flashing.</summary>
    /// <param name="place">Where in the world the hit landed, if that is known.</param>
    public void SetBeAttack(Vector2? place)
    {
        if (inHittedChangeColor)
            return;
        ChooseFlashingPart(place);
        inHittedChangeColor = true;
        hittedColorTimer = 0;
    }

    /// <summary>Called before each flash, to choose the part that flashes.</summary>
    protected virtual void ChooseFlashingPart(Vector2? place) { }

    protected override void OnFrame()
    {
        if (!inHittedChangeColor)
            return;
        hittedColorTimer += Time.Delta;
        inHittedChangeColor = hittedColorTimer < changeColorTime;
        SetColor(inHittedChangeColor ? Color.Lerp(HittedColor, NormalColor, hittedColorTimer / changeColorTime) : NormalColor);
    }
}
