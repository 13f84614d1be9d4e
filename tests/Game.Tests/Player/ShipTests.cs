using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipTests : IDisposable
{
    private const int ShipA = 50002, ShipB = 50003, ShipC = 50004, ShipD = 50005;
    private const int PartsItemId = 7;

    private readonly GameRun run = new();
    private readonly List<string> recordedEvents = [];

    public ShipTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":7}""");
        AddRows(ChapterDictionary.Instance, """{"id":1,"Missions":[1001],"MaxLevel":4}""");
        foreach (var id in (int[])[ShipA, ShipB, ShipC, ShipD])
        {
            AddRows(ShipShowDataDictionary.Instance,
                $$"""
                {"id":{{id}},"Rare":1,"unlockItem":[7,3],"sprite":["young","grown","old"],
                 "LevelEffects":[{"Key":1,"Value":5},{"Key":44,"Value":30}],"Unlock":[2,4]}
                """);
            for (var star = 1; star <= 10; star++)
                AddRows(PlayerShipDictionary.Instance,
                    $$"""
                    {"id":{{id + 100 * star}},"ShipID":{{id}},"Star":{{star}},"HP":{{100 * star}},"Attack":10,
                     "UpStarConsume":[7,{{star}}],"pieceChange":[7,{{20 + star}}]}
                    """);
        }

        for (var level = 1; level <= 4; level++)
            AddRows(ShipUpLevelConfigDictionary.Instance, $$"""{"id":{{10000 + level}},"consume":[7,2],"addHP":{{level}},"addAttack":{{2 * level}}}""");
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => recordedEvents.Add(string.Join(' ', args!)));
    }

    private static PlayerShipControl Ships => PlayerShipControl.I;

    private static int[] LineUpShipIds
        => [.. new[] { GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3 }.Select(static place => SetDataManager.Instance.GetData(place))];

    public void Dispose() => run.Dispose();

    [Fact]
    public void ANewShipIsChosenAndADuplicateBecomesParts()
    {
        foreach (var id in (int[])[ShipC, ShipB, ShipA])
            Ships.UnlockShip(id, 1, 1);
        Assert.Equal([ShipA, ShipB, ShipC], LineUpShipIds);
        Assert.False(Ships.TryUnlockShip(ShipD));
        PartsItemId.GiveToPlayer(3);
        Assert.True(Ships.TryUnlockShip(ShipD));
        Assert.Equal([ShipD, ShipA, ShipB], LineUpShipIds);
        Assert.Equal([ShipD + 100, ShipA + 100, ShipB + 100], StageDataManager.GetCurrentUseShip());
        Ships.UnlockShip(ShipA, 2, 1);
        Assert.Equal((22, 1), (UserItemControl.I.GetItemNum(PartsItemId), Ships.GetShipStar(ShipA)));
        Ships.UnlockShip(1, 1, 1);
        Assert.Equal(4, Ships.GetAllShip().Count);
        Assert.Equal([ShipD, ShipA, ShipB], LineUpShipIds);
    }

    [Fact]
    public void ShipsChangePlaces()
    {
        foreach (var id in (int[])[ShipC, ShipB, ShipA])
            Ships.UnlockShip(id, 1, 1);
        Ships.SetBattleShipId(GlobalConst.SetShip1, ShipC);
        Assert.Equal([ShipC, ShipB, ShipA], LineUpShipIds);
        Ships.SetBattleShipId(GlobalConst.SetShip1, ShipA);
        Ships.SetBattleShipId(GlobalConst.SetShip2, ShipC);
        Assert.Equal([ShipA, ShipC, ShipA], LineUpShipIds);
        Ships.SetBattleShipId(GlobalConst.SetShip3, ShipB);
        Assert.Equal([ShipA, ShipC, ShipB], LineUpShipIds);
        Assert.False(Ships.IsCanSwitchShip());

        Ships.SetBattleShipId(GlobalConst.SetShip1, 0);
        Assert.Equal([0, ShipC, ShipB], LineUpShipIds);
        Assert.True(Ships.IsCanSwitchShip());
        Ships.CheckShipInBattle();
        Assert.Equal([ShipC, 0, ShipB], LineUpShipIds);
        Assert.Equal((ShipC, null), (Ships.GetShipShowData(GlobalConst.SetShip1)?.id, Ships.GetShipShowData(GlobalConst.SetShip2)));
    }

    [Fact]
    public void AMissingChosenShipIsReplacedByTheNextShip()
    {
        const int Lost = 99;
        Ships.UnlockShip(ShipC, 1, 1);
        SetDataManager.Instance.SetData(GlobalConst.SetShip1, Lost);
        Ships.CheckShipInBattle();
        Assert.Equal((ShipC, true), (LineUpShipIds[0], Ships.IsCanFight()));
    }

    [Fact]
    public void APlayerWithoutAShipCannotFight()
    {
        Ships.CheckShipInBattle();
        Assert.Equal([ShipA, 0, 0], LineUpShipIds);
        Assert.False(Ships.IsCanFight());
        Ships.UnlockShip(ShipA, 1, 1);
        Assert.True(Ships.IsCanFight());
    }

    [Fact]
    public void ShipLevelsAreLimitedByTheChapterAndTheItemsHeld()
    {
        Ships.UnlockShip(ShipA, 1, 1);
        PartsItemId.GiveToPlayer(5);
        Assert.Equal(2, Ships.UpLevelShip(ShipA, 3));
        Assert.Equal((3, 1), (Ships.GetShipData(ShipA)!.Level, UserItemControl.I.GetItemNum(PartsItemId)));
        Assert.Equal(2, recordedEvents.Count(static line => line == $"A_Ship_Level_ 1 {ShipA}"));
        Assert.Equal((0, 1), (Ships.UpLevelShip(ShipB, 1), Ships.GetShipDetalLv(ShipA)));

        DailyDataControl.I.SetData(StrConst.ShipLevelUpADCount, 2);
        Ships.UpLevelShipByAD(ShipA);
        Ships.UpLevelShipByAD(ShipA);
        Assert.Equal((4, 1), (Ships.GetShipData(ShipA)!.Level, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount)));
        Assert.Equal((0, 2), (Ships.UpLevelShip(ShipA, 1), Ships.GetShipDetalLv(ShipA)));
    }

    [Fact]
    public void StarsAreBoughtUpToTheTenthAndChangeTheShipsForm()
    {
        Ships.UnlockShip(ShipA, 1, 1);
        PartsItemId.GiveToPlayer(50);
        var forms = new List<string> { Ships.GetShipSprite(ShipA) };
        while (Ships.CheckShipCanUpStar(ShipA))
        {
            Assert.True(Ships.UpStarShip(Ships.GetShipData(ShipA)!.GetPlayerShip()!));
            forms.Add(Ships.GetShipSprite(ShipA));
        }

        Assert.Equal("young young grown grown grown grown grown old old old", string.Join(' ', forms));
        Assert.False(Ships.UpStarShip(Ships.GetShipData(ShipA)!.GetPlayerShip()!));
        Assert.Equal((10, 5), (Ships.GetShipStar(ShipA), UserItemControl.I.GetItemNum(PartsItemId)));
        Assert.Equal(9, recordedEvents.Count(static line => line == $"A_Ship_Star_ 1 {ShipA}"));
    }

    [Fact]
    public void AllOwnedShipsAddTheirAttributes()
    {
        PropertiesDic.constSetting.HP_F = 1;
        Ships.UnlockShip(ShipA, 2, 4);
        Ships.UnlockShip(ShipB, 1, 1);
        PlayDataManager.Instance.SetData(StrConst.ShipSlotLevel + ShipB, 1);
        AddRows(PlayerRankUpDictionary.Instance, $$"""{"id":{{ShipB}},"SlotProp":"1_1000,1_1000"}""");
        var sum = Ships.GetCount(force: false);
        Assert.Equal((200 + 4 + 5 + 100 + 1 + 1000, 10 + 8 + 10 + 2, 30), (sum.HP, sum.Attack, sum.CritPer));
        Assert.False(Ships.IsDirty());
        Assert.Equal((209, 1101, 101), (Ships.GetTargetShipRank(ShipA), Ships.GetTargetShipRank(ShipB), Ships.GetTargetShipRank(ShipC)));

        // If the tables don't know a ship's level, the rest of its power must still count.
        Ships.GetShipData(ShipA)!.Level = 9;
        Assert.Equal(205, Ships.GetTargetShipRank(ShipA));
        Assert.Single(run.LogLines, static line => line.Contains("10009 为空"));
    }
}
