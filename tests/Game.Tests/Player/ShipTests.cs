using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipTests : IDisposable
{
    private const int A = 50002, B = 50003, C = 50004, D = 50005;
    private const int Parts = 7;

    private readonly GameRun run = new();
    private readonly List<string> heard = [];

    public ShipTests()
    {
        Put(STRItemDictionary.Instance, """{"id":7}""");
        Put(ChapterDictionary.Instance, """{"id":1,"Missions":[1001],"MaxLevel":4}""");
        foreach (var id in (int[])[A, B, C, D])
        {
            Put(ShipShowDataDictionary.Instance,
                $$"""
                {"id":{{id}},"Rare":1,"unlockItem":[7,3],"sprite":["young","grown","old"],
                 "LevelEffects":[{"Key":1,"Value":5},{"Key":44,"Value":30}],"Unlock":[2,4]}
                """);
            for (var star = 1; star <= 10; star++)
                Put(PlayerShipDictionary.Instance,
                    $$"""
                    {"id":{{id + 100 * star}},"ShipID":{{id}},"Star":{{star}},"HP":{{100 * star}},"Attack":10,
                     "UpStarConsume":[7,{{star}}],"pieceChange":[7,{{20 + star}}]}
                    """);
        }

        for (var level = 1; level <= 4; level++)
            Put(ShipUpLevelConfigDictionary.Instance, $$"""{"id":{{10000 + level}},"consume":[7,2],"addHP":{{level}},"addAttack":{{2 * level}}}""");
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => heard.Add(string.Join(' ', args!)));
    }

    private static PlayerShipControl Ships => PlayerShipControl.I;

    private static int[] LineUp
        => [.. new[] { GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3 }.Select(static place => SetDataManager.Instance.GetData(place))];

    public void Dispose() => run.Dispose();

    [Fact]
    public void ANewShipIsChosenAndADuplicateBecomesParts()
    {
        foreach (var id in (int[])[C, B, A])
            Ships.UnlockShip(id, 1, 1);
        Assert.Equal([A, B, C], LineUp);
        Assert.False(Ships.TryUnlockShip(D));
        Parts.Hold(3);
        Assert.True(Ships.TryUnlockShip(D));
        Assert.Equal([D, A, B], LineUp);
        Assert.Equal([D + 100, A + 100, B + 100], StageDataManager.GetCurrentUseShip());
        Ships.UnlockShip(A, 2, 1);
        Assert.Equal((22, 1), (UserItemControl.I.GetItemNum(Parts), Ships.GetShipStar(A)));
        Ships.UnlockShip(1, 1, 1);
        Assert.Equal(4, Ships.GetAllShip().Count);
        Assert.Equal([D, A, B], LineUp);
    }

    [Fact]
    public void ShipsChangePlaces()
    {
        foreach (var id in (int[])[C, B, A])
            Ships.UnlockShip(id, 1, 1);
        Ships.SetBattleShipId(GlobalConst.SetShip1, C);
        Assert.Equal([C, B, A], LineUp);
        Ships.SetBattleShipId(GlobalConst.SetShip1, A);
        Ships.SetBattleShipId(GlobalConst.SetShip2, C);
        Assert.Equal([A, C, A], LineUp);
        Ships.SetBattleShipId(GlobalConst.SetShip3, B);
        Assert.Equal([A, C, B], LineUp);
        Assert.False(Ships.IsCanSwitchShip());

        Ships.SetBattleShipId(GlobalConst.SetShip1, 0);
        Assert.Equal([0, C, B], LineUp);
        Assert.True(Ships.IsCanSwitchShip());
        Ships.CheckShipInBattle();
        Assert.Equal([C, 0, B], LineUp);
        Assert.Equal((C, null), (Ships.GetShipShowData(GlobalConst.SetShip1)?.id, Ships.GetShipShowData(GlobalConst.SetShip2)));
    }

    [Fact]
    public void AMissingChosenShipIsReplacedByTheNextShip()
    {
        const int Lost = 99;
        Ships.UnlockShip(C, 1, 1);
        SetDataManager.Instance.SetData(GlobalConst.SetShip1, Lost);
        Ships.CheckShipInBattle();
        Assert.Equal((C, true), (LineUp[0], Ships.IsCanFight()));
    }

    [Fact]
    public void APlayerWithoutAShipCannotFight()
    {
        Ships.CheckShipInBattle();
        Assert.Equal([A, 0, 0], LineUp);
        Assert.False(Ships.IsCanFight());
        Ships.UnlockShip(A, 1, 1);
        Assert.True(Ships.IsCanFight());
    }

    [Fact]
    public void ShipLevelsAreLimitedByTheChapterAndTheItemsHeld()
    {
        Ships.UnlockShip(A, 1, 1);
        Parts.Hold(5);
        Assert.Equal(2, Ships.UpLevelShip(A, 3));
        Assert.Equal((3, 1), (Ships.GetShipData(A)!.Level, UserItemControl.I.GetItemNum(Parts)));
        Assert.Equal(2, heard.Count(static line => line == $"A_Ship_Level_ 1 {A}"));
        Assert.Equal((0, 1), (Ships.UpLevelShip(B, 1), Ships.GetShipDetalLv(A)));

        DailyDataControl.I.SetData(StrConst.ShipLevelUpADCount, 2);
        Ships.UpLevelShipByAD(A);
        Ships.UpLevelShipByAD(A);
        Assert.Equal((4, 1), (Ships.GetShipData(A)!.Level, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount)));
        Assert.Equal((0, 2), (Ships.UpLevelShip(A, 1), Ships.GetShipDetalLv(A)));
    }

    [Fact]
    public void StarsAreBoughtUpToTheTenthAndChangeTheShipsForm()
    {
        Ships.UnlockShip(A, 1, 1);
        Parts.Hold(50);
        var forms = new List<string> { Ships.GetShipSprite(A) };
        while (Ships.CheckShipCanUpStar(A))
        {
            Assert.True(Ships.UpStarShip(Ships.GetShipData(A)!.GetPlayerShip()!));
            forms.Add(Ships.GetShipSprite(A));
        }

        Assert.Equal("young young grown grown grown grown grown old old old", string.Join(' ', forms));
        Assert.False(Ships.UpStarShip(Ships.GetShipData(A)!.GetPlayerShip()!));
        Assert.Equal((10, 5), (Ships.GetShipStar(A), UserItemControl.I.GetItemNum(Parts)));
        Assert.Equal(9, heard.Count(static line => line == $"A_Ship_Star_ 1 {A}"));
    }

    [Fact]
    public void AllOwnedShipsAddTheirAttributes()
    {
        PropertiesDic.constSetting.HP_F = 1;
        Ships.UnlockShip(A, 2, 4);
        Ships.UnlockShip(B, 1, 1);
        PlayDataManager.Instance.SetData(StrConst.ShipSlotLevel + B, 1);
        Put(PlayerRankUpDictionary.Instance, $$"""{"id":{{B}},"SlotProp":"1_1000,1_1000"}""");
        var sum = Ships.GetCount(force: false);
        Assert.Equal((200 + 4 + 5 + 100 + 1 + 1000, 10 + 8 + 10 + 2, 30), (sum.HP, sum.Attack, sum.CritPer));
        Assert.False(Ships.IsDirty());
        Assert.Equal((209, 1101, 101), (Ships.GetTargetShipRank(A), Ships.GetTargetShipRank(B), Ships.GetTargetShipRank(C)));

        // If the tables don't know a ship's level, the rest of its power must still count.
        Ships.GetShipData(A)!.Level = 9;
        Assert.Equal(205, Ships.GetTargetShipRank(A));
        Assert.Single(run.Logged, static line => line.Contains("10009 为空"));
    }
}
