/*
 * Draws one equipment box of the shop and handles its buttons. SetData must come first, because
 * the other methods read the box that it stores. Refresh then rebuilds the cell from the current
 * state of that box; it runs again after a purchase, after a video and on the event
 * RefreshEquipmentBox. Small boxes offer free openings by video, while the other kind offers many
 * at once and shows the player's keys. The two countdown methods write only their own texts.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A kind of box with equipment: the buttons that open it, and the progress to the next extra reward for opening many.</summary>
public sealed class EquipmentBoxItem : BaseItem
{
    /// <summary>
    /// SetDataPersonalise looks the kind up without a fallback, so a kind without an entry here
    /// throws. Title is only the first part of a text key, completed there.
    /// </summary>
    private static readonly Dictionary<SupplyType, (string Drawing, string Title, int Video)> BoxAppearances = new()
    {
        [SupplyType.EquipmentBoxSmall] = ("Boxes/ToolCase", "EquipmentBoxTitleSmall", 1012),
        [SupplyType.EquipmentBoxMiddle] = ("Boxes/TreasureCase", "EquipmentBoxTitleMiddle", 1013),
    };

    private readonly BoxRewardItem reward = new();
    private EquipmentBox box = null!;

    private bool IsSmall => box.Kind == SupplyType.EquipmentBoxSmall;

    public void SetData(EquipmentBox box)
    {
        this.box = box;
        // Decided here and not in Refresh. That is why the last reward stays on screen when
        // NextReward becomes null after an opening.
        Get("Node_times").SetActive(box.NextReward is not null);
        Refresh();
    }

    public override void Refresh()
    {
        var isUnlocked = box.IsUnlocked;
        SetDataPersonalise(isUnlocked);
        Get("Node_Enable").SetActive(isUnlocked);
        Get("Node_Unable").SetActive(!isUnlocked);
        if (isUnlocked)
            RefreshEnable();
        else
            Get<KitButton>("Node_Unable").Lock(LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(box.BoxConfig.limitLevel)));
        RefreshNextPool();
        RefreshProgress();
    }

    /// <summary>Shows how long the player must wait for the next free box.</summary>
    public void SetTimeCountCD(int seconds)
    {
        // Without a cooldown the call changes nothing, so a timer may call it regardless of the
        // state of the box.
        if (box.IsOnCooldown)
            Get<Text>("Txt_TimeCount").Content = LangText.GetFormat("EquipmentBox_Next", DateTools.FormatToDay(seconds));
    }

    /// <summary>Shows how long it takes until a new day brings free boxes again.</summary>
    public void SetFreeCountCD(int seconds)
    {
        if (box.FreeBoxesLeft == 0)
            Get<Text>("Txt_Timer").Content = LangText.GetFormat("EquipmentBox_NewDay", DateTools.FormatToDay(seconds));
    }

    protected override void Awake()
    {
        reward.InstantiateNoNewItem(Get("BoxRewardItem"));
        Get<Button>("Btn_Buy").AddClick(() => BuyAndOpenBoxes(1));
        Get<Button>("Btn_LargeTen").AddClick(() => BuyAndOpenBoxes(StoreControl.BoxesAtOnce));
        Get<BtnVideo>("Btn_Free").newAddVideoPlayCallBack(isWatched =>
        {
            // The result is passed on even if the video wasn't watched to the end, so OpenFreeBox
            // has to deal with both cases.
            box.OpenFreeBox(isWatched);
            // The cell may be gone by the time the callback gets here, and then there is nothing
            // left to redraw.
            if (!m_isDispose)
                Refresh();
        });
        Get<Button>("Node_Unable").AddClick(() => PlayDataManager.Instance.CheckPassWithUnlock(box.BoxConfig.limitLevel, showMessage: true));
        Get<Button>("Tips").AddClick(() => StoreControl.I.ShowBoxDetails(box.Kind));
        Get<Button>("Img_libaoDi").AddClick(static () => ConPackControl.I.AddLTCByID(ConfigMgr.Instance.constSettingConfig.GachaPackge));
        Get<Button>("Img_timesDi").AddClick(() => FerroxEntry.GetModule<UIModule>().Show<EquipBoxProgressRewardUI>(box.BoxConfig));
        Get<Button>("Img_Stage").AddClick(() => FerroxEntry.GetModule<UIModule>().Show<EquipBoxRuleUI>(box.BoxConfig));
        // Covers changes to boxes that don't come from this cell's own buttons.
        Listen(MyGlobalEventType.RefreshEquipmentBox, _ => Refresh());
    }

    private void BuyAndOpenBoxes(int count)
    {
        box.BuyAndOpen(count);
        Refresh();
    }

    private void SetDataPersonalise(bool isUnlocked)
    {
        var (drawing, title, video) = BoxAppearances[box.Kind];
        Get<LargeDrawing>("Img_Box").Show(drawing);
        // An unlocked small box gets the key EquipmentBoxTitleSmallEnable, a locked one
        // EquipmentBoxTitleSmallDisable.
        Get<LocalisedText>("Img_Level").Key = title + (isUnlocked ? "Enable" : "Disable");
        Get<BtnVideo>("Btn_Free").ResetVideoBtnData(video);
        Get("Node_Small").SetActive(IsSmall);
        Get("Node_Large").SetActive(!IsSmall);
        Get("Node_libao").SetActive(!IsSmall && ConPackControl.I.CanAddLTC(ConfigMgr.Instance.constSettingConfig.GachaPackge));
    }

    private void RefreshEnable()
    {
        Get<KitButton>("Btn_Buy").SetPrice(StoreControl.I.GetBoxPrice(box.BoxConfig, 1));
        // Small boxes stop here, since the rest concerns the button for many boxes and the keys,
        // which they don't show.
        if (IsSmall)
        {
            RefreshFreeButton(box.FreeBoxesLeft, box.IsOnCooldown);
            return;
        }

        Get<KitButton>("Btn_Buy").UnlockAndSetLook(ButtonLook.Go);
        Get<KitButton>("Btn_LargeTen").SetPrice(StoreControl.I.GetBoxPrice(box.BoxConfig, StoreControl.BoxesAtOnce));
        ShowRemainingCount("EquipmentBox_Keys", UserItemControl.I.GetItemNum(box.BoxConfig.KeyId));
    }

    /// <summary>
    /// Both kinds share this line of text: small boxes show the free openings left, the other kind
    /// the number of keys. At 0 the line is hidden.
    /// </summary>
    private void ShowRemainingCount(string words, int count)
    {
        Get("Node_Left").SetActive(count > 0);
        Get<Text>("Txt_FreeLastNum").Content = LangText.GetFormat(words, Utils_String.GetNumber(count));
    }

    private void RefreshFreeButton(int left, bool isWaiting)
    {
        // There are three states. With 2 left and no wait, the button works; with 2 left during a
        // wait, it gives way to the cooldown; with 0 left, it stays visible but disabled, next to
        // the timer for the new day.
        var isFree = left > 0 && !isWaiting;
        var button = Get<BtnVideo>("Btn_Free");
        button.UpdateVisibility(isFree || left == 0);
        button.SetBtnEnable(isFree);
        Get("Node_CD").SetActive(left > 0 && isWaiting);
        Get("Node_Timer").SetActive(left == 0);
        ShowRemainingCount("EquipmentBox_Left", left);
    }

    private void RefreshNextPool()
    {
        var next = StoreControl.I.GetNextEquipSupplyInfoEx(box.Kind);
        Get("Node_Tips").SetActive(next is not null);
        // Without a further pool the tip is hidden, so its text needs no update.
        if (next is null)
            return;
        var times = ProgressFormatter.Format(box.OpenedCount, next.TimeLimit);
        var mission = PlayDataManager.FormatMissionNumber(next.MissionLimit);
        Get<Text>("Text_tips").Content = LangText.FormatNameAndValue(
            LangText.GetText(next.SupplyDesc),
            $"<color=#FFD98A>{times}</color> {LangText.GetText("timesOrClear")} <color=#FFD98A>{mission}</color>");
    }

    /// <summary>
    /// Shows the progress to the next extra reward.
    /// Once the player has got all of them, the last one stays visible until the shop is opened again.
    /// </summary>
    private void RefreshProgress()
    {
        // A null NextReward doesn't match the pattern, so the texts and the reward drawn before
        // remain.
        if (box.NextReward is not var (count, item))
            return;
        Get<Text>("Text_Count").Content = ProgressFormatter.Format(box.OpenedCount, count);
        // The cast comes before the division, which would otherwise drop the fraction: 3 of 10
        // boxes give 0.3, not 0.
        Get<KitBar>("Img_jindu").Show((float)box.OpenedCount / count, isAnimated: false);
        reward.SetData(item, showName: false);
    }
}
