/*
 * Supplies sample screens of the pilot draw page, its purchase and rule windows, and the lucky
 * wheel. Given steps record earlier draws, used free draws or watched videos, so that the buttons
 * appear in their different states. Two examples start a draw in the open window and let frames
 * pass, to show it under way.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PrizeDrawExamples : WindowExamples
{
    private const int LetterItemId = 3004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ShopUI>(Midway, [SelectType.Pilot]),
        For<ShopUI>(Midway, [SelectType.Pilot], static () => PilotControl.I.RecordFreeDrawUse()),
        For<ShopUI>(Midway, [SelectType.Pilot], static () =>
        {
            // Uses up the free draw first, so that the letters added next matter for the page.
            PilotControl.I.RecordFreeDrawUse();
            UserItemControl.I.OnlyAddItem(LetterItemId, 4);
        }),
        For<ShopUI>(MaxedOut, [SelectType.Pilot], static () =>
        {
            PilotControl.I.RecordFreeDrawUse();
            // Makes 37 draws in advance, so the page shows a player with a draw history.
            UniversalDrawControl.I.DrawRewards(UniversalDrawType.Activity_Pilot, 37);
        }),
        For<ShopUI>(MaxedOut, [SelectType.Pilot], then: DrawTenTimes, frames: 75),
        For<BuyTipUI>(MaxedOut, [LetterItemId, null, 1, 6]),
        For<RuleUI>(MaxedOut, [LetterItemId]),
        For<LuckyDrawUI>(Beginner),
        For<LuckyDrawUI>(Midway, given: static () => LuckyDrawControl.I.AddDailyCostCount(12)),
        For<LuckyDrawUI>(Midway, given: static () => MarkVideoRewardTaken(5201)),
        For<LuckyDrawUI>(MaxedOut, then: static wheel => wheel.Get<Button>("Btn_Free").Clicked.Invoke(), frames: 80),
    ];

    /// <summary>
    /// Searches all buttons below the window by name and takes the first called Ten; if there is
    /// none, First throws. The click event is invoked directly.
    /// </summary>
    private static void DrawTenTimes(ShopUI shop)
        => shop.gameObject.GetComponentsInChildren<Button>().First(static button => button.Name == "Ten").Clicked.Invoke();
}
