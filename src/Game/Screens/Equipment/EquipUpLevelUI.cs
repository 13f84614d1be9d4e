/*
 * Shows what the next level of a slot changes and costs, and raises the slot by the price button
 * or by a video. ShowUpLevelUI fills the window from the slot's current row and the next one, but
 * hands over to EquipUpStepUI when the slot stands at a breakthrough. Both ways to raise a level
 * meet in UpLevel, which calls ShowUpLevelUI again, so reaching a breakthrough also switches the
 * window. The price comes from slotInfo, which therefore has to be set before UpdateButtons runs.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player raises a slot level by level. Its argument is the slot.</summary>
public sealed class EquipUpLevelUI : SlotUpgradeUI
{
    private const float StepsWidth = 590;
    private const float AttributeLinesWidth = 790;
    private const float FullWidth = 904;

    /// <summary>
    /// The slot that gains the level from a video. It is kept apart from SlotIndex, which may name
    /// another slot by the time the video closes.
    /// </summary>
    private int videoSlotIndex;
    private SlotInfo? slotInfo;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private BtnVideo VideoButton => Get<BtnVideo>("btnADUpLevel");

    private KitButton LevelButton => Get<KitButton>("btn_upLevel");

    public void ShowUpLevelUI(int slot)
    {
        SaveShownSlot(slot);
        slotInfo = ShipSlotControl.GetSlotInfoByIndex(slot);
        // Checked before anything is drawn, because a breakthrough is made in the other window.
        if (ShipSlotControl.IsAtBreakthrough(slot))
        {
            SwitchToWindow<EquipUpStepUI>();
            return;
        }

        var next = ShipSlotControl.GetNextSlotInfo(slot);
        Get("needHideGo").SetActive(next is not null);
        if (slotInfo is null)
            return;
        var level = ShipSlotControl.GetSlotLevels(slot);
        var limit = ShipSlotControl.GetStongLimitByIndex(slot);
        ShowNameAndPicture(slotInfo, "txt_equipInfo", "img_boxIcon", "img_icon");
        ShowLevel();
        Get("img_maxLevel").SetActive(next is null);
        // Null in place of the next values makes the holder mark each line as the highest level.
        Get<EquipUpItemHolder>("PropItems").InitItems(slotInfo.BaseProperties, next is null ? null : FormatValues(next.BaseProperties));
        SetVisibleLineCount(slotInfo.BaseProperties.Length);
        // At the highest level, the button to the store is hidden, so these lines can be wider.
        Get("PropItems").RectTransform.Width = next is null ? FullWidth : AttributeLinesWidth;
        ShowBreakthroughProgress(level, limit);
        if (next is not null)
            UpdateButtons();
    }

    public override void OnWakeup()
    {
        // At the highest level there is no next row to pay for, so the buttons are left alone.
        if (slotInfo is not null && ShipSlotControl.GetNextSlotInfo(SlotIndex) is not null)
            UpdateButtons();
    }

    protected override void Show(int slot) => ShowUpLevelUI(slot);

    protected override void InitializeComponent()
    {
        Get<Button>("btn_upLevel").AddClick(OnUpLevel);
        Get<Button>("Btn_PieceStore").AddClick(static () => UIModule.Show<PieceStoreUI>());
        Get("Btn_PieceStore").SetActive(HomeControl.CheckJumpUI(UIEnum.PieceStoreUI, showMessage: false));
        // The slot gains its level even if this window has closed or shows another slot when the video is over.
        VideoButton.NotifiesAfterDestroy = true;
        VideoButton.newAddVideoPlayCallBack(OnVideoClosed, () => videoSlotIndex = SlotIndex);
    }

    // Shows the levels between the last breakthrough and the next one, and what the next one costs and brings.
    private void ShowBreakthroughProgress(int level, int limit)
    {
        // Example: the last breakthrough was at 10, the limit is 20 and the level is 13. The text
        // says that 7 levels are left. The row gets 3 of 9 steps if a breakthrough follows, as the
        // seal then stands at the end, and 3 of 10 if none does.
        var first = ShipSlotControl.GetLastBreakthroughLevel(SlotIndex);
        var end = ShipSlotControl.FindSlotInfo(SlotIndex, limit);
        // Stays null unless the limit is a breakthrough level and a row exists above it. Null
        // means that the limit is the top of the slot.
        var beyond = end is { BreakLevel: true } ? ShipSlotControl.FindSlotInfo(SlotIndex, limit + 1) : null;
        Get<Text>("Goal").Content = LangText.GetFormat(beyond is null ? "Slot_Top" : "Slot_Break", limit);
        Get<Text>("ToGo").Content = level < limit ? LangText.GetFormat("Slot_ToGo", limit - level) : "";
        Get<KitMarkRow>("Steps").Show(level - first, limit - first - (beyond is null ? 0 : 1));
        Get("Steps").RectTransform.Width = beyond is null ? FullWidth : StepsWidth;
        Get("Seal").SetActive(beyond is not null);
        Get("Beyond").SetActive(beyond is not null);
        if (beyond is null)
            return;
        // A row for beyond is looked up only if end exists, so end can't be null here. Only the
        // first item of the price is shown, so the row must cost at least one.
        var seal = UserItemControl.GetItemList(end!.consume)[0];
        Get<Image>("Seal").SetSpriteAuto(STRItemDictionary.GetParam(seal.ID)?.Sprite);
        Get<Text>("Seals").Content = $"{seal.Num}";
        Get<KitCell>("Beyond").SetRarityAndFrame(beyond.rare, StrConst.GetUpSlotByRare(beyond.rare));
        Get<KitCell>("Beyond").Icon.SetSpriteAuto($"di_shebei{SlotIndex + 1}");
    }

    private void UpdateButtons()
    {
        LevelButton.SetPrice([.. UserItemControl.GetItemList(slotInfo!.consume)]);
        // The video is offered only to a player who can't pay and has some of the daily count
        // left.
        VideoButton.UpdateVisibility(!UserItemControl.IsItemEnough(slotInfo.consume) && DailyDataControl.I.GetData(StrConst.EquipLevelUpADCount) > 0);
        // Reads the state that the previous call has just set, so the order matters. Exactly one
        // of the two buttons is active afterwards.
        LevelButton.SceneObject.SetActive(!VideoButton.SceneObject.ActiveSelf);
    }

    private void OnUpLevel()
    {
        // Releases the held button; otherwise the message would be shown again and again.
        if (!UpLevel(SlotIndex, ShipSlotControl.TryUpLevel))
            Get<LongPressButton>("btn_upLevel").Release();
    }

    private void OnVideoClosed(bool isWatched)
    {
        if (isWatched)
            UpLevel(videoSlotIndex, ShipSlotControl.UpLevelByAD);
    }

    /// <summary>
    /// Returns false only if the slot has no row or the rise was refused. A level gained out of
    /// sight still counts as true.
    /// </summary>
    private bool UpLevel(int slot, Func<int, bool> rise)
    {
        // Fetched before the rise, because the effect needs the row of the old level.
        var before = ShipSlotControl.GetSlotInfoByIndex(slot);
        if (before is null || !rise(slot))
            return false;
        // After a video, the window may be gone or show another slot. The level is already gained
        // then, and only the drawing is skipped.
        if (!isInstance || m_isDispose || slot != SlotIndex)
            return true;
        PlayUpgradeEffect(before);
        ShowUpLevelUI(slot);
        return true;
    }
}
