/*
 * Tests the levels of equipment slots and the attributes they add to the player. The constructor
 * writes rows for two slots, opens the first through a setting and only then initialises
 * ShipSlotControl and the player's properties, which build on that data. Levels are stored as
 * settings named by a slot index from 0, while the table rows count slots from 1.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipSlotTests : IDisposable
{
    private const int MaxLevel = 13;

    private readonly GameRun game = new();

    public ShipSlotTests()
    {
        PropertiesDic.constSetting.PartLevelMax = MaxLevel;
        foreach (var slot in (int[])[1, 2])
        {
            AddRows(SlotUnockDictionary.Instance, $$"""{"id":{{slot}},"missionID":-1}""");
            // Slot 1 gets one row more than the highest level, 14, so that its end must come from
            // the limit and not from a missing row.
            for (var level = 1; level <= MaxLevel + 2 - slot; level++)
                AddRows(SlotInfoDictionary.Instance,
                    $$"""
                    {"id":{{slot * 10000 + level}},"BreakLevel":{{(level == 6 ? "true" : "false")}},
                     "BaseProperties":[{"Key":1,"Value":{{level * slot}}}]}
                    """);
        }

        SetDataManager.Instance.SetData("EarlyUnLock_1", 1);
        ShipSlotControl.OnInit();
        PlayerPropertiesManager.Instance.Init();
    }

    private static ShipSlotControl ShipSlotControl => ShipSlotControl.I;

    private static int Health => PlayerPropertiesManager.Instance.GetAll(force: false).HP;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Without a stored level a slot starts at 1, and stored values are held between 0 and 13.
    /// Level 6 is the break level: up to 5 the limit is 6, and on reaching 6 it rises to 13.
    /// </summary>
    [Theory]
    [InlineData(null, 1, 6)]
    [InlineData(-3, 0, 6)]
    [InlineData(5, 5, 6)]
    [InlineData(6, 6, MaxLevel)]
    [InlineData(99, MaxLevel, MaxLevel)]
    public void SlotLevelsStayWithinTheirLimits(int? stored, int level, int limit)
    {
        if (stored is { } value)
            SetDataManager.Instance.SetData("Slot_0", value);
        Assert.Equal(
            (level, 10000 + level, limit),
            (ShipSlotControl.GetSlotLevels(0), ShipSlotControl.GetSlotLevelByIndex(0), ShipSlotControl.GetStongLimitByIndex(0)));
    }

    [Fact]
    public void AnOpenSlotAddsTheAttributesOfItsLevel()
    {
        Assert.Equal(1, Health);
        var heard = new List<string>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => heard.Add(string.Join(' ', args!)));
        MsgDispatcher.AddEventListener(MyGlobalEventType.UpLevel, args => heard.Add($"{args![0]}: {Health}"));
        ShipSlotControl.UpLevel(0);
        ShipSlotControl.UpLevel(1);
        // The listener already reads the new health when UpLevel is sent. Slot 2 also rises to
        // level 2, but adds nothing while it is closed.
        Assert.Equal(["A_Solt_UpLevel_ 2 1", "0: 2", "A_Solt_UpLevel_ 2 2", "1: 2"], heard);
        SetDataManager.Instance.SetData("EarlyUnLock_2", 1);
        Assert.Equal(2 + 4, EquipmentControl.I.GetSlotProps(EquipmentEnum.HP));

        for (var i = 0; i < MaxLevel; i++)
            ShipSlotControl.UpLevel(0);
        // The slot starts this loop at level 2, so 11 of the 13 calls raise it and the last two
        // change nothing.
        Assert.Equal((MaxLevel, MaxLevel), (GetSetting("Slot_0"), ShipSlotControl.GetSlotInfoByIndex(0)!.BaseProperties[0].Value));
        Assert.Null(ShipSlotControl.GetNextSlotInfo(0));
        // Reaching level 11 is also reported as a star.
        Assert.Equal(1, game.LogLines.Count(static line => line.Contains("目标:StarUp")));
        // The two calls before the loop and the 11 successful ones in it make 13, so refused calls
        // are not reported.
        Assert.Equal(MaxLevel, game.LogLines.Count(static line => line.Contains("目标:LevelUp")));
    }

    private static int GetSetting(string key) => SetDataManager.Instance.GetData(key);
}
