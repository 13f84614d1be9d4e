/*
 * Tests the rewards for mission stars: taking and doubling them, converting older saves, and how
 * PassRewardUI shows them. WinMission records a victory with its stars, OpenWindow shows the
 * window for a chapter, and GetRows and DescribeRow read its rows. Rewards taken through
 * PlayDataManager or a row's button first wait in TempDataManager, so tests that count items call
 * ObtainSaveData before they look. The answers of the TestPlatform decide whether a reward is
 * doubled at once.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class StarRewardTests : IDisposable
{
    /// <summary>
    /// The first of these items brings pilot 5, and a further one becomes 10 Fennel badges.
    /// </summary>
    private const int FennelItemId = 80005;
    private const int FennelBadgesItemId = 5205;
    private const int SolBadgesItemId = 5208;
    private const int AnvilPlansItemId = 5004;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    public void Dispose() => player.Dispose();

    private static int DiamondCount => UserItemControl.I.GetItemNum(Diamonds);

    [Fact]
    public void ARewardTakenWithoutAVideoCanBeDoubledLater()
    {
        WinMission(1202, stars: 2);
        // With this answer the reward is taken only once, which leaves the doubling for later. The
        // answer is set back before the window opens.
        player.Game.Platform.Answers["getRemoveAdsState"] = 0;
        PlayDataManager.Instance.GetMissionFinishReward(1202);
        TempDataManager.Instance.ObtainSaveData();
        player.Game.Platform.Answers["getRemoveAdsState"] = 1;
        var window = OpenWindow(chapter: 1);
        window.SetUIContent(1, MissionMode.Nightmare);
        Assert.Equal("Twice+Fly", DescribeRow(GetRows(window)[1]));

        var held = DiamondCount;
        GetRows(window)[1].Node_AD.OnSubmit();
        TempDataManager.Instance.ObtainSaveData();
        // The first taking brought the pilot already, so the doubled one arrives as 10 badges,
        // along with 15 diamonds.
        Assert.Equal((held + 15, true, 10), (DiamondCount, PilotControl.I.CheckOwnPilot(5), UserItemControl.I.GetItemNum(FennelBadgesItemId)));
        Assert.Equal("Fly", DescribeRow(GetRows(window)[1]));
    }

    [Fact]
    public void RewardsTakenInOlderSavesCountForTheirNewStars()
    {
        // In older versions, the first star brought diamonds. The test sets the record as if a video had doubled these diamonds.
        WinMission(1202, stars: 1);
        WinMission(1203, stars: 2);
        var progress = PlayDataManager.Instance;
        // The keys end in mission and star: 12021 is star 1 of mission 1202. Mission 1203 has both
        // stars taken, so nothing may wait there after the conversion.
        Array.ForEach(
            ["MissionFinishRwd_12021", "MissionRewardADnum_1202", "MissionFinishRwd_12031", "MissionFinishRwd_12032"],
            key => progress.SetData(key, 1));
        // At 0, the save counts as not converted yet, so the next start has to do it.
        progress.SetData("MissionFindsComeFirst", 0);
        // The second restart checks that a converted save isn't converted again. The manager is
        // fetched anew after each restart.
        for (var day = 0; day < 2; day++)
        {
            player.CloseAndRestart();
            progress = PlayDataManager.Instance;
            // What was recorded for star 1 now counts for star 2. Star 1 is open again, and its
            // new reward is the pilot.
            Assert.Equal((false, true), (progress.IsStarRewardClaimed(1202, 1), progress.IsStarRewardClaimed(1202, 2)));
            Assert.Equal((false, true), (progress.CheckMissionAD(1202, 1), progress.CheckMissionAD(1202, 2)));
            Assert.Equal((true, false), (progress.HasCanGetRwd(1202), progress.HasCanGetRwd(1203)));
        }

        progress.GetMissionFinishReward(1202);
        TempDataManager.Instance.ObtainSaveData();
        Assert.True(PilotControl.I.CheckOwnPilot(5));
    }

    [Fact]
    public void ADuplicatePilotBecomesBadges()
    {
        TempDataManager.Instance.AddTempPackages(new UserItemData(FennelItemId, 2));
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((true, 10), (PilotControl.I.CheckOwnPilot(5), UserItemControl.I.GetItemNum(FennelBadgesItemId)));
    }

    [Fact]
    public void TwoPiecesOfEquipmentAreShownAsTwo()
    {
        WinMission(1003, stars: 1);
        var row = GetRows(OpenWindow(chapter: 1))[2];
        // The row shows one cell with a count, but the reward window must show two cells without
        // one, since each piece is equipment of its own.
        Assert.Equal("x2", row.RwdContent.SceneObject.GetComponentsInChildren<KitCell>()[0].CountText);
        row.Node_Available.OnSubmit();
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        var pieces = WindowActions.FindWindow<UniversalRewardUI>()!.Cells<BoxRewardItem>("RewardScroll");
        Assert.Equal(
            [("", STRItemType.ChangeToEquipment), ("", STRItemType.ChangeToEquipment)],
            pieces.Select(static piece => (piece.gameObject.GetComponent<KitCell>()!.CountText, piece.ItemType)));
    }

    [Fact]
    public void ATrackShowsHowManyMissionsHaveWaitingRewards()
    {
        WinMission(1001, stars: 1);
        WinMission(1002, stars: 3);
        var window = OpenWindow(chapter: 1);
        var normal = window.Get<KitBadge>("Img_redNormal");
        // The badge counts missions, not stars: one star on 1001 and three on 1002 make 2.
        Assert.Equal(("2", ""), (normal.Content, window.Get<KitBadge>("Img_redHard").Content));
        // The badge must change at once, not only when the strip with the rewards has gone.
        GetRows(window)[0].Node_Available.OnSubmit();
        Assert.Equal("1", normal.Content);
        GetRows(window)[1].Node_Available.OnSubmit();
        Assert.Equal("", normal.Content);
    }

    [Fact]
    public void ChoosingAChapterSelectsATrackWithWaitingRewards()
    {
        // Rewards wait on two tracks of chapter 1 and on one of chapter 2. The steps below build
        // on each other, because each starts with the track that the last one left selected.
        Array.ForEach([1001, 1201, 2101], static mission => WinMission(mission, stars: 1));
        var window = OpenWindow(chapter: 1);
        Assert.Equal("Tog_normal", TurnToChapter(1));
        Assert.Equal("Tog_hard", TurnToChapter(2));
        // No rewards wait on this planet, so the chosen track stays.
        Assert.Equal("Tog_hard", TurnToChapter(3));
        // If the chosen track has rewards on the new planet, it stays chosen.
        window.SetUIContent(3, MissionMode.Nightmare);
        // The normal track has rewards here too, but the chosen one is kept.
        Assert.Equal("Tog_em", TurnToChapter(1));

        string TurnToChapter(int chapter)
        {
            player.Game.Tap(window.Cells<CheckItem>("Chapters")[chapter - 1].toggle.SceneObject);
            return Array.Find(["Tog_normal", "Tog_hard", "Tog_em"], track => window.Get<Toggle>(track).IsOn)!;
        }
    }

    [Theory]
    [InlineData(Diamonds, "Tog_hard", 0)]
    [InlineData(AnvilPlansItemId, "Tog_hard", 5)]
    [InlineData(SolBadgesItemId, "Tog_em", 8)]
    public void TheLinkToAStarRewardAlsoWorksFromAnotherPlanet(int item, string track, int row)
    {
        WinMission(2101, stars: 3);
        // This victory opens the harder tracks.
        WinMission(1010, stars: 0);
        // The window is opened at chapter 1 on purpose, so the link has to turn it to chapter 2,
        // where mission 2101 is.
        OpenWindow(chapter: 1);
        UserItemControl.I.CheckItemDetail(item);
        player.Game.RunFrames(60);
        player.Game.Tap(WindowActions.FindWindow<LackingItemUI>()!.Cells<JumpItem>("JumpItemParent")[0].SceneObject);
        player.Game.RunFrames(60);
        var window = WindowActions.FindWindow<PassRewardUI>()!;
        Assert.True(window.Cells<CheckItem>("Chapters")[1].toggle.IsOn && window.Get<Toggle>(track).IsOn);
        // A tap position exists only if the row can be reached on the screen, so the list must
        // have scrolled to it. Rows count from 0.
        Assert.NotNull(TapHitTest.FindTapPosition(GetRows(window)[row].StarButton.SceneObject));
    }

    /// <summary>
    /// Records the first stars of the mission's list as reached. With 0 stars the mission is passed
    /// but brings no star reward.
    /// </summary>
    private static void WinMission(int missionId, int stars)
    {
        var mission = MissionDictionary.GetParam(missionId)!;
        PlayDataManager.Instance.SetMissionPass(mission);
        PlayDataManager.Instance.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(missionId).Take(stars).Select(static star => (star.type, 1)));
    }

    private static MissionFinishRewardItem[] GetRows(PassRewardUI window) => [.. window.Cells<MissionFinishRewardItem>("RewardList")];

    /// <summary>
    /// Joins the names of the visible parts in this order, so a row that can be doubled and also
    /// leads to the pilot reads "Twice+Fly".
    /// </summary>
    private static string DescribeRow(MissionFinishRewardItem row)
    {
        (SceneObject Part, string Name)[] parts =
            [
                (row.Node_Available.SceneObject, "Take"), (row.Node_AD.SceneObject, "Twice"),
                (row.Node_GoChange.SceneObject, "Fly"), (row.Node_Complete, "Done"), (row.Node_Locked, "Locked")
            ];
        return string.Join('+', parts.Where(static part => part.Part.ActiveSelf).Select(static part => part.Name));
    }

    private PassRewardUI OpenWindow(int chapter)
    {
        var window = FerroxEntry.GetModule<UIModule>().Show<PassRewardUI>(chapter)!;
        player.Game.RunUntil(() => window.isInstance);
        player.Game.RunFrames(30);
        return window;
    }
}
