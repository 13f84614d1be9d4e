using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

public sealed class ItemExamples : WindowExamples
{
    private const int Gold = 1001;
    private const int Diamond = 1002;
    private const int Ticket = 1004;
    private const int KestrelPlans = 5002;
    private const int AnvilPlans = 5004;
    private const int Anvil = 60004;
    private const int OldBell = 70004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ItemDetalUI>(New, [Ticket]),
        For<ItemDetalUI>(Owner, [Anvil]),
        For<ItemDetalUI>(Owner, [OldBell]),
        For<LackingItemUI>(New, [Diamond]),
        For<LackingItemUI>(New, [Gold]),
        For<LackingItemUI>(New, [KestrelPlans], WinStars),
        For<LackingItemUI>(Owner, [AnvilPlans]),
        For<LackingItemUI>(Owner, [AnvilPlans], static () => GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish)),
        For<ShortagesUI>(New, [Gold]),
        For<ShortagesUI>(Midway, [AnvilPlans]),
    ];

    private static void WinStars()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is >= 1001 and <= 1005))
            Career.Win(mission, stars: 2);
    }
}
