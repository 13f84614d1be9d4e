using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class GrowthTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    public GrowthTests()
    {
        run.Configure();
        ConfigMgr.Instance.Initialize();
        Load<ChapterDictionary, Chapter>();
        Load<MissionDictionary, Mission>();
        Load<JumpUICheckDictionary, JumpUICheck>();
        Load<STRItemDictionary, STRItem>();
        Load<ShipShowDataDictionary, ShipShowData>();
        Load<ShipUpLevelConfigDictionary, ShipUpLevelConfig>();
        Load<PlayerShipDictionary, PlayerShip>();
        Load<PlayerRankUpDictionary, PlayerRankUp>();
        Load<WingmanDictionary, Wingman>();
        Load<WingmanPropertiesDictionary, WingmanProperties>();
        Load<WingmanStarProDictionary, WingmanStarPro>();
        Load<WingmanRankUpDictionary, WingmanRankUp>();
        Load<PilotShowConfigDictionary, PilotShowConfig>();
        Load<PilotLevelConfigDictionary, PilotLevelConfig>();
        Load<PilotStarConfigDictionary, PilotStarConfig>();
        Load<SlotInfoDictionary, SlotInfo>();
        Load<SlotUnockDictionary, SlotUnock>();
        Load<militaryDictionary, military>();
        Load<EquipmentDictionary, Equipment>();
        Load<EquipmentUpInfoDictionary, EquipmentUpInfo>();
        Load<EquipSuitDictionary, EquipSuit>();
        Load<SuitPropDictionary, SuitProp>();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void WhoPlaysOnKeepsUp()
    {
        const int ThreeHours = 180;
        var player = new CampaignPlayer();
        foreach (var mission in Missions())
        {
            var power = player.Power;
            Assert.InRange(power / mission.Recpower, 1, 1.6);
            player.Win(mission, restMinutes: ThreeHours);
            // These bring a ship, which is worth two steps at most.
            if (mission.id % 100 == 10)
                Assert.InRange(player.Power / power, 1, 1.08 * 1.08);
        }
    }

    [Fact]
    public void AllThatAChapterGivesIsNotTwiceWhatItsEndAsksFor()
    {
        var player = new CampaignPlayer();
        foreach (var mission in Missions())
            player.Win(mission, times: 1e9, restMinutes: 1_000_000_000);
        Assert.InRange(player.Power / Missions()[^1].Recpower, 1, 2);
    }

    private static List<Mission> Missions()
        => [.. new[] { 0, 100, 200 }.SelectMany(track => ChapterDictionary.GetParamList()[0].Missions.Select(id => MissionDictionary.GetParam(id + track)!))];

    private static void Load<TLoader, TRow>()
        where TLoader : TableDictionary<TLoader, TRow>, new()
        where TRow : ConfigRow, new()
        => Array.ForEach(Read($"data/l_config1/{typeof(TRow).Name}.txt", typeof(TRow).Name).Split("\r\n", StringSplitOptions.RemoveEmptyEntries), DicSingleton<TLoader>.Instance.TempInit);

    private static string Read(string bundle, string name) => Bundle.Open($"{bundle}.strova3d".ToLowerInvariant())!.Load<TextAsset>(name)!.Text;
}
