using System.Globalization;
using System.Text.Json;

namespace Proj_pavik;

/// <content>Checks the data that the opponent's game sends before they are shown or used, because they may be wrong or faked.</content>
public sealed partial class PvpMatchControl
{
    private const int MatchWaveCount = 20;
    private const int MaxNameLength = 40;
    private const int MaxOpponentValue = 100_000_000;

    /// <summary>The waves that both players fly. They come from the player with the higher number in the room.</summary>
    private List<string> SharedWaves => (!IsRobot && myEntityId < enemyEntityId ? EnemyPlayerData : MyPlayerData)?.wavesInfo ?? [];

    /// <summary>Returns the wave with that index, from 0, which both players fly. Null after the last one.</summary>
    /// <returns>A copy that may be changed.</returns>
    public ChildWaveArray? GetChildWaveByIndex(int index)
        => SharedWaves.ElementAtOrDefault(index) is { } wave && ParseWave(wave) is var (stage, place)
            ? StageDictionary.GetNewParam(stage)?.enemyTeamIDs.ElementAtOrDefault(place)
            : null;

    private static ChildWaveArray? FindWave(string told) => ParseWave(told) is var (stage, place) ? StageDictionary.GetParam(stage)!.enemyTeamIDs[place] : null;

    /// <returns>Null if the data cannot be read.</returns>
    private PvpPlayerData? ParseOpponent(string told)
    {
        if (DeserializeOrNull<PvpPlayerData>(told) is not { } player)
            return null;
        player.nickName = string.Concat(player.nickName.Where(static letter => !char.IsControl(letter)).Take(MaxNameLength));
        player.avatar = PlayerAvatarDictionary.Contain(player.avatar) ? player.avatar : 1;
        player.rankScore = ClampOpponentValue(player.rankScore);
        // All players have at least this attack, so a lower number must be wrong.
        player.BaseAtk = Math.Max(Constants.BaseAtk, ClampOpponentValue(player.BaseAtk));
        player.totalRank = ClampOpponentValue(player.totalRank);
        player.shipIds = [.. player.shipIds.Where(PlayerShipDictionary.Contain).Take(2)];
        if (!AreValidWaves(player.wavesInfo))
        {
            CLog.Warning("The opponent's game sent waves that no match has, so each player fights different waves.");
            player.wavesInfo = MyPlayerData?.wavesInfo ?? [];
        }

        return player;
    }

    // Returns whether the opponent's waves can be real. Together they must take as long as a match, so that nobody sends only the shortest ones.
    private bool AreValidWaves(List<string> told)
    {
        var kind = MatchKind.FromMode(Mode);
        return told.Count == MatchWaveCount
            && told.Index().All(wave => ParseWave(wave.Item) is var (stage, place)
                && ChallengeControl.I.CanBeMatchWave(kind.WaveGroupId, wave.Index, stage, place))
            && CalculateBestPossibleRun(told).DurationSeconds >= MissionDictionary.GetParam(kind.MissionId)?.PassTime;
    }

    private static int ClampOpponentValue(int told) => Math.Clamp(told, 0, MaxOpponentValue);

    /// <returns>The stage and the index of the wave in it; null if there is no such wave.</returns>
    private static (int Stage, int Place)? ParseWave(string told)
        => told?.Split('_') is [var first, var second] && TryParseNumber(first, out var stage) && TryParseNumber(second, out var place)
            && StageDictionary.GetParam(stage)?.enemyTeamIDs.Length > place
            ? (stage, place)
            : null;

    private static bool TryParseNumber(string text, out int number) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    private static T? DeserializeOrNull<T>(string told) where T : class
    {
        try
        {
            return JsonFieldSerializer.Read<T>(told);
        }
        catch (JsonException failure)
        {
            CLog.Warning($"The game ignores a {typeof(T).Name} from the opponent's game, because it cannot be read: {failure.Message}");
            return null;
        }
    }
}
