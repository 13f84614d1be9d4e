using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests offers for videos that the tables allow only once a day.</summary>
public sealed class DailyVideoTests : IDisposable
{
    private const int Choice = 4006, Wheel = 5201, Crate = 5401;

    private readonly PlayerRun player = new(DateTime.UtcNow.Date.AddHours(20));

    public DailyVideoTests() => (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 1);

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(Choice)]
    [InlineData(Wheel)]
    [InlineData(Crate)]
    public void ADailyVideoOfferCanBeUsedOnceUntilMidnight(int video)
    {
        Open(video);
        player.Game.FrameUntil(() => Find(video) is { } button && Finger.FindTapPosition(button) is not null);
        // Waits, because players choose only after they have seen the things.
        player.Game.Frame(60);
        player.Game.Tap(Find(video)!, times: 2);
        if (video != Crate)
            player.Game.TakeRewards();
        player.Game.Frame(60);
        Assert.Equal(1, DailyDataControl.I.GetData(StrConst.VideoUseCountPrefix + video));

        player.Return(isKilled: true);
        Open(video);
        player.Game.Frame(120);
        Assert.Null(Find(video));
        Runtime.Current.Device.UtcNow = Time.UtcNow.Date.AddDays(1).AddMinutes(5);
        CountdownControl.I.RefreshTimeScale();
        player.Game.FrameUntil(() => Find(video) is not null);
        Assert.Empty(player.Game.Errors);
    }

    private static SceneObject? Find(int video)
        => Runtime.Current.Scenes.FindComponents<BtnVideo>()
            .FirstOrDefault(button => button.videoID == video && button.SceneObject.ActiveInHierarchy)?.SceneObject;

    private static void Open(int video)
    {
        switch (video)
        {
            case Choice:
                Windows.Show<ExploreEventUI>(ExEventDictionary.GetParamList().Find(static row => row is { uiType: 62, Weight: > 0 }));
                break;
            case Wheel:
                Windows.Show<LuckyDrawUI>();
                break;
            case Crate:
                if (TreasureBoxControl.I.GetBoxState(0) == TreasureBoxState.Empty)
                    TreasureBoxControl.I.AddTreasureBox(3);
                Windows.Show<TreasureBoxSpeedUpUI>(0);
                break;
        }
    }
}
