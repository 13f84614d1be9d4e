/*
 * Uses one daily video offer in each of three windows and checks that it is gone for the rest of
 * the day and back after midnight. The test finds the offer's button in the scene by its video id,
 * taps it, restarts the game from its saved data, and then moves the device clock. OpenWindow is
 * called again after the restart, because the windows do not outlive it.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests offers for videos that the tables allow only once a day.</summary>
public sealed class DailyVideoTests : IDisposable
{
    private const int ChoiceVideoId = 4006, WheelVideoId = 5201, CrateVideoId = 5401;

    /// <summary>
    /// Starting at 20:00 UTC leaves four hours in the day, so midnight passes only where the test
    /// sets the clock.
    /// </summary>
    private readonly PlayerRun player = new(DateTime.UtcNow.Date.AddHours(20));

    public DailyVideoTests() => (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 1);

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(ChoiceVideoId)]
    [InlineData(WheelVideoId)]
    [InlineData(CrateVideoId)]
    public void ADailyVideoOfferCanBeUsedOnceUntilMidnight(int video)
    {
        OpenWindow(video);
        // A button can exist while something still covers it, so the wait also asks for a spot
        // where a tap would reach it.
        player.Game.RunUntil(() => FindVideoButton(video) is { } button && TapHitTest.FindTapPosition(button) is not null);
        // Waits, because players choose only after they have seen the things.
        player.Game.RunFrames(60);
        // The second tap must not count as another use; the stored count below has to be 1.
        player.Game.Tap(FindVideoButton(video)!, times: 2);
        if (video != CrateVideoId)
            player.Game.TakeRewards();
        player.Game.RunFrames(60);
        Assert.Equal(1, DailyDataControl.I.GetData(StrConst.VideoUseCountPrefix + video));

        // The use must already have been saved, since the game is killed and gets no orderly end.
        player.CloseAndRestart(isKilled: true);
        OpenWindow(video);
        player.Game.RunFrames(120);
        Assert.Null(FindVideoButton(video));
        // Goes to 00:05 of the next day. The window is still open, so its button has to return
        // without being opened again.
        Runtime.Current.Device.UtcNow = Time.UtcNow.Date.AddDays(1).AddMinutes(5);
        CountdownControl.I.RefreshTimeScale();
        player.Game.RunUntil(() => FindVideoButton(video) is not null);
        Assert.Empty(player.Game.Errors);
    }

    private static SceneObject? FindVideoButton(int video)
        => Runtime.Current.Scenes.FindComponents<BtnVideo>()
            .FirstOrDefault(button => button.videoID == video && button.SceneObject.ActiveInHierarchy)?.SceneObject;

    private static void OpenWindow(int video)
    {
        switch (video)
        {
            case ChoiceVideoId:
                UIModule.Show<ExploreEventUI>(ExEventDictionary.GetParamList().Find(static row => row is { uiType: 62, Weight: > 0 }));
                break;
            case WheelVideoId:
                UIModule.Show<LuckyDrawUI>();
                break;
            case CrateVideoId:
                // After the restart the slot still holds the box from the first visit, and no
                // other is added.
                if (TreasureBoxControl.I.GetBoxState(0) == TreasureBoxSlotState.Empty)
                    TreasureBoxControl.I.AddTreasureBox(3);
                UIModule.Show<TreasureBoxSpeedUpUI>(0);
                break;
        }
    }
}
