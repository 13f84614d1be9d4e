namespace Pavik.Game.Tests;

/// <summary>A simulated player who plays 95 minutes a day and takes everything that costs no diamonds.</summary>
internal sealed class AllThatIsFree : LongLife
{
    private static readonly int[] Hours = [8, 13, 20];

    private readonly Voyages voyages = new();

    protected override void Play(DateTime day)
    {
        foreach (var hour in Hours)
        {
            Return(day.AddHours(hour));
            HomeButton.Sweep();
            Home.Fly();
            LadderClimb.TryWin();
            Upgrades.Buy();
            FreeGoods.TakeAll();
            Upgrades.Buy();
        }

        SideBattles.WinAll();
        voyages.Fly();
        Upgrades.RaiseForFilms();
    }
}
