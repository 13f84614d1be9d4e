using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class EquipmentScreenTests : IDisposable
{
    // The first piece of the first and of the third rarity.
    private const int PlainGun = 10101;
    private const int FineGun = 10301;
    private const int PlainSight = 10102;

    private readonly PlayerRun player = new();

    public EquipmentScreenTests()
    {
        for (var mission = 1001; mission <= 1003; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
    }

    private static EquipmentControl Equipment => EquipmentControl.I;

    private static EquipmentUI Screen => WindowHands.Find<EquipmentUI>()!;

    private static bool IsNotedAtHome => WindowHands.Find<HomeMenuUI>()!.Get("HomeMenuWeapon").Transform.Find("Badge")!.SceneObject.ActiveSelf;

    private static SceneObject? FirstInBag => WindowHands.Find<EquipmentUI>()?.Get("SlotScrollView").GetComponentInChildren<BagSlotInfo>()?.SceneObject;

    private static bool IsBagFilled => FirstInBag!.GetComponent<BagSlotInfo>()!.HasEquip;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheEquipmentBadgeDisappearsWhenTheBetterPieceIsWorn()
    {
        Assert.False(IsNotedAtHome);
        Equipment.AddEquipment(PlainGun);
        Assert.True(IsNotedAtHome);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        Wear();
        Assert.Equal((PlainGun, false, false), (Worn(0), IsNotedAtHome, IsBagFilled));

        Equipment.AddEquipment(FineGun);
        MsgDispatcher.SendMessage(StrConst.AddEquip);
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        Wear();
        Assert.Equal((FineGun, true), (Worn(0), IsBagFilled));
        Assert.True(PlayerPropertiesManager.Instance.GetTotalRank() > power);

        TapOnce(static () => Slot(0));
        player.Game.Press<EquipDetalUI>("btn_unInstall");
        Assert.Equal((0, 2), (Worn(0), Equipment.GetSortedLstByPart(1).Count));
        player.Game.Press<HomeMenuUI>("HomeMenuMission");
        Assert.Null(WindowHands.Find<EquipmentUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TwoTapsInAFrameWearAPieceOnce()
    {
        Equipment.AddEquipment(PlainGun);
        Equipment.AddEquipment(PlainSight);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.FrameUntil(static () => WindowHands.Find<EquipmentUI>() is not null);
        var gun = Equipment.GetSortedLstByPart(1)[0];
        for (var tap = 0; tap < 2; tap++)
            Screen.SwitchOrWearEquip(gun);
        Assert.Equal((PlainGun, 1, 1), (Worn(0), Equipment.GetSortedLstByPart(0).Count, Equipment.GetSuitPropCount(gun.equipment.suitPropID)));
        for (var tap = 0; tap < 2; tap++)
            Screen.RemoveEquipment(gun);
        Assert.Equal((0, 2), (Worn(0), Equipment.GetSortedLstByPart(0).Count));
    }

    [Fact]
    public void TappingAnEmptySlotListsTheFittingPieces()
    {
        Equipment.AddEquipment(PlainGun);
        Equipment.AddEquipment(PlainSight);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.FrameUntil(static () => WindowHands.Find<EquipmentUI>() is not null);
        TapOnce(static () => Slot(1));
        Assert.Equal([PlainSight], Listed());
        player.Game.Tap(Screen.Get("TogGroup").Transform.FirstChild!.SceneObject);
        Assert.Equal([PlainGun, PlainSight], Listed().Order());
    }

    [Fact]
    public void OnlyTheBestPieceForEachSlotIsMarkedAsAnUpgrade()
    {
        Array.ForEach([PlainGun, FineGun, FineGun, PlainSight], Equipment.AddEquipment);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.FrameUntil(static () => FirstInBag is not null);
        Assert.Equal([PlainSight, FineGun], Listed(static cell => cell.upImg.ActiveSelf).Order());
        Assert.True(Slot(0).GetComponent<KitCell>()!.IsShadow);
        Wear();
        Assert.Equal([PlainSight], Listed(static cell => cell.upImg.ActiveSelf));
        Assert.Equal((false, true), (Slot(0).GetComponent<KitCell>()!.IsShadow, Slot(1).GetComponent<KitCell>()!.IsShadow));
    }

    [Fact]
    public void TheDetailSheetShowsTheTappedPieceAndClosesOnASecondTap()
    {
        Array.ForEach([PlainGun, FineGun, PlainSight], Equipment.AddEquipment);
        player.Game.Press<HomeMenuUI>("HomeMenuWeapon");
        player.Game.FrameUntil(static () => FirstInBag is not null);
        var cells = Screen.Get("SlotScrollView").GetComponentsInChildren<BagSlotInfo>().FindAll(static cell => cell.HasEquip);
        foreach (var cell in cells)
        {
            TapOnce(() => cell.SceneObject);
            player.Game.FrameUntil(() => cell.activeLine.ActiveSelf);
            Assert.Same(cell.Piece, WindowHands.Find<EquipDetalUI>()!.Piece);
            Assert.Single(cells, static other => other.activeLine.ActiveSelf);
        }

        TapOnce(() => cells[^1].SceneObject);
        player.Game.FrameUntil(() => !cells[^1].activeLine.ActiveSelf);
        Assert.Null(WindowHands.Find<EquipDetalUI>());
        Assert.Empty(player.Game.Errors);
    }

    private static int Worn(int slot) => Equipment.CurrentEquipment[slot]?.equipment.id ?? 0;

    private static SceneObject Slot(int slot) => Screen.Get("EquipSlots").GetChildrenTransform()[slot + 1].GetComponentInChildren<KitCell>()!.SceneObject;

    private static IEnumerable<int> Listed(Func<BagSlotInfo, bool>? isMeant = null)
        => Screen.Get("SlotScrollView").GetComponentsInChildren<BagSlotInfo>()
            .Where(cell => cell.HasEquip && isMeant?.Invoke(cell) != false)
            .Select(static cell => cell.Piece!.equipment.id);

    private void TapOnce(Func<SceneObject?> find)
    {
        player.Game.FrameUntil(() => find() is { } target && Finger.FindTapPosition(target) is not null);
        player.Game.Tap(find()!);
    }

    private void Wear()
    {
        TapOnce(static () => FirstInBag);
        player.Game.Press<EquipDetalUI>("btn_install");
    }
}
