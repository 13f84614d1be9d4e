using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EnergyTests : IDisposable
{
    private const int Most = 30;

    private readonly GameRun run = new();

    public EnergyTests()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        constants.EnergyMax = Most;
        constants.NormalEnergy = 1;
        constants.HardEnergy = 2;
        constants.HellEnergy = 3;
        Put(STRItemDictionary.Instance, """{"id":1000}""");
    }

    private static EnergyControl Control => EnergyControl.Instance;

    private static int Left => (int)MathF.Round(Control.RecoverLeftTime);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(10, 1000, 12, 80)]
    [InlineData(29, 3600, 30, 360)]
    [InlineData(10, 100, 10, 260)]
    [InlineData(10, 360, 11, 360)]
    [InlineData(45, 7200, 45, 360)]
    public void EnergyRefillsWhileThePlayerIsAway(int before, int secondsAway, int expected, int left)
    {
        Give(before);
        Control.Open();
        Leave(secondsAway);
        Assert.Equal((expected, left), (EnergyControl.GetEnergy(), Left));
    }

    [Fact]
    public void FrequentReturnsGiveNoExtraEnergy()
    {
        Give(0);
        Control.Open();
        for (var i = 0; i < 36; i++)
            Leave(100);
        Assert.Equal(10, EnergyControl.GetEnergy());
        Assert.InRange(Left, 355, 360);
    }

    [Fact]
    public void SettingTheClockBackKeepsTheRefillTimeAlreadyWaited()
    {
        Give(10);
        Control.Open();
        run.Frame(60 * 100);
        foreach (var seconds in (int[])[-50, -365 * 86_400, 60])
            Leave(seconds);
        Assert.Equal(10, EnergyControl.GetEnergy());
        Assert.InRange(Left, 199, 201);
    }

    [Fact]
    public void EnergyGrowsByAPointEverySixMinutesUntilFull()
    {
        Give(Most - 1);
        Control.Open();
        run.Frame(60 * 6 * 59);
        Assert.Equal(Most - 1, EnergyControl.GetEnergy());
        Assert.Equal(" 00:06", Control.GetLeftTimeStr());
        run.Frame(60 * 400);
        Assert.Equal((Most, 360), (EnergyControl.GetEnergy(), Left));

        // The time until the next point begins when a battle uses energy.
        Assert.True(Control.UsedEnergy(1));
        run.Frame(60 * 359);
        Assert.Equal(Most - 1, EnergyControl.GetEnergy());
        run.Frame(120);
        Assert.Equal(Most, EnergyControl.GetEnergy());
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

    private static void Give(int count) => UserItemControl.I.OnlyAddItem(Energy, count);

    private void Leave(int seconds)
    {
        run.Frame(1, new InputEvent(InputKind.Pause, IsOn: true));
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
        run.Frame(1, new InputEvent(InputKind.Pause, IsOn: false));
    }
}
