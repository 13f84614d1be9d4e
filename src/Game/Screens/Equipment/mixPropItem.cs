namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of an additional attribute of one of two pieces, which the player can choose for a merge.</summary>
public sealed class mixPropItem : BaseItem
{
    private EquipmentProperties property;
    private bool isEmpty = true;
    private bool isBetter;
    private bool isOfWornPiece;
    private int attributeIndex = -1;

    public Action<mixPropItem>? onClick { get; set; }

    /// <summary>Called when the player chooses the attribute, with whether it belongs to the worn piece, and its place there.</summary>
    public Action<bool, int>? OnMixItemSelect { get; set; }

    private Toggle CheckmarkToggle => Get<Toggle>("tog_check");

    private Toggle OutlineToggle => Get<Toggle>("tog_outline");

    /// <param name="up">Whether the attribute is better than the one that it would replace.</param>
    public void SetProperty(EquipmentProperties shown, bool up)
    {
        property = shown;
        isBetter = up;
        isEmpty = false;
    }

    /// <summary>Shows an attribute of the worn piece.</summary>
    /// <param name="value">The value of the attribute that is chosen at first.</param>
    /// <returns>Whether there is no attribute in this place.</returns>
    public bool InitMainPropItem(int place, int value, bool showUp, bool skipEmpty)
    {
        isOfWornPiece = true;
        attributeIndex = place;
        OutlineToggle.SceneObject.SetActive(false);
        CheckmarkToggle.SceneObject.SetActive(true);
        Get("img_null").SetActive(isEmpty);
        Get("img_upSign").SetActive(isEmpty || (showUp && isBetter));
        SetTextVisible(!isEmpty);
        SetToggle(CheckmarkToggle, place == 0 || (isEmpty ? !skipEmpty : value == property.Value));
        return isEmpty;
    }

    /// <summary>Shows an attribute of the piece from the bag.</summary>
    public void InitMixPropItem(int place, bool on)
    {
        isOfWornPiece = false;
        SetAsNonProp();
        Get<Image>("img_bg").Color = Color.White.WithAlpha(isEmpty ? 0.5f : 1);
        if (isEmpty)
            return;
        attributeIndex = place;
        OutlineToggle.SceneObject.SetActive(true);
        SetTextVisible(true);
        SetToggle(OutlineToggle, on);
    }

    public void SetAsNonProp()
    {
        foreach (var part in (string[])["img_null", "img_upSign", "tog_outline", "tog_check"])
            Get(part).SetActive(false);
        SetTextVisible(false);
    }

    public override void Dispose()
    {
        onClick = null;
        base.Dispose();
    }

    protected override void InitializeComponent()
    {
        gameObject.AddClick(() => onClick?.Invoke(this));
        foreach (var toggle in (Toggle[])[CheckmarkToggle, OutlineToggle])
            toggle.Changed.Add(NotifySelected);
    }

    private void NotifySelected(bool isOn)
    {
        if (isOn)
            OnMixItemSelect?.Invoke(isOfWornPiece, attributeIndex);
    }

    private void SetToggle(Toggle toggle, bool isOn)
    {
        toggle.Group = transform.Parent?.GetComponent<ToggleGroup>();
        toggle.IsOn = isOn;
    }

    private void SetTextVisible(bool isShown)
    {
        var text = Get<Text>("txt_propInfo");
        text.SceneObject.SetActive(isShown);
        if (!isShown)
            return;
        text.Content = property.ToString(plus: true);
        text.Color = ColorConst.GetColorByRare(property.Rare);
    }
}
