/*
 * Lists the windows in which equipment is leveled up, broken through, fed, merged and taken apart.
 * Preparations write slot levels to SetDataManager and add materials through UserItemControl, then
 * the window opens on a slot or piece. Arguments that depend on the player's equipment start as
 * null and are filled in by the given step, in the same array that was handed to For. Press
 * effects are shown by a coroutine on the window that waits before it presses the button.
 */
using System.Collections;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class EquipmentGrowthExamples : WindowExamples
{
    /// <summary>
    /// Slots count from 0 but parts from 1, so code that searches the equipment table for guns uses
    /// GunSlot + 1.
    /// </summary>
    private const int GunSlot = 0;
    private const int CharmSlot = 7;
    /// <summary>
    /// Used both for the wait before the press and for the length of the example, so the two stay
    /// in step if it changes.
    /// </summary>
    private const int FramesToOpen = 40;
    private const int PartsItemId = 2003;
    private const int SealsItemId = 2004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<EquipmentUI>(Midway, [true], PrepareLevelUp, frames: 60),
        For<EquipmentUI>(MaxedOut, then: static window => window.Get<Button>("btn_decompose").OnSubmit(), frames: 60),
        For<EquipUpLevelUI>(Beginner, [GunSlot]),
        .. CreatePressExamples<EquipUpLevelUI>(GunSlot, PrepareLevelUp, "btn_upLevel"),
        For<EquipUpLevelUI>(MaxedOut, [CharmSlot]),
        For<EquipUpStepUI>(Beginner, [GunSlot], static () => PrepareBreakthrough(GunSlot)),
        .. CreatePressExamples<EquipUpStepUI>(CharmSlot, static () => PrepareBreakthrough(CharmSlot), "btn_upStep"),
        For<EarlyUnLockTipUI>(Beginner, [5]),
        For<EquipSuitPropUI>(Midway),
        For<EquipSuitPropUI>(MaxedOut),
        CreateFeedingExample(Beginner),
        CreateFeedingExample(Midway, static window => window.Get<Button>("btn_select").OnSubmit()),
        CreateFeedingExample(MaxedOut),
        CreateConfirmationExample(Beginner, rarity: 1),
        CreateConfirmationExample(Beginner, rarity: 3),
        CreateConfirmationExample(MaxedOut, rarity: 2),
        For<EquipDecomposeUI>(Beginner),
        For<EquipDecomposeUI>(MaxedOut),
        For<EquipDecomposeUI>(Midway, then: static window => window.Get("TogGroup").GetComponentsInChildren<Toggle>()[2].IsOn = true),
        For<EquipBookUI>(Beginner),
        For<EquipBookUI>(MaxedOut, frames: 60),
        For<EquipBookUI>(MaxedOut, then: static window => window.Get<Toggle>("btn_suit").IsOn = true, frames: 60),
        CreateMergeSelectionExample(MaxedOut),
        CreateMergeResultExample(MaxedOut),
    ];

    /// <summary>
    /// Has the same name as its type, so that calls in this class which look static go to the
    /// single instance.
    /// </summary>
    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    // Three examples that show the effect of a press on the button: as it begins, at its brightest and as it fades.
    private static IEnumerable<WindowExample> CreatePressExamples<T>(int slot, Action given, string button) where T : BaseUI
    {
        // Adds the wait to each moment: the examples end after 46, 60 and 85 frames, which is 6,
        // 20 and 45 frames after the press is due.
        return new[] { 6, 20, 45 }.Select(frames => For<T>(Midway, [slot], given, Press, FramesToOpen + frames));

        void Press(T window) => window.Run(PressOnceOpen(window.Get<Button>(button)));
    }

    /// <summary>
    /// Each yield lets one frame pass, so the press comes after the window has had 40 frames to
    /// open.
    /// </summary>
    private static IEnumerator PressOnceOpen(Button button)
    {
        for (var i = 0; i < FramesToOpen; i++)
            yield return null;
        button.OnSubmit();
    }

    // Puts the slot three levels below its next breakthrough, the step that costs seals, and gives the player enough for the levels until then.
    private static void PrepareLevelUp()
    {
        // The level is that of the gun's slot, whichever slot the example shows.
        // PrepareBreakthrough uses 20 as the level of the breakthrough, hence 17.
        SetDataManager.Instance.SetData($"Slot_{GunSlot}", 17);
        UserItemControl.I.OnlyAddItem(Gold, 1_000_000);
        UserItemControl.I.OnlyAddItem(PartsItemId, 1_000);
    }

    private static void PrepareBreakthrough(int slot)
    {
        // Must run before the slot's level is set. For the gun, the 17 written here is then
        // replaced by 20; for the charm, the gun's slot stays at 17 and the charm's becomes 20.
        PrepareLevelUp();
        UserItemControl.I.OnlyAddItem(SealsItemId, 10);
        SetDataManager.Instance.SetData($"Slot_{slot}", 20);
    }

    /// <summary>
    /// The type of the then parameter tells the compiler which window For opens, even when the step
    /// is null.
    /// </summary>
    private static WindowExample CreateFeedingExample(SamplePlayer player, Action<EquipUpgradeUI>? then = null)
    {
        var arguments = new object?[] { null, GunSlot };
        return For(player, arguments, () => arguments[0] = GetOrEquipGun(), then);
    }

    private static WindowExample CreateConfirmationExample(SamplePlayer player, int rarity)
    {
        var arguments = new object?[] { null, static () => { }, rarity };
        return For<EquipUpgradeTipUI>(player, arguments, () =>
        {
            // Adds up to seven guns of a rarity below 4, so the list has something to show even
            // for a beginner.
            foreach (var row in EquipmentDictionary.GetParamList().FindAll(static row => row.part == GunSlot + 1 && row.Rare < 4).Take(7))
                EquipmentControl.AddEquipment(row.id);
            // Read after the loop, so that the list includes the guns just added.
            arguments[0] = EquipmentControl.GetSortedLstByPart(GunSlot + 1);
        });
    }

    private static WindowExample CreateMergeSelectionExample(SamplePlayer player)
    {
        var arguments = new object?[2];
        // Both arguments end up as the same gun: if the first call has to equip one, the second
        // finds it worn.
        return For<EquipMixUI>(player, arguments, () => (arguments[0], arguments[1]) = (GetOrEquipGun(), GetOrEquipGun()));
    }

    private static WindowExample CreateMergeResultExample(SamplePlayer player)
    {
        // The property is a made-up attack value; only the gun comes from the player's data.
        var arguments = new object?[] { null, 0, new EquipmentProperties(EquipmentEnum.Atk, 40, 1) };
        return For<EquipMixWinUI>(player, arguments, () => arguments[0] = GetOrEquipGun());
    }

    // Returns the gun that the player wears; a player without one gets one.
    private static EquipmentRunTimeData GetOrEquipGun()
    {
        if (EquipmentControl.CurrentEquipment[GunSlot] is { } worn)
            return worn;
        // Takes the first gun in the table and requires that there is one.
        EquipmentControl.AddEquipment(EquipmentDictionary.GetParamList().Find(static row => row.part == GunSlot + 1)!.id);
        // The piece just added is expected to be the last in the collection.
        EquipmentControl.WearEquipment(EquipmentControl.GetAllEquipment().Values.Last());
        // Reads the slot again instead of returning the added piece, so callers get what is really
        // worn.
        return EquipmentControl.CurrentEquipment[GunSlot]!;
    }
}
