/*
 * Shows the health notice under different platform answers and checks whether it appears, where it
 * sits and what it says. The UI and the Chinese language are set up first, then each case asks
 * AppUserManager for the notice, closes it and asks again. NoticePanel searches the scene at each
 * use, so it turns null once the notice is gone.
 */
namespace Pavik.Game.Tests;

public sealed class HealthNoticeTests : IDisposable
{
    private const int SimplifiedChinese = 1;

    private readonly GameRun game = GameRun.CreateWithContent();

    public HealthNoticeTests()
    {
        TestUi.Start(game);
        LangModule.GetAPPLangType(LocalELangLibrary.ZH_CN, ELangType.ZH_CN);
    }

    private static RectTransform? NoticePanel => Runtime.Current.Scenes.FindComponent<AntiAddiction>()?.SceneObject.RectTransform;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The notice needs both the Chinese system language and page version 0; changing either one
    /// suppresses it. The age level only changes the wording.
    /// </summary>
    [Theory]
    [InlineData(SimplifiedChinese, 0, 0, true)]
    [InlineData(SimplifiedChinese, 0, 1, true)]
    [InlineData(SimplifiedChinese, 2, 0, false)]
    [InlineData(0, 0, 0, false)]
    public void TheHealthNoticeIsShownOnceToChinesePlayers(int language, int page, int ageLevel, bool isShown)
    {
        (game.Platform.Answers["getSystemLanguage"], game.Platform.Answers["getAppInfoPageVersion"]) = (language, page);
        game.Platform.Answers["getUnderAgeLimitLevelStatic"] = ageLevel;
        AppUserManager.Instance.ShowAntiAddiction(isTop: false, offsetY: -50, "#E5D8CD", "");
        game.RunFrames(60);
        Assert.Equal(isShown, NoticePanel is not null);
        if (NoticePanel is { } notice)
        {
            Assert.Equal((1080, new Vector2(0, -1820)), (notice.Rect.Width, notice.AnchoredPosition));
            var line = notice.GetComponentInChildren<Text>()!;
            // The digit 8 belongs to the text for age level 0 and must not appear for level 1.
            Assert.Equal(ageLevel == 0, line.Content.Contains('8'));
            Assert.True(line.RectTransform.AnchoredPosition.X < -100);
        }

        // The notice comes only once in a run of the program.
        AppUserManager.Instance.CloseAntiAddiction();
        // Closing again, or closing when no notice was ever shown, must do nothing.
        AppUserManager.Instance.CloseAntiAddiction();
        AppUserManager.Instance.ShowAntiAddiction(isTop: false, offsetY: -50, "", "again");
        game.RunFrames();
        Assert.Null(NoticePanel);
    }
}
