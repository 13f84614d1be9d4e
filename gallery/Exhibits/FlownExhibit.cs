using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Battles that pilots fly, and what they measured.</summary>
internal abstract class FlownExhibit(string folder, string name) : Exhibit(folder, name)
{
    private const int Seed = 1;

    // The supervisor hears of it so often.
    private const int FramesBetweenWords = 600;

    public override bool IsLong => true;

    /// <summary>The bot is watched while it flies; those who don't dodge fly unseen.</summary>
    /// <param name="watch">Called after each frame.</param>
    protected BattleTrial Fly(Studio studio, Mission mission, Action<BattleReport> watch)
    {
        var trial = BattleTrial.Of(mission, Fly);
        Worker.TellOf(BattleMeasures.Of(trial));
        return trial;

        BattleReport Fly(Func<Eyes, Pilot> choose)
        {
            KnownPlayer.New.Load();
            var battle = new BotBattle(mission, Seed, choose);
            for (var frame = 1; battle.Continue(studio.Run); frame++)
            {
                if (frame % FramesBetweenWords == 0)
                    Worker.TellOf(this);
                watch(battle.Report);
            }

            watch = static _ => { };
            battle.Leave(studio.Run);
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            studio.Run();
            return battle.Report;
        }
    }
}
