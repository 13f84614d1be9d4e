namespace Proj_pavik;

/// <summary>One place in a line-up. It shows the ship in it, a mark if it is empty, or the mission that unlocks it.</summary>
public sealed class FightPrepareItem : Component
{
    public Image shipIcon = null!;

    /// <summary>The mark of a place that is empty, but not locked.</summary>
    public SceneObject NotSelect = null!;

    /// <summary>The button that selects the place.</summary>
    public Button? btn_Select;

    /// <summary>The button that removes the ship from the line-up; only shown if <see cref="HasUnSelect"/> is true.</summary>
    public Button btn_UnSelect = null!;

    public bool HasUnSelect;
    public SceneObject? Img_Lock;
    public Text? Txt_Unlock;
    public SceneObject? Img_Selected;
    public SceneObject? redDot;

    private bool isLocked;
    private Action<FightPrepareItem>? onSelected;
    private Action<FightPrepareItem>? onUnselected;

    /// <summary>The index of this place in the line-up.</summary>
    public int Index { get; private set; }

    /// <param name="unlockStage">The mission that opens a locked place.</param>
    /// <param name="shipIconName">The name of the ship's icon; empty if there is no ship in the place.</param>
    public void RefreshView(int index, bool isLocked, int unlockStage, string shipIconName,
        Action<FightPrepareItem>? onSelect, Action<FightPrepareItem>? onUnselect)
    {
        Index = index;
        this.isLocked = isLocked;
        onSelected = onSelect;
        onUnselected = onUnselect;
        Img_Lock?.SetActive(isLocked);
        Txt_Unlock?.Content = isLocked ? LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(unlockStage)) : "";
        RefreshShipPage(shipIconName);
    }

    /// <inheritdoc cref="RefreshView"/>
    public void RefreshShipPage(string shipIconName)
    {
        var isEmpty = shipIconName.Length == 0;
        shipIcon.SetAlpha(isEmpty ? 0 : 1);
        NotSelect.SetActive(isEmpty && !isLocked);
        btn_UnSelect.SceneObject.SetActive(!isEmpty && HasUnSelect);
        if (!isEmpty)
            shipIcon.SetSpriteAuto(shipIconName);
    }

    /// <summary>Shows the red dot while one of the player's wingmen has no place.</summary>
    public void RefreshRedDot(bool isOpen, bool isForWingmen) => redDot?.SetActive(isOpen && isForWingmen && WingmanControl.I.GetWingmanNum());

    public void SetSelectedState(bool isSelected) => Img_Selected?.SetActive(isSelected);

    protected override void OnCreated()
    {
        btn_Select?.AddClick(() =>
        {
            if (!isLocked)
                onSelected?.Invoke(this);
        });
        btn_UnSelect.AddClick(() => onUnselected?.Invoke(this));
        btn_UnSelect.SceneObject.SetActive(false);
    }
}
