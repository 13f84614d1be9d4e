namespace Proj_pavik;

/// <summary>Is lit or dark: a tab, a switch, a step of a way. Beside a toggle it shows whether that is on.</summary>
public sealed class KitLight : Component
{
    public Image Picture = null!;
    public Sprite? Lit;

    /// <summary>Without one nothing is seen of the picture.</summary>
    public Sprite? Dark;

    public Image? Mark;
    public Sprite? LitMark;
    public Sprite? DarkMark;
    public Text? Words;
    public Color LitWords = Color.White;
    public Color DarkWords = Color.White;

    [TemplateField] private bool isLit;

    public bool IsLit
    {
        get => isLit;
        set
        {
            isLit = value;
            Show();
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

        Show();
    }

    private void Show()
    {
        Picture.Sprite = isLit ? Lit : Dark;
        Picture.Enabled = Picture.Sprite is not null;
        Mark?.Sprite = isLit ? LitMark : DarkMark;
        Words?.Color = isLit ? LitWords : DarkWords;
    }
}
