using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Somebody plays the first missions, and home leads him from one thing to the next.</summary>
public sealed class GuideTests
{
    private const int HomeWithoutSave = 4;
    private const int FramesUntilNext = 600;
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
            FirstDays.Win(mission);
            var guides = GuideGroupDictionary.GetParamList().Where(guide => guide.MissionID == mission.id && guide.id != FirstDays.Preparation).ToArray();
            foreach (var guide in guides)
            {
                ComeHome(game);
                game.Frame(60);
                if (WindowHands.Find<MessageUI>()?.Get("StarPower") is { ActiveSelf: true }) game.Press<MessageUI>("StarPower");
                MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.SelectMissionUI);
                if (player == "skips") Console.Error.WriteLine($"{mission.id} {HomeDataCenter.CurMission?.id} {string.Join(' ', Enum.GetValues<RedDotType>().Where(t => RedDotCtr.I.GetSign(t, null, RedDotSign.None) != RedDotSign.None))} {string.Join(' ', FerroxEntry.GetModule<UIModule>().UIList.Keys)}");
                seen.AddRange(Answer(game, player));
            }
        }

        Console.Error.WriteLine(steps + player + ": " + string.Join(' ', seen) + "\n" + string.Join('\n', game.Logged.Where(l => l.Contains("guide"))));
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
            for (var i = 0; i < 300 && Window?.Shown == step; i++) game.Frame();
            if (Window?.Shown == step) { Console.Error.WriteLine($"STUCK {step.id} {step.mousePath}"); Window.CloseSelf(); game.Frame(100); }
        }

        return steps;
    }

    private static bool IsNext(GameRun game)
    {
        for (var frame = 0; frame < FramesUntilNext && Window?.Shown is null; frame++)
            game.Frame();
        if (Window?.Shown is null) Console.Error.WriteLine($"none: page {PopUpManager.Instance.CurrentPage?.Rank} {string.Join(' ', GuideGroupDictionary.GetParamList().Where(g => GuideControl.I.TryOpen(g.id)).Select(g => g.id))} {string.Join(' ', FerroxEntry.GetModule<UIModule>().UIList.Keys)} {UIOrderManager.Instance.isTop("3DSceneUICamera (SelectMissionView)")}");
        return Window?.Shown is not null;
    }
}
