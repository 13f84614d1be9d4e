/*
 * Reads the tables of error texts and kick reasons as the game does, and checks that known numbers
 * have a text, unknown ones have a fallback, and the reasons match their enum.
 */
using CommonGameModule;
using CommonGameModule.PbCommonDef;

namespace Pavik.Game.Tests;

public sealed class ServerRefusalTests
{
    [Fact]
    public void ServerErrorsAndKickReasonsHaveTexts()
    {
        using var player = new PlayerRun();
        var errors = new Dictionary<object, MsgErrorConfig>();
        // The keys are boxed ints, which is why they are unboxed as int before the cast to the
        // enum.
        var reasons = new Dictionary<object, KickOutConfig>();
        ConfigRead.readConfigByEngineJson(errors);
        ConfigRead.readConfigByEngineJson(reasons);

        Assert.Equal("This name is already taken.", MsgErrorConfig.GetText((int)errcode.NickDuplicate, errors));
        // A number without an entry must still give something to show: here the bare number, below
        // a short phrase with it.
        Assert.Equal("1234", MsgErrorConfig.GetText(1234, errors));
        Assert.Equal("kickout, reason:1234", KickOutConfig.GetText(1234, reasons));
        // An unstable network doesn't end the session, so this reason needs no text.
        Assert.Equal(
            Enum.GetValues<PbeKickReason>().Except([PbeKickReason.KickreasonUnstableNetwork]),
            reasons.Keys.Select(static id => (PbeKickReason)(int)id));
        Assert.Equal(AppBuildVersion.m_AppBuildTestApkVer, AppSetting.appBuildTestApkVer);
    }
}
