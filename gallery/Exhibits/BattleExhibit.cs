using Pavik.Game.Tests;
using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A mission that the bot flies, with a picture of every second.</summary>
internal sealed class BattleExhibit(Mission mission) : Exhibit("Missions", $"{mission.id}")
{
    private const int FramesASecond = 60;
    private const int Seed = 1;

    public override bool IsLong => true;

    public static IEnumerable<BattleExhibit> All
        => from chapter in ChapterDictionary.GetParamList()
           from id in chapter.Missions
           select new BattleExhibit(MissionDictionary.GetParam(id)!);

    public override IEnumerable<Picture> Show(Studio studio)
    {
        var battle = new BotBattle(mission, Seed);
        var second = 0;
        while (battle.Continue(studio.Run))
            if (battle.Report.Seconds > second)
                yield return new Picture($"{second++} s", "", studio.TakePicture());
        Console.WriteLine(battle.Report);
        battle.Leave(studio.Run);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.Run();
    }
}
