namespace Proj_pavik.UI.MainMenu;

/// <summary>What the two windows that raise a slot have in common: they stand over the equipment screen, whose slots stay in reach, and one takes the other's place.</summary>
public abstract class SlotGrowthUI : UIOrderBase
{
    private const float FadeSeconds = 0.5f;
    private const string ShownSlotKey = "SlotIndex";

    protected SlotGrowthUI()
    {
        Weight = 20;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    /// <summary>The slot that was shown last, in either window.</summary>
    public static int ShownSlot => SetDataManager.Instance.GetData(ShownSlotKey);

    /// <summary>-1 while there is none.</summary>
    protected int Slot { get; private set; } = -1;

    protected static ShipSlotControl Slots => ShipSlotControl.I;

    private bool IsOpen => Module.GetUI(GetType().Name) == this;

    protected override void Awake()
    {
        var group = Get<CanvasGroup>("canvasGroup");
        (group.Alpha, group.IsInteractable) = (0, false);
        Tween.Between(0f, 1, FadeSeconds, alpha => group.Alpha = alpha).EndWith(group).OnFinished(() => group.IsInteractable = true);
        Get<Button>("btn_return").AddClick(CloseSelf);
        Show(GetArg<int>(0));
        // One that has handed the slot over must not push out the window that took it.
        if (IsOpen)
            base.Awake();
    }

    /// <summary>Draws the window for that slot, or leaves it to the other one.</summary>
    protected abstract void Show(int slot);

    /// <summary>Leaves the slot to the other window.</summary>
    protected void HandOver<T>() where T : SlotGrowthUI, new()
    {
        // One that is open would not look at the slot by itself.
        if (Module.GetUI<T>() is { isInstance: true } open)
            open.Show(Slot);
        else
            Module.Show<T>(Slot);
        CloseSelf();
    }

    /// <summary>The cells of the equipment screen know by it which one is shown.</summary>
    protected void Remember(int slot)
    {
        Slot = slot;
        SetDataManager.Instance.SetData(ShownSlotKey, slot);
    }

    /// <summary>The slot's name, and its picture in the frame of that level.</summary>
    protected void ShowLook(SlotInfo row, string title, string frame, string icon)
    {
        Get<Text>(title).Content = LangText.GetText(row.name);
        Get(frame).GetComponentInParent<KitCell>()!.Wear(row.rare, StrConst.GetUpSlotByRare(row.rare));
        Get<Image>(icon).SetSpriteAuto($"di_shebei{Slot + 1}");
    }

    protected void ShowLevel() => Get<Text>("Level").Content = LangText.GetFormat("Slot_Level", Slots.GetSlotLevels(Slot));

    /// <summary>Shows as many lines as there is something to tell; slots differ in that.</summary>
    protected void ShowLines(int count)
    {
        var lines = Get("PropItems").GetChildrenTransform();
        for (var i = 0; i < lines.Count; i++)
            lines[i].SceneObject.SetActive(i < count);
    }

    /// <summary>Light, sound, and how much the slot gives more.</summary>
    protected void Celebrate(SlotInfo before)
    {
        AutoSound.PlaySound(AudioDefine.ui_upgrade01_2036);
        Get<LightAndSparks>("upLevelEffect").Play();
        if (Slots.GetSlotInfoByIndex(Slot) is not { } now)
            return;
        // On one line, which has room above the picture.
        Get<RisingNumbers>("Gains").Add(string.Join("   ", before.BaseProperties.Zip(now.BaseProperties)
            .Where(static step => step.Second.Value > step.First.Value)
            .Select(static step => EquipmentProperties.ToString(step.Second.Key, step.Second.Value - step.First.Value, plus: true))));
    }

    protected static string[] WriteValues(EquipmentProperties[] properties)
        => Array.ConvertAll(properties, static property => $"+{EquipmentProperties.GetValue(property, digits: 1)}");
}
