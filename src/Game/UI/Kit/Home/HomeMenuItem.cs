/*
 * Keeps the look of a tab in step with two states, selected and unlocked. Selection follows the
 * toggle, whose change event runs SetSelected; a click only plays a sound and calls the owner's
 * callback, so the tab lights up once something turns the toggle on. OnCreated has to run before
 * InitItem or RefreshLockState, because it finds the toggle, icon and label that they use.
 */
namespace Proj_pavik;

/// <summary>A tab in the bar at the bottom of the home screen. The name of its sprite ends with 1, or with 2 while the tab is selected.</summary>
public sealed class HomeMenuItem : Component, IPointerClickListener
{
    private const float SelectedIconScale = 1.24f;
    private const int NormalFontSize = 30;
    private const int SelectedFontSize = 36;

    private static readonly Color UnlockedTextColor = Color.FromBytes(185, 200, 246);
    private static readonly Color LockedTextColor = Color.FromBytes(122, 138, 196);
    private static readonly Color LockedIconColor = Color.FromBytes(92, 108, 168);

    public Toggle toggle = null!;

    private SceneObject background = null!;
    private Image icon = null!;
    private Text label = null!;
    private SceneObject? lockBackground;
    private SceneObject? lockIcon;
    private string spritePrefix = "";
    private bool isSelected;
    private bool isUnlocked = true;
    private Action? onClicked;

    /// <param name="onClick">Called when the tab is clicked, unless it is already selected.</param>
    public void InitItem(Action onClick, bool isUnlocked)
    {
        onClicked = onClick;
        RefreshLockState(isUnlocked);
    }

    public void RefreshLockState(bool isUnlocked)
    {
        this.isUnlocked = isUnlocked;
        lockBackground?.SetActive(!isUnlocked);
        lockIcon?.SetActive(!isUnlocked);
        // A selected tab is white whether locked or not, so its colours can wait: SetSelected
        // applies the stored lock state when the selection ends.
        if (!toggle.IsOn)
            UpdateColors();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isSelected)
            return;
        KitSound.Play(AudioDefine.ui_click02_2020);
        onClicked?.Invoke();
    }

    protected override void OnCreated()
    {
        background = Transform.Find("Image_Bg")!.SceneObject;
        toggle = background.GetComponent<Toggle>()!;
        icon = Transform.Find("Image")!.GetComponent<Image>()!;
        label = Transform.Find("Text")!.GetComponent<Text>()!;
        lockBackground = Transform.Find("LockBG")?.SceneObject;
        lockIcon = Transform.Find("Lock")?.SceneObject;
        // Cuts off the last character, so "tab_1" gives "tab_", to which SetSelected adds "1" or
        // "2".
        spritePrefix = icon.Sprite?.Name[..^1] ?? "";
        // Matches the initial isSelected, which is false. The toggle sits on this object, so it is
        // inactive too until SetSelected(true).
        background.SetActive(false);
        toggle.Group ??= GetComponentInParent<ToggleGroup>();
        toggle.Changed.Add(SetSelected);
        UpdateColors();
    }

    private void SetSelected(bool isOn)
    {
        if (isOn == isSelected)
            return;
        isSelected = isOn;
        background.SetActive(isOn);
        icon.SetSpriteAuto(spritePrefix + (isOn ? "2" : "1"));
        icon.Transform.LocalScale = new Vector3(isOn ? SelectedIconScale : 1);
        label.FontSize = isOn ? SelectedFontSize : NormalFontSize;
        UpdateColors();
    }

    private void UpdateColors()
    {
        // Selection wins over the lock: only a tab that is both locked and unselected gets the
        // darker icon.
        icon.Color = isSelected || isUnlocked ? Color.White : LockedIconColor;
        if (isSelected)
            label.Color = Color.White;
        else
            label.Color = isUnlocked ? UnlockedTextColor : LockedTextColor;
    }
}
