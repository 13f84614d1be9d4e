/*
 * Checks letters and gift codes with a running service and a simulated player. InitializeAsync
 * starts the service before each test, and each test then creates the player, which DisposeAsync
 * disposes before the service. Two tests play against the service: StartAtHome brings the game to
 * the home screen, and RunUntil then advances it until an answer has had its effect. The third
 * test needs no connection and only compares the shipped letters, their texts and the gift codes
 * with one another.
 */
using System.Text.Json;
using CommonGameModule;
using CommonGameModule.PbClientMsg;
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests how letters and gift codes get from the service to the player.</summary>
public sealed class ServiceMailTests : IAsyncLifetime
{
    private const long WelcomeMailId = 1_000_000_000;

    private TestService service = null!;
    private PlayerRun player = null!;

    private static EmailControl EmailControl => EmailControl.I;

    /// <summary>
    /// Tests change these letters directly to set up a state that the game knows and the service
    /// doesn't yet.
    /// </summary>
    private static OrderedDictionary<long, MailData> KeptMails => TempDataManager.Instance.GetUserMailData();

    public async ValueTask InitializeAsync()
        => service = await TestService.Start(static settings => settings with { ShippedFolder = AppContext.BaseDirectory });

    public async ValueTask DisposeAsync()
    {
        player.Dispose();
        await service.DisposeAsync();
    }

    [Fact]
    public void MailChangesAreSentAgainUntilTheServiceKnowsThem()
    {
        StartAtHome();
        RunUntil(static () => KeptMails.ContainsKey(WelcomeMailId));
        var letter = EmailControl.GetMailById(WelcomeMailId)!;
        Assert.Equal(("Welcome", 3, false), (MailData.GetLocalizedText(letter.title), letter.form, EmailControl.IsAttachmentClaimed(WelcomeMailId)));

        // The game has noted the claim, but the service hasn't heard of it, so another device wouldn't know.
        (letter.state, letter.claim_state) = (1, MailData.ClaimedState);
        // The listener is in place before the request goes out, so that the answer can't be
        // missed.
        var hasHeard = false;
        CommonMsgDispatcher.Listen<SC_SOCIAL_MAIL_ATTACHMENT>(_ => hasHeard = true);
        EmailControl.GetSocialMailList();
        RunUntil(() => hasHeard);
        // Without the kept letters, the claim checked below can only come from the service's list.
        KeptMails.Clear();
        EmailControl.GetSocialMailList();
        RunUntil(static () => KeptMails.ContainsKey(WelcomeMailId));
        Assert.True(EmailControl.IsAttachmentClaimed(WelcomeMailId));

        // The service hasn't heard of the deletion, either. The record keeps the letter until it has.
        KeptMails[WelcomeMailId].deleted = 1;
        EmailControl.GetSocialMailList();
        RunUntil(static () => KeptMails.Count == 0);
        // The record is empty already, so its count can't show when the next list arrives. The
        // test waits for the message itself, and only then does an empty record prove that the
        // service no longer sends the letter.
        var isListed = false;
        CommonMsgDispatcher.Listen<SC_SOCIAL_MAIL_LIST>(_ => isListed = true);
        EmailControl.GetSocialMailList();
        RunUntil(() => isListed);
        Assert.Empty(KeptMails);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ACodeFromALetterIsRedeemedWithTheService()
    {
        StartAtHome();
        NativeBridge.Current = new DesktopBridge();
        var before = UserItemControl.I.GetItemNum(Diamonds);
        FerroxEntry.GetModule<UIModule>().Show<CdkeyUI>();
        // RedeemCode doesn't wait for an answer, so the reward window shows that the code was
        // accepted. The diamonds are compared after this window has gone.
        RedeemCode();
        RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        player.Game.TakeRewards();
        RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        Assert.Equal(before + 20, UserItemControl.I.GetItemNum(Diamonds));

        // The same code a second time must bring the refusal and no reward window. The wait for
        // the text is the check.
        FerroxEntry.GetModule<UIModule>().Show<CdkeyUI>();
        RedeemCode();
        RunUntil(static () => Runtime.Current.Scenes.FindComponents<Text>().Any(static text => text.Content == "You have redeemed this code already"));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void LettersHaveTextsAndNameOnlyValidGiftCodes()
    {
        player = new PlayerRun();
        var mails = ReadShippedFile("Mails.json");
        var letters = mails.GetProperty("sundays").EnumerateArray().Append(mails.GetProperty("welcome")).ToArray();
        var texts = letters
            .SelectMany(static letter => (string[])[letter.GetProperty("title").GetString()!, letter.GetProperty("body").GetString()!])
            .ToArray();
        // A text that equals its key counts as missing.
        Assert.All(texts, static key => Assert.NotEqual(key, LangText.GetText(key)));
        Assert.All(letters, static letter => Assert.NotNull(PilotShowConfigDictionary.GetParam(letter.GetProperty("form").GetInt32())));
        // Letters separate their rewards by a semicolon, gift codes by a vertical bar.
        Assert.All(letters, static letter => Assert.NotEmpty(RewardTextParser.ParseRewards(letter.GetProperty("attachment").GetString()!, ';', "A letter")));

        var codes = ReadShippedFile("GiftCodes.json").EnumerateArray().ToArray();
        Assert.All(codes, static code => Assert.NotEmpty(RewardTextParser.ParseRewards(code.GetProperty("rewards").GetString()!, '|', "A code")));
        foreach (var language in (ELangType[])[ELangType.EN, ELangType.ZH_CN])
        {
            // The code is the first coloured part of a text: "Use <color=red>abc</color>" splits
            // into "Use ", "color=red", "abc" and so on, and index 2 is "abc". Another tag before
            // the colour would shift the index.
            var told = texts.Select(key => FerroxEntry.GetModule<LangModule>().Get(key, language))
                .Where(static text => text.Contains("<color"))
                .Select(static text => text.Split('>', '<')[2]);
            // Both sides are sorted but keep duplicates, so a code that no letter tells, or that
            // two letters tell, fails in this language.
            Assert.Equal(codes.Select(static code => code.GetProperty("code").GetString()).Order(), told.Order());
        }

        Assert.Empty(player.Game.Errors);
    }

    private static JsonElement ReadShippedFile(string name) => JsonElement.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, name)));

    private void StartAtHome()
    {
        player = new PlayerRun(server: service, waits: true);
        player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
    }

    private void RunUntil(Func<bool> condition) => SessionTests.RunUntil(player, condition);

    /// <summary>
    /// Needs a CdkeyUI that the caller has shown already, and returns right after the press. The
    /// caller has to wait for the result.
    /// </summary>
    private void RedeemCode()
    {
        RunUntil(static () => WindowActions.FindWindow<CdkeyUI>() is not null);
        player.Game.RunFrames(30);
        WindowActions.FindWindow<CdkeyUI>()!.Get<InputField>("Input_code").SetSilently("hightide");
        player.Game.Press<CdkeyUI>("btn_claim");
    }
}
