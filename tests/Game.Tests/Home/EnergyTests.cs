using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EnergyTests : IDisposable
{
    private const int MaxEnergy = 30;

    private readonly GameRun run = new();

    public EnergyTests()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        constants.EnergyMax = MaxEnergy;
        constants.NormalEnergy = 1;
        constants.HardEnergy = 2;
        constants.HellEnergy = 3;
        AddRows(STRItemDictionary.Instance, """{"id":1000}""");
    }

    private static EnergyControl Control => EnergyControl.Instance;

    private static int SecondsLeft => (int)MathF.Round(Control.RecoverLeftTime);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(10, 1000, 12, 80)]
    [InlineData(29, 3600, 30, 360)]
    [InlineData(10, 100, 10, 260)]
    [InlineData(10, 360, 11, 360)]
    [InlineData(45, 7200, 45, 360)]
    public void EnergyRefillsWhileThePlayerIsAway(int before, int secondsAway, int expected, int left)
    {
        AddEnergy(before);
        Control.Open();
        PauseGame(secondsAway);
        Assert.Equal((expected, left), (EnergyControl.GetEnergy(), SecondsLeft));
    }

    [Fact]
    public void FrequentReturnsGiveNoExtraEnergy()
    {
        AddEnergy(0);
        Control.Open();
        for (var i = 0; i < 36; i++)
            PauseGame(100);
        Assert.Equal(10, EnergyControl.GetEnergy());
        Assert.InRange(SecondsLeft, 355, 360);
    }

    [Fact]
    public void SettingTheClockBackKeepsTheRefillTimeAlreadyWaited()
    {
        AddEnergy(10);
        Control.Open();
        run.RunFrames(60 * 100);
        foreach (var seconds in (int[])[-50, -365 * 86_400, 60])
            PauseGame(seconds);
        Assert.Equal(10, EnergyControl.GetEnergy());
        Assert.InRange(SecondsLeft, 199, 201);
    }

    [Fact]
    public void EnergyGrowsByAPointEverySixMinutesUntilFull()
    {
        AddEnergy(MaxEnergy - 1);
        Control.Open();
        run.RunFrames(60 * 6 * 59);
        Assert.Equal(MaxEnergy - 1, EnergyControl.GetEnergy());
        Assert.Equal(" 00:06", Control.GetLeftTimeStr());
        run.RunFrames(60 * 400);
        Assert.Equal((MaxEnergy, 360), (EnergyControl.GetEnergy(), SecondsLeft));

        // The time until the next point begins when a battle uses energy.
        Assert.True(Control.UsedEnergy(1));
        run.RunFrames(60 * 359);
        Assert.Equal(MaxEnergy - 1, EnergyControl.GetEnergy());
        run.RunFrames(120);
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

    private void PauseGame(int seconds)
    {
        run.RunFrames(1, new InputEvent(InputKind.Pause, IsOn: true));
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
        run.RunFrames(1, new InputEvent(InputKind.Pause, IsOn: false));
    }
}
