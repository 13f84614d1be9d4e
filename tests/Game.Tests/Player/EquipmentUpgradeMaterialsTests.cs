/*
 * Checks how EquipmentUpgradeMaterials turns fed pieces into levels, and which pieces it picks by
 * itself. The constructor builds rows in which the number of a kind is also its experience. Each
 * test wears a piece at level 2 with 30 experience, fills the materials by hand or with
 * SelectForNextLevel, and compares the preview. The theory then passes them to
 * EquipmentControl.Feed, which uses up the pieces.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class EquipmentUpgradeMaterialsTests : IDisposable
{
    // The player improves a piece of kind 110, up to level 10, or of kind 104, up to level 4, by feeding other pieces to it. The number of each other
    // kind is also the experience that it gives.
    private const int CheapPieceId = 60;
    private const int BetterPieceId = 80;
    private const int RarePieceId = 200;
    private const int FullLevelPieceId = 270;

    private readonly GameRun game = new();

    public EquipmentUpgradeMaterialsTests()
    {
        ReadOnlySpan<(int, int, int)> pieces =
        [
            (110, 1, 10), (104, 1, 4), (CheapPieceId, 1, 10), (BetterPieceId, 1, 10), (RarePieceId, 2, 10), (FullLevelPieceId, 1, 10),
        ];
        foreach (var (id, rarity, top) in pieces)
            AddRows(EquipmentDictionary.Instance,
                $$"""{"id":{{id}},"part":1,"Rare":{{rarity}},"Level":{{top}},"Expgain":{{id}},"BaseProperties":[{"Key":1,"Value":100}]}""");
        // Exp is the price of reaching a level from the one below, and Effect2 adds a tenth of the
        // base HP per level. Level 6 has no row, so growth stops at 5 even for kind 110.
        foreach (var (level, needed) in (ReadOnlySpan<(int, int)>)[(1, 10), (2, 20), (3, 100), (4, 150), (5, 200)])
            AddRows(EquipmentUpInfoDictionary.Instance, $$"""{"id":{{level}}01,"Exp":{{needed}},"Effect2":{{level * 1000}}}""");
        AddRows(SlotUnockDictionary.Instance, """{"id":1,"missionID":-1}""");
        SetDataManager.Instance.SetData("EarlyUnLock_1", 1);
        EquipmentControl.OnInit();
        PlayerPropertiesManager.Instance.Init();
    }

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(110, 4, 4, 50, false, FullLevelPieceId)]
    [InlineData(104, 4, 4, 0, true, FullLevelPieceId)]
    [InlineData(110, 3, 2, 90, false, CheapPieceId)]
    [InlineData(110, 3, 2, 30, false)]
    [InlineData(110, 5, 5, 240, false, FullLevelPieceId, FullLevelPieceId, CheapPieceId, CheapPieceId)]
    public void FedExperienceRaisesAPieceUpToItsHighestLevel(int kind, int preview, int level, int experience, bool isFull, params int[] food)
    {
        var piece = AddEquippedPiece(kind);
        var materials = new EquipmentUpgradeMaterials(piece);
        foreach (var other in food)
            materials.Add(AddPiece(other));
        // Levels 3 and 4 cost 100 and 150, so 30 + 270 leaves 50 at level 4. Kind 104 ends there
        // and loses the 50. The preview shows at least the next level here, so 90 gives 3 although
        // the piece stays at level 2.
        Assert.Equal((preview, isFull, (level, experience)), (materials.PreviewLevel, materials.HasEnoughForMaxLevel, materials.ResultingLevelAndExperience));

        // Feed returns true only if the level rises. With 90 of 100 the result is false, yet the
        // experience is kept and the food is gone.
        Assert.Equal(level > 2, EquipmentControl.Feed(materials));
        Assert.Equal((level, experience, 0), (piece.Level, piece.curExp, EquipmentControl.GetSortedLstByPart(0).Count));
        Assert.Equal(100 + level * 10, PlayerPropertiesManager.Instance.GetAll(force: false).HP);
        Assert.False(EquipmentControl.Feed(materials));
    }

    [Fact]
    public void AutomaticFeedingAddsALevelAndPrefersCommonPieces()
    {
        var materials = new EquipmentUpgradeMaterials(AddEquippedPiece(110));
        var (rare, _, better, whole) = (AddPiece(RarePieceId), AddPiece(CheapPieceId), AddPiece(BetterPieceId), AddPiece(FullLevelPieceId));
        materials.SelectForNextLevel();
        // 30 + 60 falls short of 100 while 30 + 80 reaches it, so only the better piece is chosen.
        AssertMaterials(3, better);
        materials.SelectForNextLevel();
        // The piece that was just added is enough by itself, so the pieces chosen before are put back.
        AssertMaterials(4, whole);
        materials.SelectForNextLevel();
        // Level 5 needs 450 in all. 30 + 270 + 60 + 80 is only 440, so the rare piece has to join,
        // and with its 200 the two smaller ones are no longer needed.
        AssertMaterials(5, whole, rare);

        void AssertMaterials(int level, params EquipmentRunTimeData[] food)
        {
            Assert.Equal(food, materials.Materials);
            Assert.Equal(level, materials.PreviewLevel);
        }
    }

    private static EquipmentRunTimeData AddEquippedPiece(int kind)
    {
        var piece = AddPiece(kind);
        (piece.Level, piece.curExp) = (2, 30);
        EquipmentControl.WearEquipment(piece);
        return piece;
    }

    private static EquipmentRunTimeData AddPiece(int kind)
    {
        EquipmentControl.AddEquipment(kind);
        return EquipmentControl.GetAllEquipment().Values.Last();
    }
}
