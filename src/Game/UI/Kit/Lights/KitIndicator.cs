namespace Proj_pavik;

/// <summary>Shows one of two pictures, lit or dark, for instance for a tab or a step. On the object of a toggle, it shows whether the toggle is on.</summary>
public sealed class KitIndicator : Component
{
    public Image Picture = null!;
    public Sprite? LitSprite;

    /// <summary>The sprite for the dark state; if it is null, the picture is hidden then.</summary>
    public Sprite? DarkSprite;

    public Image? Mark;
    public Sprite? LitMark;
    public Sprite? DarkMark;
    public Text? Words;
    public Color LitTextColor = Color.White;
    public Color DarkTextColor = Color.White;

    [TemplateField] private bool isLit;

    public bool IsLit
    {
        get => isLit;
        set
        {
            isLit = value;
            UpdateLook();
        }
    }

    protected override void OnCreated()
    {
        if (GetComponent<Toggle>() is { } toggle)
        {
            toggle.Group ??= GetComponentInParent<ToggleGroup>();
            toggle.Changed.Add(isOn => IsLit = isOn);
            isLit = toggle.IsOn;
        }

        UpdateLook();
    }

    private void UpdateLook()
    {
        Picture.Sprite = isLit ? LitSprite : DarkSprite;
        Picture.Enabled = Picture.Sprite is not null;
        Mark?.Sprite = isLit ? LitMark : DarkMark;
        Words?.Color = isLit ? LitTextColor : DarkTextColor;
    }
}
