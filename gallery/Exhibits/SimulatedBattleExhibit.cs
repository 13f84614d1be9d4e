using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows a battle that simulated pilots fly, and reports what was measured in it.</summary>
internal abstract class SimulatedBattleExhibit(string folder, string name) : Exhibit(folder, name)
{
    private const int Seed = 1;

    // How often the worker tells the supervisor that it still runs.
    private const int FramesBetweenHeartbeats = 600;

    public override bool FillsWholeSheets => true;

    /// <summary>Flies the battle once with each pilot. Only the bot's battle is watched; the battles of pilots that don't dodge are only measured.</summary>
    /// <param name="watch">Called after each frame of the bot's battle.</param>
    protected PilotComparison ComparePilotsAndReportMetrics(Studio studio, Mission mission, Action<BattleReport> watch)
    {
        var comparison = PilotComparison.Run(mission, FlyBattle);
        Worker.ReportMetrics(BattleMetrics.Create(comparison));
        return comparison;

        BattleReport FlyBattle(Func<DelayedVision, Pilot> choose)
        {
            SamplePlayer.Beginner.LoadAndDisableSaving();
            var battle = new BotBattle(mission, Seed, choose);
            for (var frame = 1; battle.PlayFrame(studio.RunFrame); frame++)
            {
                if (frame % FramesBetweenHeartbeats == 0)
                    Worker.ReportExhibit(this);
                watch(battle.Report);
            }

            watch = static _ => { };
            battle.ReturnHome(studio.RunFrame);
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            studio.RunFrames();
            return battle.Report;
        }
    }
}
