/*
 * Checks how energy refills with time and what a mission costs. Each refill test adds energy,
 * calls Open and then lets time pass, either by running frames, 60 to a second, or by PauseGame,
 * which moves the device's clock between a pause and a return. One point takes 360 seconds, and
 * refilling stops at the maximum. The constructor sets the maximum and the costs itself, so the
 * expected numbers don't depend on other settings.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EnergyTests : IDisposable
{
    private const int MaxEnergy = 30;

    private readonly GameRun game = new();

    public EnergyTests()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        constants.EnergyMax = MaxEnergy;
        constants.NormalEnergy = 1;
        constants.HardEnergy = 2;
        constants.HellEnergy = 3;
        AddRows(STRItemDictionary.Instance, """{"id":1000}""");
    }

    private static EnergyControl EnergyControl => EnergyControl.Instance;

    private static int SecondsUntilNextEnergy => (int)MathF.Round(EnergyControl.RecoverLeftTime);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// In the first row 1000 seconds are two points of 360 and 280 seconds more, so 80 are left. In
    /// the second, 3600 seconds would give ten points, but the maximum allows one. In the last, 45
    /// is above the maximum and is neither raised nor cut.
    /// </summary>
    [Theory]
    [InlineData(10, 1000, 12, 80)]
    [InlineData(29, 3600, 30, 360)]
    [InlineData(10, 100, 10, 260)]
    [InlineData(10, 360, 11, 360)]
    [InlineData(45, 7200, 45, 360)]
    public void EnergyRefillsWhileThePlayerIsAway(int before, int secondsAway, int expected, int left)
    {
        AddEnergy(before);
        EnergyControl.Open();
        PauseGame(secondsAway);
        Assert.Equal((expected, left), (EnergyControl.GetEnergy(), SecondsUntilNextEnergy));
    }

    [Fact]
    public void FrequentReturnsGiveNoExtraEnergy()
    {
        AddEnergy(0);
        EnergyControl.Open();
        // 36 pauses of 100 seconds are 3600 seconds, which is ten points. If a return dropped the
        // seconds already waited, no pause would ever reach 360.
        for (var i = 0; i < 36; i++)
            PauseGame(100);
        Assert.Equal(10, EnergyControl.GetEnergy());
        Assert.InRange(SecondsUntilNextEnergy, 355, 360);
    }

    [Fact]
    public void SettingTheClockBackKeepsTheRefillTimeAlreadyWaited()
    {
        AddEnergy(10);
        EnergyControl.Open();
        game.RunFrames(60 * 100);
        foreach (var seconds in (int[])[-50, -365 * 86_400, 60])
            PauseGame(seconds);
        // The frames give 100 seconds and the last pause 60, so 200 of 360 are left. The two jumps
        // back neither add nor take anything.
        Assert.Equal(10, EnergyControl.GetEnergy());
        Assert.InRange(SecondsUntilNextEnergy, 199, 201);
    }

    [Fact]
    public void EnergyGrowsByAPointEverySixMinutesUntilFull()
    {
        AddEnergy(MaxEnergy - 1);
        EnergyControl.Open();
        // 60 * 6 * 59 frames are 354 seconds, six short of a point.
        game.RunFrames(60 * 6 * 59);
        Assert.Equal(MaxEnergy - 1, EnergyControl.GetEnergy());
        Assert.Equal(" 00:06", EnergyControl.GetLeftTimeStr());
        game.RunFrames(60 * 400);
        Assert.Equal((MaxEnergy, 360), (EnergyControl.GetEnergy(), SecondsUntilNextEnergy));

        // The time until the next point begins when a battle uses energy.
        Assert.True(EnergyControl.UsedEnergy(1));
        // 359 seconds are one too few; the 120 frames below are two seconds and pass the limit.
        game.RunFrames(60 * 359);
        Assert.Equal(MaxEnergy - 1, EnergyControl.GetEnergy());
        game.RunFrames(120);
        Assert.Equal(MaxEnergy, EnergyControl.GetEnergy());
    }

    [Theory]
    [InlineData(1005, 1)]
    [InlineData(1105, 2)]
    [InlineData(1203, 3)]
    public void HarderTracksCanCostMoreEnergy(int mission, int expected)
    {
        HomeDataCenter.CurMission = new Mission { id = mission };
        Assert.Equal(expected, EnergyControl.GetCurEnergyCost());
    }

    private static void AddEnergy(int count) => UserItemControl.I.OnlyAddItem(Energy, count);

    /// <summary>
    /// The clock moves between the two events, so the game sees the old time when it pauses and the
    /// new one when it returns. Negative seconds set the clock back.
    /// </summary>
    private void PauseGame(int seconds)
    {
        game.RunFrames(1, new InputEvent(InputKind.Pause, IsOn: true));
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
        game.RunFrames(1, new InputEvent(InputKind.Pause, IsOn: false));
    }
}
