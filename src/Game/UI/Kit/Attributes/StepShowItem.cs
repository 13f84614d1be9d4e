namespace Proj_pavik;

/// <summary>What a star brings a ship or a wingman; pale until it is reached. It is as high as its text.</summary>
public sealed class StepShowItem : Component
{
    private static readonly Color Unreached = Color.FromBytes(113, 144, 184);

    public StarItem Stars = null!;
    public Text info = null!;

    /// <returns>Its height.</returns>
    public float InitItem(bool isReached, int star, PlayerShip row) => Show(isReached, star, row.EvolveDesc);

    /// <inheritdoc cref="InitItem(bool, int, PlayerShip)"/>
    public float InitItem(bool isReached, int star, WingmanStarPro row) => Show(isReached, star, row.EvolveDesc);

    private float Show(bool isReached, int star, string textKey)
    {
        Stars.SetStarWithUnActive(star);
        if (!isReached)
            info.Color = Unreached;
        info.Content = LangText.GetText(textKey);
        var height = info.PreferredHeight;
        info.RectTransform.Height = SceneObject.RectTransform.Height = height;
        return height;
    }
}
