using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>
/// A support item in a list. A tap selects it for the next battle, or offers it for sale if the player has none.
/// A long press shows its details; so does a tap where items can't be selected.
/// </summary>
public sealed class UserItemView : Component, IPointerDownListener, IPointerUpListener, IPointerExitListener, IPointerClickListener
{
    private const float LongPressSeconds = 0.33f;

    public KitCell cell = null!;

    /// <summary>Whether the item is selected. The toggle needs no graphic for taps, because this cell handles them.</summary>
    public Toggle toggle = null!;

    private int count;
    private bool isSelectable;
    private bool isPressed;
    private bool wasEverPressed;
    private float pressTime;

    public int itemID { get; private set; }

    /// <summary>How <see cref="BuyTipUI"/> offers the item: 1 only for its price, 3 only for watching a video, any other number for both.</summary>
    public int BuyMode { get; private set; }

    public RectTransform rectTransform => (RectTransform)Transform;

    public bool isUse => isSelectable ? toggle.IsOn : count > 0;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private int RequiredMissionId => SupportItemDictionary.GetParam(itemID)?.LevelLimit ?? 0;

    /// <param name="count">How many of the item the player has; a number below 0 isn't shown.</param>
    /// <param name="buyMode">The <see cref="BuyMode"/> of the item.</param>
    public void InitItem(int id, int count, bool isSelectable, int buyMode)
    {
        itemID = id;
        this.isSelectable = isSelectable;
        BuyMode = buyMode;
        var row = STRItemDictionary.GetParam(id);
        SceneObject.SetActive(row is not null);
        if (row is null)
            return;
        cell.Rarity = row.Rate;
        cell.Icon.SetSpriteAuto(row.Sprite);

        var isOpen = PlayDataManager.Instance.CheckPassWithUnlock(RequiredMissionId, showMessage: false);
        cell.IsLocked = !isOpen;
        SetCount(isOpen ? count : -1);
        toggle.SceneObject.SetActive(isOpen && isSelectable);
        if (isSelectable)
            toggle.IsOn = false;
    }

    /// <summary>Updates the count and the way in which the item is sold. If the player has none left, the item is deselected.</summary>
    public void UpdateCountAndBuyMode(int newCount, int buyMode)
    {
        BuyMode = buyMode;
        if (cell.IsLocked)
            return;
        SetCount(newCount);
        if (newCount < 1)
            toggle.IsOn = false;
    }

    public void BuySuccess(int id, int newCount)
    {
        if (id != itemID)
            return;
        SetCount(newCount);
        if (isSelectable)
            toggle.IsOn = true;
    }

    public void SwitchToggle()
    {
        if (toggle.IsOn || count >= 1)
            toggle.IsOn = !toggle.IsOn;
        else
            ShowBuyItem();
    }

    public void ShowBuyItem()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(RequiredMissionId, showMessage: true))
            return;
        if (UIModule.GetUI<BuyTipUI>() is { isInstance: true, IsVisible: true } open)
            open.Refresh(itemID, BuySuccess, BuyMode);
        else
            UIModule.Show<BuyTipUI>(itemID, (Action<int, int>)BuySuccess, BuyMode);
    }

    public void ShowItenDetal()
    {
        if (UIModule.GetUI<ItemDetalUI>() is { isInstance: true, IsVisible: true } open)
            open.Refresh(itemID);
        else
            UIModule.Show<ItemDetalUI>(itemID);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        isPressed = wasEverPressed = true;
        pressTime = Time.ScaledSeconds;
    }

    public void OnPointerExit(PointerEvent pointer) => isPressed = false;

    public void OnPointerUp(PointerEvent pointer)
    {
        // A drag of the list that begins on this cell is no tap on the cell.
        if (isPressed && pointer.DraggedObject is null)
        {
            if (isSelectable)
                SwitchToggle();
            else
                ShowItenDetal();
        }

        isPressed = false;
    }

    /// <summary>Handles only clicks that are sent by code, for instance by a guide. Taps of the player are handled by <see cref="OnPointerUp"/>.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (!wasEverPressed)
            SwitchToggle();
    }

    protected override void OnCreated() => toggle.Changed.Add(isOn => cell.IsChosen = cell.HasCheckMark = isOn);

    protected override void OnFrame()
    {
        if (!isPressed || Time.ScaledSeconds - pressTime < LongPressSeconds)
            return;
        isPressed = false;
        ShowItenDetal();
    }

    private void SetCount(int newCount)
    {
        count = newCount;
        if (count < 0)
        {
            cell.HasCount = false;
            return;
        }

        cell.CountLabel.Content = $"x{Utils_String.GetNumber(count)}";
        if (isSelectable && !cell.IsLocked)
            cell.Icon.Color = count < 1 ? ColorConst.WhiteHalf : ColorConst.White;
    }
}
