using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The messages between the games of both players during a match.</content>
public sealed partial class PvpMatchControl
{
    private const int MaxFireLevel = 10;
    private const int MaxAbsenceSeconds = 10;

    private bool isDisconnectReported;

    /// <summary>The time at which the player left the game's window during a match; 0 while the player is there.</summary>
    private long enterBackGroundTime;
    private long goForGroundTime;

    private static float MessageTimeoutSeconds => Constants.PvpUpdateInterval * Constants.PvpDisconnectRoundCount;

    private static int WaveIndex => StageConstData.GetStageData(StrConst.CurrentWaveIndex);

    /// <summary>Called when a battle begins, and whenever a message shows that the opponent is still connected.</summary>
    public void ResetNotRecivedMsgCountdown() => NotRecivedMsgCountdown = MessageTimeoutSeconds;

    /// <summary>Called when a battle begins, and when the player's own report has come back from the service.</summary>
    public void ResetNotSendMsgCountdown() => NotSendMsgCountdown = MessageTimeoutSeconds;

    public void ResetSendInterval() => PvpSendInterval = Constants.PvpUpdateInterval;

    /// <summary>Sends the player's score and health to the opponent.</summary>
    public void SendCurInfo()
    {
        ResetSendInterval();
        if (IsRobot)
            return;
        if (!IsConnect)
        {
            if (!isDisconnectReported)
                ShowTips();
            isDisconnectReported = true;
            State = PLayerStateEnum.OutRoom;
            CLog.Warning("SendCurInfo Fail!!!!!!!!!!!!!!!!");
            return;
        }

        var ship = StageDataManager.RuntimePlayer;
        var info = new PvpPlayerInfo
        {
            curScore = ClampScoreToWave(CurScore, WaveIndex),
            curHpPer = ship?.GetHPPer() ?? 0,
            isDie = IsShipLost,
        };
        SendClientEvent(ClientEventType.CurScore, info);
        CLog.Warning($"SendCurInfo:curScore:{CurScore},curHpPer:{info.curHpPer}");
    }

    public void SendFireLvInfo(int level) => SendClientEvent(ClientEventType.FireLv, new PvpPlayerFireLv { fireLv = level });

    public void SendWaveInfo(int wave) => SendClientEvent(ClientEventType.WaveInfo, new PvpPlayerWaveInfo { waveIndex = wave });

    public void SendDieInfo()
    {
        if (!IsRobot)
            SendClientEvent(ClientEventType.DieInfo, new PvpPlayerDieInfo { curScore = ClampScoreToWave(CurScore, WaveIndex) });
    }

    public void SendAllWaveEnd()
    {
        if (!IsRobot)
            SendClientEvent(ClientEventType.WaveEnd);
    }

    public void SendEscape()
    {
        if (!IsRobot)
            SendClientEvent(ClientEventType.Escape);
    }

    public void SendEmoji(int emoji)
    {
        if (!IsRobot)
            SendClientEvent(ClientEventType.Emoji, new PvpIntValue { value = emoji });
    }

    /// <summary>Disturbs the opponent with the trick that the player has chosen.</summary>
    public void SendInterpere(int interference)
    {
        if (IsRobot)
            Model20Control.I.CheckPlayerInterpere();
        else
            SendClientEvent(ClientEventType.Interpere, new PvpIntValue { value = interference });
        TriggerEventListener(EventEnum.UseInterpereProp);
    }

    public void AddCurScore(int score) => AddScoreAndEndIfDecided(score, mustLead: true);

    /// <inheritdoc cref="AddCurScore"/>
    public void SurAddCurScore(int score) => AddScoreAndEndIfDecided(score, mustLead: false);

    public void UpdateMyPvpScore() => MatchInfoUI?.UpdateMyScore(CurScore);

    /// <inheritdoc cref="UpdateMyPvpScore"/>
    public void SurUpdateMyPvpScore() => SurPvpMatchInfoUI?.UpdateMyScore(CurScore);

    /// <param name="percent">The health that the player's ship has left, in percent.</param>
    public void UpdateMyShipHp(float percent) => ShowMyHealth(MatchInfoUI, percent);

    /// <inheritdoc cref="UpdateMyShipHp"/>
    public void SurUpdateMyShipHp(float percent) => ShowMyHealth(SurPvpMatchInfoUI, percent);

    /// <param name="level">The weapon level, as the ship shows it.</param>
    public void UpdateMyFireLv(int level) => SendAndShowMyFireLevel(MatchInfoUI, level);

    /// <inheritdoc cref="UpdateMyFireLv"/>
    public void SurUpdateMyFireLv(int level) => SendAndShowMyFireLevel(SurPvpMatchInfoUI, level);

    /// <param name="wave">The number of the wave, from 1.</param>
    public void UpdateMyWave(int wave)
    {
        if (!IsRobot)
            SendWaveInfo(wave);
        MatchInfoUI?.UpdateMyWave(wave);
    }

    public void UpdateEnemyScore(int score)
    {
        EnemyScore = score;
        MatchInfoUI?.UpdateEnemyScore(score);
    }

    /// <inheritdoc cref="UpdateEnemyScore"/>
    public void SurUpdateEnemyScore(int score)
    {
        EnemyScore = score;
        SurPvpMatchInfoUI?.UpdateEnemyScore(score);
    }

    /// <param name="percent">The health that the opponent's ship has left, in percent.</param>
    public void UpdateEnemyShipHp(float percent) => MatchInfoUI?.UpdateEnemyShipHp(percent);

    /// <inheritdoc cref="UpdateEnemyShipHp"/>
    public void SurUpdateEnemyShipHp(float percent) => SurPvpMatchInfoUI?.UpdateEnemyShipHp(percent);

    public void UpdateEnemyFireLv(int level)
    {
        EnemyFireLv = level;
        MatchInfoUI?.UpdateEnemyFireLv(level);
    }

    /// <inheritdoc cref="UpdateEnemyFireLv"/>
    public void SurUpdateEnemyFireLv(int level)
    {
        EnemyFireLv = level;
        SurPvpMatchInfoUI?.UpdateEnemyFireLv(level);
    }

    /// <param name="wave">The number of the wave, from 1.</param>
    public void UpdateEnemyWave(int wave)
    {
        EnemyWave = wave;
        MatchInfoUI?.UpdateEnemyWave(wave);
    }

    /// <summary>Shows that the opponent's ship is lost.</summary>
    public void EnemyDeath() => MatchInfoUI?.Death_Right(0);

    /// <inheritdoc cref="EnemyDeath"/>
    public void SurEnemyDeath() => SurPvpMatchInfoUI?.Death_Right(0);

    /// <summary>Called when the opponent's ship is lost with that score: this may decide the match.</summary>
    public void CheckEnemyDieByScore(int score)
    {
        // Otherwise the match goes on, because the player can still reach that score, even with a ship that is destroyed and about to come back.
        if (IsShipLost || CurScore > score)
            SendEnemyDie();
    }

    /// <summary>Reports that the opponent's ship is lost, which decides the match.</summary>
    public void SendEnemyDie() => MsgDispatcher.SendMessage(MyGlobalEventType.PvpEnemyDie);

    /// <returns>The text that says how the match has ended, because the scores alone may not explain the result.</returns>
    public string GetEndReasonKey() => (EnemyDie, IsShipLost) switch
    {
        _ when IsTie => "Pvp_Even",
        _ when HasOpponentGivenUp => "Pvp_EndLeft",
        _ when CurScore < 0 => "Pvp_EndAway",
        _ when WaveEndMy => "Pvp_EndWaves",
        _ when WaveEndEnemy => "Pvp_EndRivalWaves",
        (true, _) when Mode == SurvivalMode => "SurFall_Rival",
        (_, true) when Mode == SurvivalMode => "SurFall_Own",
        (false, false) => "Pvp_EndTime",
        _ when StageConstData.EndWave => "Pvp_EndTime",
        (true, true) => "Pvp_EndFallen",
        (true, _) => "Pvp_EndRivalFallen",
        _ => "Pvp_EndOwnFallen",
    };

    public void RoomPlayerClientEventBroMsg(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice) => OnClientEvents(notice, isSurvival: false);

    public void SurRoomPlayerClientEventBroMsg(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice) => OnClientEvents(notice, isSurvival: true);

    /// <summary>Limits a score to what a player can have reached in that wave.</summary>
    private static int ClampScoreToWave(int score, int wave)
        => StageConstData.ScoreLimit is { } limits && wave >= 0 && wave < limits.Length ? Math.Min(score, limits[wave]) : score;

    private void SendClientEvent(ClientEventType happened, object? data = null)
    {
        if (IsConnect)
            NetHelperMgr.Send_Match(new CS_MATCH_ROOM_CLIENT_NTF
            {
                Events = { new PlayerClientEventData { Id = (int)happened, Data = data is null ? "" : JsonFieldSerializer.Write(data) } },
            });
    }

    private void AddScoreAndEndIfDecided(int score, bool mustLead)
    {
        CurScore += score;
        if (mustLead)
            UpdateMyPvpScore();
        else
            SurUpdateMyPvpScore();
        // The result is certain once the opponent's ship is lost; in a ranked match, the player must also have the higher score.
        if (!EnemyDie || (mustLead && CurScore <= EnemyScore))
            return;
        SendCurInfo();
        RaiseAllWavesEnd();
    }

    private static void RaiseAllWavesEnd() => MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);

    private static void ShowMyHealth(MatchPlayersUI? info, float percent)
    {
        CLog.Warning("my shipHp:", percent);
        info?.UpdateMyShipHp(percent);
        info?.Death_Left(percent);
    }

    private void SendAndShowMyFireLevel(MatchPlayersUI? info, int level)
    {
        if (level <= MaxFireLevel && !IsRobot)
            SendFireLvInfo(level);
        info?.UpdateMyFireLv(level);
    }

    private void OnClientEvents(SC_ROOM_PLAYER_CLIENT_EVENT_NTF notice, bool isSurvival)
    {
        foreach (var packet in notice.EventPacketDatas)
        {
            // Once a robot has replaced the opponent, late messages from the opponent are ignored.
            if (!IsOnGaming || IsRobot)
                return;
            if (packet.EventDatas.FirstOrDefault() is not { } first)
                continue;
            // In survival, only score reports count as a sign that a player is still connected.
            var isSign = !isSurvival || first.Id == (int)ClientEventType.CurScore;
            if (packet.EntitiyId == myEntityId)
            {
                if (isSign)
                    ResetNotSendMsgCountdown();
                continue;
            }

            if (isSign)
                ResetNotRecivedMsgCountdown();
            foreach (var told in packet.EventDatas.Take(isSurvival ? 1 : packet.EventDatas.Count))
                OnClientEvent((ClientEventType)told.Id, told.Data, isSurvival);
        }
    }

    private void OnClientEvent(ClientEventType happened, string data, bool isSurvival)
    {
        switch (happened)
        {
            case ClientEventType.CurScore when DeserializeOrNull<PvpPlayerInfo>(data) is { } info:
                OnOpponentScoreReceived(info, isSurvival);
                break;
            case ClientEventType.FireLv when DeserializeOrNull<PvpPlayerFireLv>(data) is { fireLv: >= 1 and <= MaxFireLevel and var level }:
                if (isSurvival)
                    SurUpdateEnemyFireLv(level);
                else
                    UpdateEnemyFireLv(level);
                break;
            case ClientEventType.WaveInfo when !isSurvival
                && DeserializeOrNull<PvpPlayerWaveInfo>(data) is { waveIndex: >= 1 and <= MatchWaveCount and var wave }:
                UpdateEnemyWave(Math.Min(wave, MaxFinishedWaves + 1));
                break;
            case ClientEventType.DieInfo when DeserializeOrNull<PvpPlayerDieInfo>(data) is { } end:
                var last = ClampOpponentScore(end.curScore);
                ShowEnemyDead(isSurvival, last);
                OnOpponentDeath(isSurvival, last);
                break;
            case ClientEventType.WaveEnd when MaxFinishedWaves >= MatchWaveCount:
                WaveEndEnemy = true;
                RaiseAllWavesEnd();
                break;
            case ClientEventType.Escape:
                ShowEnemyDead(isSurvival, EnemyScore);
                EnemyScore = 0;
                HasOpponentGivenUp = true;
                RaiseAllWavesEnd();
                break;
            case ClientEventType.Emoji when isSurvival && DeserializeOrNull<PvpIntValue>(data) is { value: var emoji }:
                ShowEnemyEmoji(emoji);
                break;
            case ClientEventType.Interpere when isSurvival && DeserializeOrNull<PvpIntValue>(data) is { value: var interference } && TryAcceptTrick():
                ShowEnemyInterpere(interference);
                break;
        }
    }

    private void OnOpponentScoreReceived(PvpPlayerInfo info, bool isSurvival)
    {
        enemyHpPercent = Math.Clamp(info.curHpPer, 0, FullHealthPercent);
        var score = ClampOpponentScore(info.curScore);
        if (isSurvival)
            SurUpdateEnemyScore(score);
        else
            UpdateEnemyScore(score);
        var shown = GetPlayersUI(isSurvival);
        shown?.UpdateEnemyShipHp(enemyHpPercent);
        shown?.Death_Right(enemyHpPercent);
        if (info.isDie)
            OnOpponentDeath(isSurvival, score);
    }

    private void OnOpponentDeath(bool isSurvival, int score)
    {
        EnemyDie = true;
        if (isSurvival)
            SendEnemyDie();
        else
            CheckEnemyDieByScore(score);
    }

    private void ShowEnemyDead(bool isSurvival, int score)
    {
        var shown = GetPlayersUI(isSurvival);
        shown?.UpdateEnemyScore(score);
        shown?.UpdateEnemyShipHp(0);
        shown?.Death_Right(0);
    }

    private MatchPlayersUI? GetPlayersUI(bool isSurvival) => isSurvival ? SurPvpMatchInfoUI : MatchInfoUI;

    /// <summary>Ends the match of a player who was away for too long.</summary>
    private void GamePause(bool isPaused)
    {
        var now = DateTools.GetUTCNow().ToTimestampLong_Local();
        var left = enterBackGroundTime;
        enterBackGroundTime = isPaused && IsOnGaming ? now : 0;
        if (!IsOnGaming)
            return;
        if (isPaused)
        {
            CLog.Warning($"pvp, _enterBackGroundTime:{now}");
            return;
        }

        goForGroundTime = now;
        CLog.Warning($"pvp, _goForGroundTime:{now}");
        if (left == 0 || goForGroundTime - left < MaxAbsenceSeconds)
            return;
        ShowTips();
        CLog.Warning("GamePause 超过10s -> OnAllWaveEnd");
        ShowMyHealth(GetPlayersUI(Mode == SurvivalMode), 0);
        CurScore = -1;
        RaiseAllWavesEnd();
    }
}
