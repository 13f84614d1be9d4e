using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class EquipmentUpgradeMaterialsTests : IDisposable
{
    // The player improves a piece of kind 110, up to level 10, or of kind 104, up to level 4, by feeding other pieces to it. The number of each other
    // kind is also the experience that it gives.
    private const int Cheap = 60;
    private const int Better = 80;
    private const int Rare = 200;
    private const int Whole = 270;

    private readonly GameRun run = new();

    public EquipmentUpgradeMaterialsTests()
    {
        ReadOnlySpan<(int, int, int)> pieces = [(110, 1, 10), (104, 1, 4), (Cheap, 1, 10), (Better, 1, 10), (Rare, 2, 10), (Whole, 1, 10)];
        foreach (var (id, rarity, top) in pieces)
            Put(EquipmentDictionary.Instance,
                $$"""{"id":{{id}},"part":1,"Rare":{{rarity}},"Level":{{top}},"Expgain":{{id}},"BaseProperties":[{"Key":1,"Value":100}]}""");
        foreach (var (level, needed) in (ReadOnlySpan<(int, int)>)[(1, 10), (2, 20), (3, 100), (4, 150), (5, 200)])
            Put(EquipmentUpInfoDictionary.Instance, $$"""{"id":{{level}}01,"Exp":{{needed}},"Effect2":{{level * 1000}}}""");
        Put(SlotUnockDictionary.Instance, """{"id":1,"missionID":-1}""");
        SetDataManager.Instance.SetData("EarlyUnLock_1", 1);
        Equipment.OnInit();
        PlayerPropertiesManager.Instance.Init();
    }

    private static EquipmentControl Equipment => EquipmentControl.I;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(110, 4, 4, 50, false, Whole)]
    [InlineData(104, 4, 4, 0, true, Whole)]
    [InlineData(110, 3, 2, 90, false, Cheap)]
    [InlineData(110, 3, 2, 30, false)]
    [InlineData(110, 5, 5, 240, false, Whole, Whole, Cheap, Cheap)]
    public void FedExperienceRaisesAPieceUpToItsHighestLevel(int kind, int preview, int level, int experience, bool isFull, params int[] food)
    {
        var piece = Wear(kind);
        var materials = new EquipmentUpgradeMaterials(piece);
        foreach (var other in food)
            materials.Add(Add(other));
        Assert.Equal((preview, isFull, (level, experience)), (materials.PreviewLevel, materials.HasEnoughMaterials, materials.Result));

        Assert.Equal(level > 2, Equipment.Feed(materials));
        Assert.Equal((level, experience, 0), (piece.Level, piece.curExp, Equipment.GetSortedLstByPart(0).Count));
        Assert.Equal(100 + level * 10, PlayerPropertiesManager.Instance.GetAll(force: false).HP);
        Assert.False(Equipment.Feed(materials));
    }

    [Fact]
    public void AutomaticFeedingAddsALevelAndPrefersCommonPieces()
    {
        var materials = new EquipmentUpgradeMaterials(Wear(110));
        var (rare, _, better, whole) = (Add(Rare), Add(Cheap), Add(Better), Add(Whole));
        materials.SelectForNextLevel();
        Check(3, better);
        materials.SelectForNextLevel();
        // The piece that was just added is enough by itself, so the pieces chosen before are put back.
        Check(4, whole);
        materials.SelectForNextLevel();
        Check(5, whole, rare);

        void Check(int level, params EquipmentRunTimeData[] food)
        {
            Assert.Equal(food, materials.Food);
            Assert.Equal(level, materials.PreviewLevel);
        }
    }

    private static EquipmentRunTimeData Wear(int kind)
    {
        var piece = Add(kind);
        (piece.Level, piece.curExp) = (2, 30);
        Equipment.WearEquipment(piece);
        return piece;
    }

    private static EquipmentRunTimeData Add(int kind)
    {
        Equipment.AddEquipment(kind);
        return Equipment.GetAllEquipment().Values.Last();
    }
}
