namespace Proj_pavik;

/// <content>Loads the race from the player's saved data, and saves it there.</content>
public sealed partial class RaceShipControl
{
    /// <summary>The beginning of the keys under which the game saves how far the race's window has shown each racer. The racer's index follows.</summary>
    public const string DisplayedPointKeyPrefix = "RaceshipPos_";

    private const string LastUpdateKey = "sr_Cal";
    private const string RaceNumberKey = "SR_P_T";
    private const string StateKeyPrefix = "sr_P_S";
    private const string BotIdKeyPrefix = "sr_b_i_";
    private const string PointKeyPrefix = "sr_b_m_";
    private const string RankKeyPrefix = "sr_b_r_";
    private const string ShipIndexKeyPrefix = "sr_b_sid_";
    private const int RacerCount = 5;
    private const int ShipIdsPerKind = 1000;
    private const int DefaultShipIndex = 2;

    private readonly BotInfo_SR[] racers = [.. Enumerable.Range(0, RacerCount).Select(static _ => new BotInfo_SR(null))];
    private int playTime;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    /// <summary>Returns the number of the race, from 1 on.</summary>
    public int GetPlayTime() => Math.Max(1, playTime);

    private static void FillPlayerData(BotInfo_SR racer)
    {
        var player = BotRankHelper.GetMyConfig();
        racer.name = player.NPCName;
        racer.flag = BotRankHelper.GetFlagName(player.Flag);
        racer.shipIndex = PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)?.id % ShipIdsPerKind ?? DefaultShipIndex;
    }

    private static void SaveCalTime() => PlayDataControl.SetData(LastUpdateKey, (int)NowSeconds);

    private static int GetPassMinutes() => (int)(NowSeconds - PlayDataControl.GetData(LastUpdateKey)) / SecondsPerMinute;

    private void LoadRaceData()
    {
        playTime = PlayDataControl.GetData(RaceNumberKey);
        var saved = (ShipRaceState)PlayDataControl.GetData(StateKeyPrefix + GetPlayTime());
        state = Enum.IsDefined(saved) ? saved : ShipRaceState.WaitOpen;
        var others = BotRankHelper.GetSomeBotConfig(RacerCount);
        for (var i = 0; i < RacerCount; i++)
        {
            var id = PlayDataControl.GetData(BotIdKeyPrefix + i);
            var bot = BotConfigDictionary.Contain(id) ? BotConfigDictionary.GetParam(id) : others.ElementAtOrDefault(i);
            racers[i] = new BotInfo_SR(bot) { Rank = PlayDataControl.GetData(RankKeyPrefix + i) };
            racers[i].AddPoint(PlayDataControl.GetData(PointKeyPrefix + i));
            racers[i].shipIndex = PlayDataControl.GetData(ShipIndexKeyPrefix + i);
        }
    }

    private void SaveRaceData()
    {
        PlayDataControl.SetData(RaceNumberKey, GetPlayTime());
        PlayDataControl.SetData(StateKeyPrefix + GetPlayTime(), (int)state);
        for (var i = 0; i < racers.Length; i++)
        {
            PlayDataControl.SetData(BotIdKeyPrefix + i, racers[i].id);
            PlayDataControl.SetData(PointKeyPrefix + i, racers[i].point);
            PlayDataControl.SetData(RankKeyPrefix + i, racers[i].Rank);
            PlayDataControl.SetData(ShipIndexKeyPrefix + i, racers[i].shipIndex);
        }

        RedDotCtr.I.NotifyAll(RedDotType.RacePrize);
    }

    private void ClearAllRaceData()
    {
        foreach (var countdown in (string[])[ShipRace_Start, ShipRace_CanOpen])
            CountdownControl.RemoveCDData(countdown);
        // The state of each race is saved under the race's number. The game only reads the state of the present race, so old states need not be deleted.
        PlayDataControl.SetData(StateKeyPrefix + GetPlayTime(), (int)ShipRaceState.WaitOpen);
        state = ShipRaceState.WaitOpen;
        lastRank = 0;
        for (var i = 0; i < racers.Length; i++)
        {
            racers[i].point = 0;
            racers[i].Rank = 0;
            PlayDataControl.SetData(DisplayedPointKeyPrefix + i, 0);
        }
    }
}
