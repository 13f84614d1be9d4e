/*
 * Supplies sample screens of the treasure boxes: the places, adding a box and speeding one up.
 * AddBoxes fills the places through the control before a window opens, and the speed-up windows
 * get the number 0 as their argument.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class TreasureBoxExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<TreasureBoxUI>(Beginner),
        For<TreasureBoxUI>(Midway, given: static () => AddBoxes(1)),
        For<TreasureBoxUI>(MaxedOut, given: static () => AddBoxes(1, 2, 3, 1, 3, 2)),
        For<TreasureBoxAddUI>(Beginner),
        For<TreasureBoxAddUI>(MaxedOut, given: static () => UserItemControl.I.OnlyAddItem(TreasureBoxControl.GetBoxItemId(1), 3)),
        For<TreasureBoxSpeedUpUI>(Beginner, [0], static () => AddBoxes(1)),
        For<TreasureBoxSpeedUpUI>(MaxedOut, [0], static () => AddBoxes(3)),
        For<TreasureBoxSpeedUpUI>(Midway, [0], static () =>
        {
            AddBoxes(3);
            MarkVideoRewardTaken(5401);
        }),
    ];

    // Puts crates into places. Every second crate is open already.
    private static void AddBoxes(params int[] boxes)
    {
        // The rank is checked before the first box is added.
        TreasureBoxControl.I.CheckMilitaryRank();
        foreach (var box in boxes)
        {
            var trench = TreasureBoxControl.I.AddTreasureBox(box);
            // A result of NoTrench or more means that no place was found, and such a box is
            // skipped. Otherwise odd places are unlocked: of places 0 to 3, these are 1 and 3.
            if (trench < TreasureBoxControl.NoTrench && trench % 2 == 1)
                TreasureBoxControl.I.UnlockTresureBox(trench);
        }
    }
}
