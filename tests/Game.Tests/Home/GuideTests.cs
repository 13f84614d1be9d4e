using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Somebody plays the first missions, and home leads him from one thing to the next.</summary>
public sealed class GuideTests
{
    private const int HomeWithoutSave = 4;
    private const int FramesUntilNext = 300;
    private const int LastMission = 1010;

    private static GuideUI? Window => WindowHands.Find<GuideUI>();

    [Theory]
    [InlineData("follows", "201 401")]
    [InlineData("skips", "201")]
    [InlineData("finds nothing", "201")]
    public void TheFirstDaysLeadFromOneThingToTheNext(string player, string steps)
    {
        using var run = new PlayerRun();
        var game = run.Game;
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        var seen = new List<int>();
        var missions = MissionDictionary.GetParamList().Where(static mission => mission.M == 1 && mission.id <= LastMission).ToArray();
        foreach (var mission in missions)
        {
            Career.Win(mission, stars: 3);
            var guides = GuideGroupDictionary.GetParamList().Where(guide => guide.MissionID == mission.id && guide.id != FirstDays.Preparation).ToArray();
            foreach (var guide in guides)
            {
                ComeHome(game);
                seen.AddRange(Answer(game, player));
            }
        }

        Assert.Equal(steps, string.Join(' ', seen));
        Assert.Empty(game.Errors);
    }

    private static void ComeHome(GameRun game)
    {
        LoadingControl.Instance.StartNormalLoading(HomeWithoutSave);
        HomeControl.I.ClearHome();
        game.ComeHome();
    }

    // The steps that came.
    private static List<int> Answer(GameRun game, string player)
    {
        var steps = new List<int>();
        while (IsNext(game))
        {
            var step = Window!.Shown!;
            steps.Add(step.id);
            if (player == "follows")
                game.Tap(Window.Get("ClickButton"));
            else if (player == "skips")
                game.Tap(Window.Get("JumpButton"));
            else
                Runtime.Current.Scenes.Find(step.mousePath)!.SetActive(false);
            game.FrameUntil(() => Window?.Shown != step);
        }

        return steps;
    }

    private static bool IsNext(GameRun game)
    {
        for (var frame = 0; frame < FramesUntilNext && Window?.Shown is null; frame++)
            game.Frame();
        return Window?.Shown is not null;
    }
}
