namespace Pavik.Game.Tests;

/// <summary>A simulated player who plays 16 minutes each evening: five battles, and what lies on the way to them.</summary>
internal sealed class SingleSitting : LongLife
{
    private const int Battles = 5;
    private const int Hour = 20;

    protected override void Play(DateTime day)
    {
        Return(day.AddHours(Hour));
        for (var battle = 0; battle < Battles; battle++)
        {
            if (!Home.Fly(repeats: false) && !LadderClimb.TryWin())
                Home.Fly();
            Upgrades.Buy();
        }
    }
}
