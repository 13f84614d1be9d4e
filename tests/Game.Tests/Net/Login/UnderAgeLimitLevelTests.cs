/*
 * Checks that the age button shows the picture for the platform's age level or hides, and that it
 * opens the platform's alert just when shown.
 */
using CommonGameModule.Login;

namespace Pavik.Game.Tests;

public sealed class UnderAgeLimitLevelTests
{
    [Theory]
    [InlineData(8, 1, "0")]
    [InlineData(12, 1, "1")]
    [InlineData(16, 1, "2")]
    [InlineData(0, 1, "hidden")]
    [InlineData(16, 2, "hidden")]
    public void TheButtonShowsTheAgeWhereTheLawAsksForIt(int level, int page, string shown)
    {
        using var run = new GameRun();
        (run.Platform.Answers["getUnderAgeLimitLevelStatic"], run.Platform.Answers["getAppInfoPageVersion"]) = (level, page);
        var button = new SceneObject("age", hasRect: true);
        var image = button.AddComponent<Image>();
        var notice = new SceneObject("notice").AddComponent<UnderAgeLimitLevel>();
        notice.m_button = button.AddComponent<Button>();
        // Three distinct sprites, so the index of the one shown identifies the level: 8 gives 0,
        // 12 gives 1 and 16 gives 2.
        notice.imgs = [.. Enumerable.Range(0, 3).Select(static _ => new Sprite(new Texture("", 1, 1), default))];
        run.RunFrames(2);
        Assert.Equal(shown, button.ActiveSelf ? $"{Array.IndexOf(notice.imgs, image.Sprite)}" : "hidden");
        notice.m_button.OnSubmit();
        Assert.Equal(button.ActiveSelf, run.Platform.Calls.Contains("showEligibleAgeAlertStatic()"));
    }
}
