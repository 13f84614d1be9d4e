using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class ExploreExamples : WindowExamples
{
    private const int Smuggler = 99001;
    private const int Tea = 99002;
    private const int Yes = 99001;
    private const int No = 99002;
    private const string Gold = "1001";

    protected override IEnumerable<WindowExample> All =>
    [
        Meet(11, Tea, []),
        Meet(11, Smuggler, [], option1: 0),
        Meet(12, 0, []),
        Meet(13, Tea, [$"{Smuggler}", "0", "1", "1"]),
        Meet(13, Tea, [$"{Smuggler}", "1", "1", "1"]),
        Meet(14, Tea, ["1", "1", "1005", "3", "1", "1"], player: New),
        Meet(14, Tea, ["1", "1", "1005", "3", "1", "1"], player: Owner),
        Meet(15, 0, ["1", "1", "1"]),
        Meet(21, Smuggler, ["1", Gold, "2000", "1200"]),
        Meet(22, Smuggler, ["1", Gold, "2000", "5000", "1200", "", ""]),
        Meet(23, Smuggler, ["1", Gold, "2000"], player: New),
        Meet(27, Tea, ["0", "Saltglass, third pier", "1", "1"]),
        Meet(27, Tea, ["1", "Saltglass, third pier", "1", "1"]),
        Meet(31, Tea, []),
        Meet(51, Smuggler, ["1001", "Bosses/Dredger", "0", "1", "1006", "40", "1", "5", "1006", "25"]),
        Meet(61, Tea, ["99"]),
        Meet(62, Tea, ["1", "1", "1"]),
    ];

    private static WindowExample Meet(int uiType, int npc, string[] extraInfo, int option1 = Yes, KnownPlayer? player = null)
        => For<ExploreEventUI>(
            player ?? Midway,
            [new ExEvent { id = 99000, uiType = uiType, npcID = npc, Des = "QuitTips_Text", option1 = option1, option2 = uiType == 11 && option1 > 0 ? No : 0, extrainfo = extraInfo }],
            given: PutRows,
            frames: 60);

    private static void PutRows()
    {
        ExNPCDictionary.Instance.TempInit($$"""{"id":{{Smuggler}},"npcName":"Explore_Bargain","npcGroup":2,"npcFilePath":"People/Smuggler"}""");
        ExNPCDictionary.Instance.TempInit($$"""{"id":{{Tea}},"npcName":"Explore_Buy","npcGroup":3,"npcFilePath":"People/BackFromTheHush"}""");
        EventOptionDictionary.Instance.TempInit($$"""{"id":{{Yes}},"Des":"Explore_Accept","action":[{"Key":12,"values":[]}]}""");
        EventOptionDictionary.Instance.TempInit($$"""{"id":{{No}},"Des":"Explore_FlyOn","action":[{"Key":12,"values":[]}]}""");
        ExploreCDRewardDictionary.Instance.TempInit("""{"id":99001,"groupid":99,"cdTime":5400,"rewards":[1,1]}""");
        for (var place = 1; place <= 6; place++)
            ExploreShopDictionary.Instance.TempInit($$"""{"id":{{99000 + place}},"sTRItemID":{{1001 + (place % 2 * 4)}},"goodsNum":{{place * 5}},"goodsWeight":1,"goodsPrice":{{place * 100}},"goodsType":{{place}},"purchaseType":1006,"minVideo":0}""");
    }
}
