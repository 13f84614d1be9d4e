namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The base of the windows that raise a slot, by a level or by a breakthrough.
/// They lie over the equipment screen, whose slots can still be tapped.
/// </summary>
public abstract class SlotUpgradeUI : UIOrderBase
{
    private const float FadeSeconds = 0.5f;
    private const string LastSlotKey = "SlotIndex";

    protected SlotUpgradeUI()
    {
        Weight = 20;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    /// <summary>The slot that was shown last, in either window.</summary>
    public static int LastShownSlotIndex => SetDataManager.Instance.GetData(LastSlotKey);

    /// <summary>The slot that is shown, or -1 while there is none.</summary>
    protected int SlotIndex { get; private set; } = -1;

    protected static ShipSlotControl ShipSlotControl => ShipSlotControl.I;

    private bool IsOpen => UIModule.GetUI(GetType().Name) == this;

    protected override void Awake()
    {
        var group = Get<CanvasGroup>("canvasGroup");
        group.Alpha = 0;
        group.IsInteractable = false;
        Tween.Between(0f, 1, FadeSeconds, alpha => group.Alpha = alpha).EndWhenDestroyed(group).OnFinished(() => group.IsInteractable = true);
        Get<Button>("btn_return").AddClick(CloseSelf);
        Show(GetArg<int>(0));
        // If Show has opened the other window for this slot, this window is already closed, and base.Awake would now close the other window.
        if (IsOpen)
            base.Awake();
    }

    /// <summary>Shows the slot, or calls <see cref="SwitchToWindow{T}"/> if only the other window can raise it now.</summary>
    protected abstract void Show(int slot);

    /// <summary>Closes this window, and shows the slot in the window <typeparamref name="T"/>.</summary>
    protected void SwitchToWindow<T>() where T : SlotUpgradeUI, new()
    {
        // Module.Show ignores the slot if the other window is open already.
        if (UIModule.GetUI<T>() is { isInstance: true } open)
            open.Show(SlotIndex);
        else
            UIModule.Show<T>(SlotIndex);
        CloseSelf();
    }

    /// <summary>Saves which slot is shown, because the cells of the equipment screen ask for it.</summary>
    protected void SaveShownSlot(int slot)
    {
        SlotIndex = slot;
        SetDataManager.Instance.SetData(LastSlotKey, slot);
    }

    /// <summary>Shows the name of the slot, and its picture in the frame for the rarity of this row.</summary>
    protected void ShowNameAndPicture(SlotInfo row, string title, string frame, string icon)
    {
        Get<Text>(title).Content = LangText.GetText(row.name);
        Get(frame).GetComponentInParent<KitCell>()!.SetRarityAndFrame(row.rare, StrConst.GetUpSlotByRare(row.rare));
        Get<Image>(icon).SetSpriteAuto($"di_shebei{SlotIndex + 1}");
    }

    protected void ShowLevel() => Get<Text>("Level").Content = LangText.GetFormat("Slot_Level", ShipSlotControl.GetSlotLevels(SlotIndex));

    /// <summary>Shows only as many lines as are needed, because some slots have fewer values than others.</summary>
    protected void SetVisibleLineCount(int count)
    {
        var lines = Get("PropItems").GetChildrenTransform();
        for (var i = 0; i < lines.Count; i++)
            lines[i].SceneObject.SetActive(i < count);
    }

    /// <summary>Plays an effect and a sound, and shows how much more the slot gives now.</summary>
    protected void PlayUpgradeEffect(SlotInfo before)
    {
        AutoSound.PlaySound(AudioDefine.ui_upgrade01_2036);
        Get<LightAndSparks>("upLevelEffect").Play();
        if (ShipSlotControl.GetSlotInfoByIndex(SlotIndex) is not { } now)
            return;
        // All gains stand on one line, because there is no room for a second line above the picture.
        Get<RisingNumbers>("Gains").AddLine(string.Join("   ", before.BaseProperties.Zip(now.BaseProperties)
            .Where(static step => step.Second.Value > step.First.Value)
            .Select(static step => EquipmentProperties.ToString(step.Second.Key, step.Second.Value - step.First.Value, plus: true))));
    }

    protected static string[] FormatValues(EquipmentProperties[] properties)
        => Array.ConvertAll(properties, static property => $"+{EquipmentProperties.GetValue(property, digits: 1)}");
}
