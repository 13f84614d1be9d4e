using Proj_pavik;
using Proj_pavik.PbClientMsg;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Sends the false messages with which a manipulated game could cheat in a ranked match.</summary>
internal static class MatchCheater
{
    private const int RepetitionCount = 10;
    private const int RankedWaveGroupId = 100;
    private const int WaveCount = 20;

    private static readonly (ClientEventType Kind, string Data)[] ForgedEvents =
    [
        (ClientEventType.WaveInfo, """{"waveIndex":20}"""),
        (ClientEventType.CurScore, """{"curScore":99999999,"curHpPer":100,"isDie":false}"""),
        (ClientEventType.FireLv, """{"fireLv":2147483647}"""),
        (ClientEventType.WaveEnd, ""),
        (ClientEventType.Emoji, """{"value":-1}"""),
        (ClientEventType.Interpere, """{"value":1}"""),
    ];

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    /// <summary>Searches for an opponent with forged data: only bosses as enemies, and an attack that makes them invincible.</summary>
    public static void SearchWithForgedData(string name)
    {
        var told = new PvpPlayerData
        {
            nickName = name, rankScore = int.MaxValue, BaseAtk = 100_000_000, totalRank = int.MaxValue, wavesInfo = [.. Enumerable.Repeat("1005_5", WaveCount)],
        };
        PvpMatchControl.IsWaitMatchRsp = true;
        NetHelperMgr.Send_Match(CreateSearchRequest(RankedMode, told));
        var waves = ChallengeControl.I.PVPModelWaves(RankedWaveGroupId, WaveCount);
        PvpMatchControl.MyPlayerData = new PvpPlayerData { nickName = name, BaseAtk = 1000, wavesInfo = waves };
    }

    public static void SendForgedEvents()
    {
        // Makes the ship invulnerable. Otherwise this game would also report truthfully that the ship is destroyed.
        StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
        for (var i = 0; i < RepetitionCount; i++)
            foreach (var (kind, data) in ForgedEvents)
                NetHelperMgr.Send_Match(new CS_MATCH_ROOM_CLIENT_NTF { Events = { new PlayerClientEventData { Id = (int)kind, Data = data } } });
    }
}
