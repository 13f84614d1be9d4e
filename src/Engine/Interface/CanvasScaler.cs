namespace Pavik.Engine;

/// <summary>Scales the canvas on its object, so that an interface designed for one resolution fills the screen.</summary>
public sealed class CanvasScaler : Component
{
    [field: TemplateField]
    public Vector2 ReferenceResolution
    {
        get;
        set
        {
            field = value;
            UpdateScaleFactor();
        }
    } = new(Screen.Width, Screen.Height);

    /// <summary>0 fits the reference width to the screen, 1 the reference height; a value between them mixes both.</summary>
    [field: TemplateField]
    public float HeightWeight
    {
        get;
        set
        {
            field = value;
            UpdateScaleFactor();
        }
    }

    internal override void RegisterWithEngine() => UpdateScaleFactor();

    private void UpdateScaleFactor()
    {
        if (GetComponent<Canvas>() is not { } canvas || ReferenceResolution.X <= 0 || ReferenceResolution.Y <= 0)
            return;
        // The two scales are multiplied, not added: if HeightWeight is 0.5 and the screen is twice as wide and half as high as the reference,
        // the factor stays 1.
        var scale = new Vector2(Screen.Width, Screen.Height) / ReferenceResolution;
        canvas.ScaleFactor = MathF.Pow(scale.X, 1 - HeightWeight) * MathF.Pow(scale.Y, HeightWeight);
    }
}
