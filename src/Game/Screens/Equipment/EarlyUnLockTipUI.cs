/*
 * Refresh reads the slot's row and shows the ways to open it: a mission, diamonds, or both joined
 * by "or". Buy attempts the purchase, and only if it succeeds runs the caller's action and closes
 * the window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Sells a slot for diamonds before its mission opens it.
/// Opened with the number of the slot, from 1 on, and an action that follows the purchase.
/// </summary>
public sealed class EarlyUnLockTipUI : UIOrderBase
{
    private const int NoMissionId = -1;
    private const int MissionIdsPerChapter = 1000;

    public EarlyUnLockTipUI() => Weight = 30;

    private int SlotNumber => GetArg<int>(0);

    public override void Refresh()
    {
        var row = SlotUnockDictionary.GetParam(SlotNumber);
        // A missing row matches neither pattern, so both flags are false and the later uses of
        // row! are only reached with a row.
        var hasMission = row is { missionID: not NoMissionId };
        var isSold = row is { unlockDiamond: > 0 };
        Get<KitCell>("Slot").Show(0, $"di_shebei{SlotNumber}", "");
        Get("condition1").SetActive(hasMission);
        Get("condition2").SetActive(isSold);
        Get("or").SetActive(hasMission && isSold);
        Get("ConfirmBtn").SetActive(isSold);
        // Mission 3005 gives 3005 / 1000 = 3 and 3005 % 1000 = 5.
        if (hasMission)
            Get<Text>("passTip").Content = LangText.GetFormat("UnlockTip1", row!.missionID / MissionIdsPerChapter, row.missionID % MissionIdsPerChapter);
        if (!isSold)
            return;
        Get<KitButton>("ConfirmBtn").SetPrice(row!.Price);
        Get<Text>("unlockTip").Content = LangText.GetFormat("UnlockTip2", row.unlockDiamond);
    }

    public override void OnWakeup() => Refresh();

    protected override void Awake()
    {
        base.Awake();
        foreach (var way in (string[])["CancelBtn", "CloseBtn", "BGCloseBtn"])
            Get<Button>(way).AddClick(CloseSelf);
        Get<Button>("ConfirmBtn").AddClick(Buy);
    }

    private void Buy()
    {
        // The control counts slots from 0, so slot 1 is passed as 0. On failure the window stays
        // open.
        if (!EquipmentControl.I.TryUnlockWithDiamonds(SlotNumber - 1))
            return;
        GetArg<Action>(1)?.Invoke();
        CloseSelf();
    }
}
