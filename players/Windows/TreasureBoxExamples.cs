using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class TreasureBoxExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<TreasureBoxUI>(New),
        For<TreasureBoxUI>(Midway, given: static () => AddBoxes(1)),
        For<TreasureBoxUI>(Owner, given: static () => AddBoxes(1, 2, 3, 1, 3, 2)),
        For<TreasureBoxAddUI>(New),
        For<TreasureBoxAddUI>(Owner, given: static () => UserItemControl.I.OnlyAddItem(TreasureBoxControl.GetBoxItemId(1), 3)),
        For<TreasureBoxSpeedUpUI>(New, [0], static () => AddBoxes(1)),
        For<TreasureBoxSpeedUpUI>(Owner, [0], static () => AddBoxes(3)),
        For<TreasureBoxSpeedUpUI>(Midway, [0], static () =>
        {
            AddBoxes(3);
            MarkVideoRewardTaken(5401);
        }),
    ];

    // Puts crates into places. Every second crate is open already.
    private static void AddBoxes(params int[] boxes)
    {
        TreasureBoxControl.I.CheckMilitaryRank();
        foreach (var box in boxes)
        {
            var trench = TreasureBoxControl.I.AddTreasureBox(box);
            if (trench < TreasureBoxControl.NoTrench && trench % 2 == 1)
                TreasureBoxControl.I.UnlockTresureBox(trench);
        }
    }
}
