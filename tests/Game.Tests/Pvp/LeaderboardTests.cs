/*
 * Plays through a PlayerRun and checks what the leaderboard window and NewInfinityControl then
 * show. Where a TestService takes part, it is started before the player and, being declared first,
 * is disposed after it. Answers arrive while frames run, so the tests poll with RunUntil or run a
 * number of frames before they assert. Restarting the player stands for the next login, which
 * sends stored progress and asks again for rewards that are still due.
 */
using Pavik.LocalService;
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the leaderboards of the ladder and the endless lane with a real service.</summary>
public sealed class LeaderboardTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(10)]
    [InlineData(30)]
    public async Task WonLevelsAppearOnTheLeaderboards(int lamps)
    {
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: service);
        // The name is read up front, to be compared with the one that comes back from the service.
        var name = UserDataManager.Instance.UserNickName;
        for (var lamp = 0; lamp < lamps; lamp++)
            PlayDataManager.Instance.SetEndlessLevelPass();
        ChallengeControl.I.SubmitToLeaderboard();
        NewInfinityControl.I.PassNIMission(10);
        // The avatar changes after both results were submitted, so the window must show the new
        // picture and not the one from that moment.
        UserDataManager.Instance.SetUserAvatar(7);
        player.Game.RunFrames(30);

        FerroxEntry.GetModule<UIModule>().Show<ChallengeRankUI>();
        // Until the window exists the null-conditional chain gives null, which is not equal to 1,
        // so the wait simply goes on.
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeRankUI>()?.Cells<RankItem>("MyItemPos", "RankItem").Count == 1);
        // The first place has a medal instead of a number.
        Assert.True(WindowActions.FindWindow<ChallengeRankUI>()!.Cells<RankItem>("MyItemPos", "RankItem")[0].Get("RankImg").ActiveSelf);
        var face = WindowActions.FindWindow<ChallengeRankUI>()!.Get("RankF").GetComponentInChildren<KitFace>()!.Icon;
        // The picture is set some frames after the cell appears, so the icon is kept and its
        // sprite is read again on each check.
        player.Game.RunUntil(() => face.Sprite?.Name.EndsWith(PlayerAvatarDictionary.GetParam(7)!.avatarSprite, StringComparison.Ordinal) == true);

        player.Game.RunUntil(static () => NewInfinityControl.I.GetOwnRank() == 1);
        var first = NewInfinityControl.I.GetRankDataList(0)[0];
        Assert.Equal((1, 10, name), (first.no, first.score, first.ext!.nick));
        NewInfinityControl.I.GetRankDatas();
        player.Game.RunUntil(static () => NewInfinityControl.I.CheckImpactRankReward());
        Assert.Equal(name, NewInfinityControl.I.RankDatas[10].rankList[0].detail!.name);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheLeaderboardShowsTheTimeUntilItsNextRewards()
    {
        // The start is a Sunday at 10:00 UTC. Sixteen hours later it is Monday 02:00, which puts
        // the rewards at 04:00; the frames run since then turn 02:00 into 01:59.
        using var player = new PlayerRun(new DateTime(2026, 3, 1, 10, 0, 0, DateTimeKind.Utc));
        // Comes back two hours before Monday's rewards.
        player.CloseAndRestart(TimeSpan.FromHours(16));
        FerroxEntry.GetModule<UIModule>().Show<ChallengeRankUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeRankUI>() is not null);
        Assert.StartsWith("Rewards in 01:59", WindowActions.FindWindow<ChallengeRankUI>()!.Get<Text>("TimeTip").Content);
    }

    [Fact]
    public async Task OfflineWinsAppearOnTheLeaderboardsAfterTheNextLogin()
    {
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: service);
        // Nothing is submitted here: the progress is only stored, and the login after the restart
        // has to send it.
        NewInfinityControl.I.SetNIMaxLevel(15);
        PlayDataManager.Instance.SetEndlessLevelPass();
        player.CloseAndRestart();
        player.Game.RunUntil(static () => NewInfinityControl.I.GetOwnRank() == 1);
        NewInfinityControl.I.GetRankDatas();
        player.Game.RunUntil(static () => NewInfinityControl.I.CheckImpactRankReward());
        // The highest level 15 is listed under key 10 with level 10, not with 15.
        Assert.Equal(10, NewInfinityControl.I.RankDatas[10].rankList[0].detail!.level);
        FerroxEntry.GetModule<UIModule>().Show<ChallengeRankUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeRankUI>()?.Cells<RankItem>("MyItemPos", "RankItem").Count == 1);
        Assert.True(WindowActions.FindWindow<ChallengeRankUI>()!.Cells<RankItem>("MyItemPos", "RankItem")[0].Get("RankImg").ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// A refusal, a success without data and an answer that is not JSON must all hold the mail
    /// back; only the untouched answer brings it at once.
    /// </summary>
    [Theory]
    [InlineData("""{"code":5,"msg":"Not now"}""", 0)]
    [InlineData("""{"code":0}""", 0)]
    [InlineData("<html>", 0)]
    [InlineData(null, 1)]
    public async Task WeeklyRewardsWaitUntilTheServiceReportsThePlace(string? spoiled, int mails)
    {
        await using var service = await TestService.Start(settings => settings with
        {
            InterceptAnswer = (request, answer) => ValueTask.FromResult<Answer?>(spoiled is not null && request == "/mini-toplist/query"
                ? new Answer(System.Text.Encoding.UTF8.GetBytes(spoiled))
                : answer),
        });
        using var player = new PlayerRun(server: service);
        foreach (var mission in MissionDictionary.GetParamList().Where(static row => row.M == 1 && row.id <= 3010))
            PlayDataManager.Instance.SetMissionPass(mission);
        MsgDispatcher.SendMessage(MyGlobalEventType.CD_NIRankReward);
        player.Game.RunFrames(360);
        Assert.Equal(mails, TempDataManager.Instance.GetUserMailData().Count);
        spoiled = null;
        player.CloseAndRestart();
        player.Game.RunFrames(60);
        // One mail in each case: a spoiled answer did not use up the reward, and a reward already
        // given is not sent twice.
        Assert.Single(TempDataManager.Instance.GetUserMailData());
    }
}
