namespace Proj_pavik;

/// <summary>Shows beside the value of an attribute how much it would rise or fall, with an arrow.</summary>
public sealed class AttributeChangeView : Component
{
    private static readonly Color IncreaseColor = Color.FromBytes(244, 248, 255);
    private static readonly Color DecreaseColor = Color.FromBytes(255, 138, 156);

    public Image ArrowImage = null!;
    public Sprite? RiseSprite;
    public Sprite? FallSprite;
    public Text AmountText = null!;

    /// <summary>The value of the attribute. If there is nothing to compare, the value also takes the room of the change.</summary>
    public RectTransform ValueTransform = null!;

    /// <param name="change">How much the value would change, or null if there is nothing to compare.</param>
    public void Show(EquipmentEnum kind, int? change)
    {
        if (change is null)
            ValueTransform.OffsetMax = ValueTransform.OffsetMax with { X = 0 };
        ShowDifference(kind, change ?? 0);
    }

    private void ShowDifference(EquipmentEnum kind, int change)
    {
        ArrowImage.SceneObject.SetActive(change != 0);
        AmountText.SceneObject.SetActive(change != 0);
        ArrowImage.Sprite = change > 0 ? RiseSprite : FallSprite;
        AmountText.Content = EquipmentProperties.GetValue(kind, Math.Abs(change), digits: 1);
        AmountText.Color = change > 0 ? IncreaseColor : DecreaseColor;
    }
}
