using System.Globalization;
using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <content>What the players tell each other while both fly.</content>
public sealed partial class PvpMatchControl
{
    /// <summary>The list that both fly is the one of the player who came into the room last.</summary>
    private List<string> SharedWaves
        => (!IsRobot && myEntityId < enemyEntityId ? EnemyPlayerData : MyPlayerData)?.wavesInfo ?? [];

    /// <summary>The wave that both players meet at that place, from 0; none beyond the last one.</summary>
    public ChildWaveArray? GetChildWaveByIndex(int index) => SharedWaves.ElementAtOrDefault(index) is { } wave ? FindWave(wave) : null;

    /// <param name="wave">Its stage and place in it, perhaps written by somebody else's game.</param>
    private static ChildWaveArray? FindWave(string wave)
        => wave.Split('_') is [var stage, var place] && TryRead(stage, out var id) && TryRead(place, out var index)
            ? StageDictionary.GetNewParam(id)?.enemyTeamIDs.ElementAtOrDefault(index)
            : null;

    private static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    /// <summary>A battle begins, or the opponent was heard.</summary>
    public void ResetNotRecivedMsgCountdown() { }

    /// <summary>A battle begins, or an own report has come back.</summary>
    public void ResetNotSendMsgCountdown() { }

    public void ResetSendInterval() { }

    /// <summary>Reports score and health.</summary>
    public void SendCurInfo() { }

    public void SendFireLvInfo(int level) { }

    public void SendWaveInfo(int wave) { }

    public void SendDieInfo() { }

    public void SendAllWaveEnd() { }

    public void SendEscape() { }

    public void SendEmoji(int emoji) { }

    /// <summary>Disturbs the opponent, also a robot.</summary>
    public void SendInterpere(int interference) { }

    public void AddCurScore(int score) { }

    /// <inheritdoc cref="AddCurScore"/>
    public void SurAddCurScore(int score) { }

    public void UpdateMyPvpScore() { }

    /// <inheritdoc cref="UpdateMyPvpScore"/>
    public void SurUpdateMyPvpScore() { }

    /// <param name="percent">Of the health.</param>
    public void UpdateMyShipHp(float percent) { }

    /// <inheritdoc cref="UpdateMyShipHp"/>
    public void SurUpdateMyShipHp(float percent) { }

    /// <param name="level">Of the weapon, as it is seen.</param>
    public void UpdateMyFireLv(int level) { }

    /// <inheritdoc cref="UpdateMyFireLv"/>
    public void SurUpdateMyFireLv(int level) { }

    /// <param name="wave">From 1.</param>
    public void UpdateMyWave(int wave) { }

    public void UpdateEnemyScore(int score) { }

    /// <inheritdoc cref="UpdateEnemyScore"/>
    public void SurUpdateEnemyScore(int score) { }

    /// <param name="percent">Of the health.</param>
    public void UpdateEnemyShipHp(float percent) { }

    /// <inheritdoc cref="UpdateEnemyShipHp"/>
    public void SurUpdateEnemyShipHp(float percent) { }

    public void UpdateEnemyFireLv(int level) { }

    /// <inheritdoc cref="UpdateEnemyFireLv"/>
    public void SurUpdateEnemyFireLv(int level) { }

    /// <param name="wave">From 1.</param>
    public void UpdateEnemyWave(int wave) { }

    /// <summary>Shows that the opponent has fallen.</summary>
    public void EnemyDeath() { }

    /// <inheritdoc cref="EnemyDeath"/>
    public void SurEnemyDeath() { }

    /// <summary>The opponent has fallen with that score: the match may be decided.</summary>
    public void CheckEnemyDieByScore(int score) { }

    /// <summary>The opponent has fallen, which decides a survival match.</summary>
    public void SendEnemyDie() { }

    public void RoomPlayerClientEventBroMsg(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice) { }

    public void SurRoomPlayerClientEventBroMsg(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice) { }
}
