/*
 * Checks the aids for developers: the pause key, the guest's device id and the login under a new
 * account name. The pause test hooks TesrC into UpdateManager, so each played frame lets it look
 * at the keys.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class DeveloperAidTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheKeyPStopsTheGameForDevelopersWhoAreNotTyping()
    {
        UpdateManager.AddHandle(static () => TesrC.I.Updata(0, 0));
        Assert.Equal(0, GetTimeScaleAfterPauseKey());
        Assert.Equal(1, GetTimeScaleAfterPauseKey());

        var canvas = new TestCanvas(game);
        var field = canvas.AddElement("name", 100).AddComponent<InputField>();
        EventSystem.Current!.Select(field.SceneObject);
        // While an input field is selected, P is typed text and the scale stays 1.
        Assert.Equal(1, GetTimeScaleAfterPauseKey());
        canvas.Root.GetComponent<EventSystem>()!.Select(null);
        // The field is no longer selected, so only this setting can now keep the key from working.
        AppSetting.IsVersionPackage = true;
        Assert.Equal(1, GetTimeScaleAfterPauseKey());
    }

    [Fact]
    public void AGuestsDeviceIdIsRememberedAndNotLogged()
    {
        game.Platform.Answers["getDeviceId"] = "secret-device";
        Assert.Equal("secret-device", RiRodiDoruRadudu.Instance.GetUserInfo());
        game.Platform.Answers["getDeviceId"] = "another";
        // The first answer is kept, so a changed platform answer has no effect.
        Assert.Equal("secret-device", RiRodiDoruRadudu.Instance.GetUserInfo());
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("secret-device"));
    }

    [Fact]
    public void ADeveloperLogsInAsSomebodyNew()
    {
        var switches = RiRodiDoruRadudu.Instance;
        switches.UseAccountName = true;
        switches.ResetUserName1();
        Assert.InRange(int.Parse(switches.UserAccountName), 1_000_000, 9_999_999);
        // Compared before the next frame runs, because that frame switches UseAccountName off
        // again.
        Assert.Equal((switches.UserAccountName, switches.UserAccountName), (switches.GetUserInfo(), switches.GetComponent<LoginTest>()!.DeviceId));
        game.RunFrames();
        Assert.False(switches.UseAccountName);
        Assert.NotNull(switches.InputOverride);
    }

    private float GetTimeScaleAfterPauseKey()
    {
        // Press and release are sent in one frame, so the next call counts as a new press.
        game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "P"), new InputEvent(InputKind.KeyUp, Text: "P"));
        return Time.Scale;
    }
}
