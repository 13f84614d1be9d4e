/*
 * Runs the equipment rules on a small set of rows: bag and worn slots, suit bonuses, collections,
 * list orders, level-ups and saving. The constructor fills the dictionaries and opens seven of
 * eight slots before it starts EquipmentControl and PlayerPropertiesManager. Tests add pieces with
 * AddPiece, change them through EquipmentControl, and compare the bag, the settings and the totals
 * from PlayerPropertiesManager. Parts count from 1, but slots and the EM_ settings count from 0.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.EquipmentEnum;

namespace Pavik.Game.Tests;

public sealed class EquipmentTests : IDisposable
{
    // Kinds 11 to 15 are parts 1 to 5 of a suit with a second bonus, 21 to 25 those of a suit with a skill. Kind 31 is a rarer part 1 that belongs to no suit.
    private const int RarerPieceId = 31;

    private readonly GameRun game = new();

    public EquipmentTests()
    {
        // The id joins two digits, so suit 2 and part 3 give 23. The integer division part / 5 * 7
        // is 0 for parts 1 to 4 and 7 for part 5, so only the fifth piece has a skill.
        foreach (var suit in (int[])[1, 2])
            for (var part = 1; part <= 5; part++)
                AddRows(EquipmentDictionary.Instance,
                    $$"""
                    {"id":{{suit}}{{part}},"part":{{part}},"Rare":3,"suitPropID":{{suit}},"BuffID":{{part / 5 * 7}},"Level":6,"Expgain":50,
                     "BaseProperties":[{"Key":1,"Value":100},{"Key":11,"Value":1000}]}
                    """);
        AddRows(EquipmentDictionary.Instance, """{"id":31,"part":1,"Rare":4,"Level":6,"Expgain":500,"BaseProperties":[{"Key":1,"Value":1}]}""");
        // The id is the level followed by the rarity in two digits: 203 is level 2 for rarity 3.
        // Exp is the price of reaching that level. Level 3 has no row, so a piece can't grow
        // beyond level 2 by feeding.
        AddRows(EquipmentUpInfoDictionary.Instance,
            """{"id":103,"Exp":100,"Effect1":300}""", """{"id":203,"Exp":200,"Effect1":600}""", """{"id":603,"Exp":1000,"Effect1":1500,"Effect2":2000}""");
        AddRows(SuitPropDictionary.Instance,
            """{"id":1,"equipType":5,"propEffect2":{"Key":32,"Value":2},"propEffect4":{"Key":32,"Value":40}}""",
            """{"id":2,"equipType":1,"propEffect2":{"Key":32,"Value":2},"propEffect4":{"Key":32,"Value":40},"buffID":9}""");
        AddRows(EquipSuitDictionary.Instance, """{"id":1,"suitIDArr":[11,12],"suitProp":{"Key":44,"Value":5}}""");
        for (var slot = 1; slot <= 8; slot++)
        {
            AddRows(SlotUnockDictionary.Instance, $$"""{"id":{{slot}},"missionID":-1}""");
            if (slot < 8)
                SetDataManager.Instance.SetData($"EarlyUnLock_{slot}", 1);
        }

        EquipmentControl.OnInit();
        PlayerPropertiesManager.Instance.Init();
    }

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    private static PropertiesDic TotalProperties => PlayerPropertiesManager.Instance.GetAll(force: false);

    public void Dispose() => game.Dispose();

    [Fact]
    public void APieceIsEitherInTheBagOrWorn()
    {
        var heard = new List<string>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.Eqiupment_Switch, args => heard.Add(string.Join(' ', args!)));
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => heard.Add(string.Join(' ', args!)));
        var (first, second, third) = (AddPiece(11), AddPiece(11), AddPiece(21));
        // Neither a piece that is already in the bag nor kind 99, which has no row, adds anything,
        // so the keys stay 1 to 3.
        EquipmentControl.AddEquipment(second);
        EquipmentControl.AddEquipment(99);
        Assert.Equal([1, 2, 3], EquipmentControl.GetAllEquipment().Keys);
        // EquipCount_Rare_3 is 2 although three pieces of rarity 3 were added, because kind 11
        // came twice and counts once.
        Assert.Equal(
            (3, 2, true, false),
            (GetSetting("EQID"), GetSetting("EquipCount_Rare_3"), EquipmentControl.IsGetEquipById(11), EquipmentControl.IsGetEquipById(12)));

        EquipmentControl.WearEquipment(first);
        EquipmentControl.SwitchEquipids(second);
        Assert.Equal((second, 2, false), (EquipmentControl.CurrentEquipment[0], GetSetting("EM_0"), first.isEquip));
        Assert.Equal([third, first], EquipmentControl.GetSortedLstByPart(1));
        Assert.Equal(["1 1", "A_Equipment_Equip 1 1 11", "1 2", "A_Equipment_Equip 1 1 11"], heard);

        EquipmentControl.DestroyEquipment(third);
        // The slot is found by the part, not by the piece: first is in the bag, yet second leaves
        // slot 0 and returns to the bag.
        EquipmentControl.UnEqiupEquipment(first);
        Assert.Equal((null, 0, 0), (EquipmentControl.CurrentEquipment[0], GetSetting("EM_0"), TotalProperties.Attack));
        Assert.Equal([first, second], EquipmentControl.GetSortedLstByPart(1));
    }

    [Fact]
    public void WornEquipmentIsRestoredAtEachStart()
    {
        var (worn, other, lost) = (AddPiece(11), AddPiece(12), AddPiece(13));
        foreach (var piece in (EquipmentRunTimeData[])[worn, other, lost])
            EquipmentControl.WearEquipment(piece);
        // The saved slots now contradict the pieces: EM_2 names a piece that is gone, and EM_1
        // names the piece that slot 0 already holds. Both slots must come back empty, and the
        // second start must not count worn twice.
        EquipmentControl.GetAllEquipment().Remove(lost.EQID);
        SetDataManager.Instance.SetData("EM_1", worn.EQID);
        for (var start = 0; start < 2; start++)
        {
            PlayerPropertiesManager.Instance.Init();
            Assert.Equal([worn, null, null], EquipmentControl.CurrentEquipment.Take(3));
            Assert.Equal([other], EquipmentControl.GetSortedLstByPart(0));
            Assert.Equal((1000, 1), (TotalProperties.Attack, EquipmentControl.GetSuitPropCount(1)));
        }
    }

    [Theory]
    [InlineData(1, 1, 0, 0)]
    [InlineData(1, 3, 2, 0)]
    [InlineData(1, 5, 42, 0)]
    [InlineData(2, 3, 2, 0)]
    [InlineData(2, 4, 2, 9)]
    public void SuitsGiveBonusesForTwoAndFourPieces(int suit, int count, int defence, int skill)
    {
        // If a listener asks for the power in the middle of a change, the rest of the change must still be counted.
        MsgDispatcher.AddEventListener(MyGlobalEventType.Eqiupment_Switch, static _ => PlayerPropertiesManager.Instance.GetTotalRank());
        for (var part = 1; part <= count; part++)
            EquipmentControl.WearEquipment(AddPiece(suit * 10 + part));
        // Suit 1 gives 2 for two pieces and 40 more for four, so five give 42. Suit 2 gives skill
        // 9 at four pieces instead of the 40.
        Assert.Equal((defence, skill), (TotalProperties.Defense, EquipmentControl.GetCurSuitSkillIDs().FirstOrDefault()));
        Assert.Equal(count == 5 ? [7] : [], EquipmentControl.GetCurEquipAllSkillIDs());
        // GetCurEquipProp includes the bonus for two pieces but not the one for four, so with five
        // pieces of suit 1 it stays 2 while the total is 42.
        Assert.Equal((count * 1000, count < 2 ? 0 : 2), (EquipmentControl.GetCurEquipProp(Atk), EquipmentControl.GetCurEquipProp(Defense)));
        foreach (var piece in EquipmentControl.CurrentEquipment.OfType<EquipmentRunTimeData>().ToList())
            EquipmentControl.UnEqiupEquipment(piece);
        Assert.Equal((0, 0), (TotalProperties.Defense, EquipmentControl.SuitPropDic.Count));
    }

    [Fact]
    public void ACompletedCollectionGivesItsBonusForEver()
    {
        var collection = EquipSuitDictionary.GetParam(1)!;
        var first = AddPiece(11);
        Assert.Equal((false, 1), (EquipmentControl.IsFirstGetEquipSuit(collection, out var count), count));
        EquipmentControl.DestroyEquipment(first);
        EquipmentControl.DestroyEquipment(AddPiece(12));
        // Destroyed pieces still count, since the collection goes by the kinds ever owned. The
        // first call that finds both kinds returns true, and the next one false.
        Assert.Equal((true, 2), (EquipmentControl.IsFirstGetEquipSuit(collection, out count), count));
        Assert.Equal((false, 2), (EquipmentControl.IsFirstGetEquipSuit(collection, out count), count));
        Assert.Equal(5, PlayerPropertiesManager.Instance.GetAll(force: true).CritPer);
    }

    [Fact]
    public void EachEquipmentListHasItsOwnOrder()
    {
        PropertiesDic.constSetting.Attack_F = 1;
        var (worn, rarer, grown, plain, same, elsewhere) = (AddPiece(11), AddPiece(RarerPieceId), AddPiece(21), AddPiece(11), AddPiece(11), AddPiece(12));
        SetLevel(worn, 1);
        SetLevel(grown, 1);
        EquipmentControl.WearEquipment(worn);
        // Part 2 stands before part 1, then rarity 4 before 3, then level 1 before 0. Equal pieces
        // keep the order in which they were added.
        Assert.Equal([elsewhere, rarer, grown, plain, same], EquipmentControl.GetSortedLstByPart(0));
        Assert.Equal([rarer, grown, plain, same], EquipmentControl.GetSortedLstByPart(1));
        Assert.Same(EquipmentControl.GetSortedLstByPart(0), EquipmentControl.GetSortedLstByPart(0));
        // This order falls by the experience that a piece is worth: 500, then 50 + 100 for the
        // piece at level 1, then 50 twice.
        Assert.Equal([rarer, grown, plain, same], EquipmentControl.GetSortedLstByPartAndExp(1));
        Assert.Equal([grown, plain, same, rarer], EquipmentControl.GetSortedLstByPartAndRare(1));
        Assert.Equal([rarer], EquipmentControl.GetEquipByRare(4, 0));
        Assert.Equal(5, EquipmentControl.GetEquipByRare(0, 4).Count);
        Assert.Equal([11], EquipmentControl.GetEquipByRare_Type(3, 5)!.Select(static row => row.id).Take(1));
        Assert.Null(EquipmentControl.GetEquipByRare_Type(4, 5));
        Assert.Equal([true, true, false], ((int[])[0, 1, 2]).Select(EquipmentControl.IsCanReplacedEquip));

        foreach (var piece in EquipmentControl.GetSortedLstByPartAndExp(1))
            EquipmentControl.DestroyEquipment(piece);
        Assert.Equal([elsewhere], EquipmentControl.GetSortedLstByPart(0));
    }

    [Theory]
    [InlineData(true, 0, 0, 11, 11)]
    [InlineData(false, 0, 0, 11)]
    [InlineData(true, 0, 50, 11)]
    [InlineData(false, 0, 100)]
    [InlineData(false, 0, 0, RarerPieceId)]
    [InlineData(false, 1, 0, 11, 11, 11)]
    [InlineData(false, 6, 0, 11, 11, 11)]
    [InlineData(false, 2, 0, 11, 11, 11)]
    public void EnoughPiecesOfTheSamePartAllowALevelUp(bool canGrow, int level, int experience, params int[] bag)
    {
        // Level 1 costs 100 and a piece of kind 11 brings 50, so two pieces, or one and 50
        // experience, are enough. The rarer piece would bring 500 but isn't counted. At level 1,
        // three pieces bring 150, short of the 200 for level 2.
        var piece = AddPiece(11);
        (piece.Level, piece.curExp) = (level, experience);
        EquipmentControl.WearEquipment(piece);
        // This piece of part 2 also brings 50 and must not count, or the case with a single 11
        // would reach 100.
        AddPiece(12);
        foreach (var kind in bag)
            AddPiece(kind);
        Assert.Equal(canGrow, EquipmentControl.IsEquipCanUpLevel(0));
    }

    [Fact]
    public void LevelsRaiseTheAttributesAndExperienceOfAPiece()
    {
        (PropertiesDic.constSetting.HP_F, PropertiesDic.constSetting.Attack_F) = (10, 1);
        var piece = AddPiece(11);
        EquipmentControl.WearEquipment(piece);
        SetLevel(piece, 6);
        piece.curExp = 5;
        // Level 6 adds 20% to HP and 15% to attack: 100 * 1.2 * 10 = 1200 and 1000 * 1.15 * 1 =
        // 1150.
        Assert.Equal(1200 + 1150, piece.Rank);
        Assert.Equal(1150, EquipmentControl.GetCurEquipProp(Atk));
        // The sum is curExp, the Expgain of the piece and the prices of levels 1, 2 and 6. Levels
        // without a row add nothing.
        Assert.Equal(5 + 50 + 100 + 200 + 1000, EquipmentControl.GetEquipTotalExp(piece));

        var saved = piece.ToSaveData();
        Assert.Equal((1, 11, 6, 5), (saved.EQID, saved.ConfigID, saved.Level, saved.curExp));
        (saved.Level, saved.curExp) = (int.MaxValue, -5);
        // Loading lowers the level to the highest one, 6, and raises the experience to 0. The two
        // errors match the two values out of range.
        var loaded = new EquipmentRunTimeData(saved, piece.equipment);
        Assert.Equal((6, 0, piece.Rank, 2), (loaded.Level, loaded.curExp, loaded.Rank, game.Errors.Count));
    }

    [Fact]
    public void ASlotCanBeUnlockedEarly()
    {
        Assert.Equal([false, true, false, false], ((int[])[-1, 6, 7, 8]).Select(EquipmentControl.IsEquipSlotUnLock));
        SetDataManager.Instance.SetData("EarlyUnLock_8", 1);
        Assert.True(EquipmentControl.IsEquipSlotUnLock(7));
    }

    private static int GetSetting(string key) => SetDataManager.Instance.GetData(key);

    private static EquipmentRunTimeData AddPiece(int kind)
    {
        EquipmentControl.AddEquipment(kind);
        // Relies on the newest piece being the last value. A kind without a row adds nothing, so
        // an older piece would be returned.
        return EquipmentControl.GetAllEquipment().Values.Last();
    }

    private static void SetLevel(EquipmentRunTimeData piece, int level)
    {
        piece.Level = level;
        piece.CalRank();
    }
}
