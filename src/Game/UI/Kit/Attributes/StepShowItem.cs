namespace Proj_pavik;

/// <summary>Shows what a ship or wingman gains with a certain star, in numbers and in words. It is pale until that star is reached.</summary>
public sealed class StepShowItem : Component
{
    private static readonly Color UnreachedColor = Color.FromBytes(113, 144, 184);

    public StarItem Stars = null!;
    public Text info = null!;
    public Text? HealthText;
    public Text? AttackText;
    public Text? LevelCapText;

    /// <returns>The height of the item.</returns>
    public float InitItem(bool isReached, int star, PlayerShip row) => Show(isReached, star, row.EvolveDesc);

    /// <inheritdoc cref="InitItem(bool, int, PlayerShip)"/>
    public float InitItem(bool isReached, int star, WingmanStarPro row) => Show(isReached, star, row.EvolveDesc);

    private float Show(bool isReached, int star, string textKey)
    {
        Stars.SetStarWithUnActive(star);
        if (!isReached)
            foreach (var text in (Text?[])[info, HealthText, AttackText, LevelCapText])
                text?.Color = UnreachedColor;
        info.Content = LangText.GetText(textKey);
        info.RectTransform.Height = info.Content.Length > 0 ? info.PreferredHeight : 0;
        var height = info.RectTransform.Height - info.RectTransform.AnchoredPosition.Y;
        SceneObject.RectTransform.Height = height;
        return height;
    }
}
