namespace Proj_pavik;

/// <content>Loads the race from the player's saved data, and saves it there.</content>
public sealed partial class RaceShipControl
{
    /// <summary>The beginning of the keys under which the game saves how far the race's window has shown each racer. The racer's index follows.</summary>
    public const string RaceshipPosKey = "RaceshipPos_";

    private const string LastUpdateKey = "sr_Cal";
    private const string RaceNumberKey = "SR_P_T";
    private const string StateKey = "sr_P_S";
    private const string BotKey = "sr_b_i_";
    private const string PointKey = "sr_b_m_";
    private const string RankKey = "sr_b_r_";
    private const string ShipKey = "sr_b_sid_";
    private const int RacerCount = 5;
    private const int ShipsPerKind = 1000;
    private const int DefaultShipIndex = 2;

    private readonly BotInfo_SR[] racers = [.. Enumerable.Range(0, RacerCount).Select(static _ => new BotInfo_SR(null))];
    private int playTime;

    private static PlayDataControl PlayData => PlayDataControl.I;

    /// <summary>Returns the number of the race, from 1 on.</summary>
    public int GetPlayTime() => Math.Max(1, playTime);

    private static void FillPlayerData(BotInfo_SR racer)
    {
        var player = BotRankHelper.GetMyConfig();
        racer.name = player.NPCName;
        racer.flag = BotRankHelper.GetFlagName(player.Flag);
        racer.shipIndex = PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)?.id % ShipsPerKind ?? DefaultShipIndex;
    }

    private static void SaveCalTime() => PlayData.SetData(LastUpdateKey, (int)Now);

    private static int GetPassMinutes() => (int)(Now - PlayData.GetData(LastUpdateKey)) / SecondsPerMinute;

    private void LoadRaceData()
    {
        playTime = PlayData.GetData(RaceNumberKey);
        var saved = (ShipRaceState)PlayData.GetData(StateKey + GetPlayTime());
        state = Enum.IsDefined(saved) ? saved : ShipRaceState.WaitOpen;
        var others = BotRankHelper.GetSomeBotConfig(RacerCount);
        for (var i = 0; i < RacerCount; i++)
        {
            var id = PlayData.GetData(BotKey + i);
            var bot = BotConfigDictionary.Contain(id) ? BotConfigDictionary.GetParam(id) : others.ElementAtOrDefault(i);
            racers[i] = new BotInfo_SR(bot) { Rank = PlayData.GetData(RankKey + i) };
            racers[i].AddPoint(PlayData.GetData(PointKey + i));
            racers[i].shipIndex = PlayData.GetData(ShipKey + i);
        }
    }

    private void SaveRaceData()
    {
        PlayData.SetData(RaceNumberKey, GetPlayTime());
        PlayData.SetData(StateKey + GetPlayTime(), (int)state);
        for (var i = 0; i < racers.Length; i++)
        {
            PlayData.SetData(BotKey + i, racers[i].id);
            PlayData.SetData(PointKey + i, racers[i].point);
            PlayData.SetData(RankKey + i, racers[i].Rank);
            PlayData.SetData(ShipKey + i, racers[i].shipIndex);
        }

        RedDotCtr.I.NotifyAll(RedDotType.RacePrize);
    }

    private void ClearAllRaceData()
    {
        foreach (var countdown in (string[])[ShipRace_Start, ShipRace_CanOpen])
            Countdowns.RemoveCDData(countdown);
        // The state of each race is saved under the race's number. The game only reads the state of the present race, so old states need not be deleted.
        PlayData.SetData(StateKey + GetPlayTime(), (int)ShipRaceState.WaitOpen);
        state = ShipRaceState.WaitOpen;
        lastRank = 0;
        for (var i = 0; i < racers.Length; i++)
        {
            racers[i].point = 0;
            racers[i].Rank = 0;
            PlayData.SetData(RaceshipPosKey + i, 0);
        }
    }
}
