/*
 * Plays through the equipment screen from the home menu: wearing, replacing and taking off pieces,
 * filtering the bag by slot, marking upgrades and showing the detail sheet. Tests add pieces
 * through EquipmentControl, open the screen, and read the result from its cells and from the
 * control's data. The helpers at the end find slots and bag cells anew on each call, since the
 * screen may refill them, and wait until a target can be reached before tapping. The player run
 * holds all game state and is disposed after each test.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class EquipmentScreenTests : IDisposable
{
    // The first piece of the first and of the third rarity.
    private const int PlainGunId = 10101;
    private const int FineGunId = 10301;
    private const int PlainSightId = 10102;

    private readonly PlayerRun player = new();

    public EquipmentScreenTests()
    {
        for (var mission = 1001; mission <= 1003; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
    }

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    private static EquipmentUI EquipmentWindow => WindowActions.FindWindow<EquipmentUI>()!;

    private static bool IsHomeBadgeShown => WindowActions.FindWindow<HomeMenuUI>()!.Get("HomeMenuWeapon").Transform.Find("Badge")!.SceneObject.ActiveSelf;

    /// <summary>
    /// Gives null while the window or its cells do not exist yet, so it can serve as a wait
    /// condition.
    /// </summary>
    private static SceneObject? FirstBagCell
        => WindowActions.FindWindow<EquipmentUI>()?.Get("SlotScrollView").GetComponentInChildren<BagSlotInfo>()?.SceneObject;

    private static bool IsFirstBagCellFilled => FirstBagCell!.GetComponent<BagSlotInfo>()!.HasEquip;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheEquipmentBadgeDisappearsWhenTheBetterPieceIsWorn()
    {
        Assert.False(IsHomeBadgeShown);
        EquipmentControl.AddEquipment(PlainGunId);
        Assert.True(IsHomeBadgeShown);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        EquipFirstPiece();
        // The only piece has moved to its slot, so the first cell of the bag is empty and the
        // badge has nothing left to announce.
        Assert.Equal((PlainGunId, false, false), (GetEquippedId(0), IsHomeBadgeShown, IsFirstBagCellFilled));

        EquipmentControl.AddEquipment(FineGunId);
        // The screen is already open here, so the test announces the new piece itself before it
        // taps the first cell.
        MsgDispatcher.SendMessage(StrConst.AddEquip);
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        EquipFirstPiece();
        // The first cell is filled this time, because the replaced gun goes back to the bag.
        Assert.Equal((FineGunId, true), (GetEquippedId(0), IsFirstBagCellFilled));
        Assert.True(PlayerPropertiesManager.Instance.GetTotalRank() > power);

        TapWhenReachable(static () => FindSlot(0));
        player.Game.Press<EquipDetalUI>("btn_unInstall");
        // An id of 0 stands for an empty slot, and both guns are in the bag again.
        Assert.Equal((0, 2), (GetEquippedId(0), EquipmentControl.GetSortedLstByPart(1).Count));
        player.Game.Press<HomeMenuUI>("HomeMenuMission");
        Assert.Null(WindowActions.FindWindow<EquipmentUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TwoTapsInAFrameWearAPieceOnce()
    {
        EquipmentControl.AddEquipment(PlainGunId);
        EquipmentControl.AddEquipment(PlainSightId);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.RunUntil(static () => WindowActions.FindWindow<EquipmentUI>() is not null);
        var gun = EquipmentControl.GetSortedLstByPart(1)[0];
        // Calls the handler twice with no frame between, as two quick taps would. A second effect
        // would show in the suit count, which must be 1 and not 2.
        for (var tap = 0; tap < 2; tap++)
            EquipmentWindow.SwitchOrWearEquip(gun);
        Assert.Equal(
            (PlainGunId, 1, 1),
            (GetEquippedId(0), EquipmentControl.GetSortedLstByPart(0).Count, EquipmentControl.GetSuitPropCount(gun.equipment.suitPropID)));
        // Taking the gun off twice must return it once, giving two pieces in the bag and not
        // three.
        for (var tap = 0; tap < 2; tap++)
            EquipmentWindow.RemoveEquipment(gun);
        Assert.Equal((0, 2), (GetEquippedId(0), EquipmentControl.GetSortedLstByPart(0).Count));
    }

    [Fact]
    public void TappingAnEmptySlotListsTheFittingPieces()
    {
        EquipmentControl.AddEquipment(PlainGunId);
        EquipmentControl.AddEquipment(PlainSightId);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.RunUntil(static () => WindowActions.FindWindow<EquipmentUI>() is not null);
        TapWhenReachable(static () => FindSlot(1));
        // Slot 1 takes sights, so its tap hides the gun. The first toggle then brings back the
        // whole list, which is sorted here because its order doesn't matter.
        Assert.Equal([PlainSightId], GetListedEquipmentIds());
        player.Game.Tap(EquipmentWindow.Get("TogGroup").Transform.FirstChild!.SceneObject);
        Assert.Equal([PlainGunId, PlainSightId], GetListedEquipmentIds().Order());
    }

    [Fact]
    public void OnlyTheBestPieceForEachSlotIsMarkedAsAnUpgrade()
    {
        // Adds the fine gun twice, because of equal pieces only one may carry the mark.
        Array.ForEach([PlainGunId, FineGunId, FineGunId, PlainSightId], EquipmentControl.AddEquipment);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.RunUntil(static () => FirstBagCell is not null);
        Assert.Equal([PlainSightId, FineGunId], GetListedEquipmentIds(static cell => cell.upImg.ActiveSelf).Order());
        Assert.True(FindSlot(0).GetComponent<KitCell>()!.ShowsIconAsShadow);
        EquipFirstPiece();
        // With one fine gun worn, its twin is no better and loses the mark. The sight keeps it,
        // since its slot is still empty.
        Assert.Equal([PlainSightId], GetListedEquipmentIds(static cell => cell.upImg.ActiveSelf));
        Assert.Equal((false, true), (FindSlot(0).GetComponent<KitCell>()!.ShowsIconAsShadow, FindSlot(1).GetComponent<KitCell>()!.ShowsIconAsShadow));
    }

    [Fact]
    public void TheDetailSheetShowsTheTappedPieceAndClosesOnASecondTap()
    {
        Array.ForEach([PlainGunId, FineGunId, PlainSightId], EquipmentControl.AddEquipment);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.RunUntil(static () => FirstBagCell is not null);
        // Collects the filled cells once, so the loop relies on the screen keeping them while the
        // sheet changes.
        var cells = EquipmentWindow.Get("SlotScrollView").GetComponentsInChildren<BagSlotInfo>().FindAll(static cell => cell.HasEquip);
        foreach (var cell in cells)
        {
            TapWhenReachable(() => cell.SceneObject);
            player.Game.RunUntil(() => cell.activeLine.ActiveSelf);
            Assert.Same(cell.DisplayedEquipment, WindowActions.FindWindow<EquipDetalUI>()!.DisplayedEquipment);
            // The line must move along with the sheet, so only one cell has it at a time.
            Assert.Single(cells, static other => other.activeLine.ActiveSelf);
        }

        // The last cell is the one whose sheet is open after the loop, so this is its second tap.
        TapWhenReachable(() => cells[^1].SceneObject);
        player.Game.RunUntil(() => !cells[^1].activeLine.ActiveSelf);
        Assert.Null(WindowActions.FindWindow<EquipDetalUI>());
        Assert.Empty(player.Game.Errors);
    }

    private static int GetEquippedId(int slot) => EquipmentControl.CurrentEquipment[slot]?.equipment.id ?? 0;

    /// <summary>
    /// The first entry of the children is not a slot, so slot 0 is found at index 1. The window
    /// must be open.
    /// </summary>
    private static SceneObject FindSlot(int slot)
        => EquipmentWindow.Get("EquipSlots").GetChildrenTransform()[slot + 1].GetComponentInChildren<KitCell>()!.SceneObject;

    /// <summary>
    /// Without a filter the null-conditional call yields null, which differs from false, so all
    /// filled cells are listed.
    /// </summary>
    private static IEnumerable<int> GetListedEquipmentIds(Func<BagSlotInfo, bool>? isMeant = null)
        => EquipmentWindow.Get("SlotScrollView").GetComponentsInChildren<BagSlotInfo>()
            .Where(cell => cell.HasEquip && isMeant?.Invoke(cell) != false)
            .Select(static cell => cell.DisplayedEquipment!.equipment.id);

    /// <summary>
    /// Calls find on each check and once more for the tap, so a cell replaced during the wait is
    /// not tapped by mistake.
    /// </summary>
    private void TapWhenReachable(Func<SceneObject?> find)
    {
        player.Game.RunUntil(() => find() is { } target && TapHitTest.FindTapPosition(target) is not null);
        player.Game.Tap(find()!);
    }

    /// <summary>
    /// Opens the sheet of the first bag cell and installs that piece, so the bag must list the
    /// wanted piece first.
    /// </summary>
    private void EquipFirstPiece()
    {
        TapWhenReachable(static () => FirstBagCell);
        player.Game.Press<EquipDetalUI>("btn_install");
    }
}
