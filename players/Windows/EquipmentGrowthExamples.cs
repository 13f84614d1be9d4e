using System.Collections;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class EquipmentGrowthExamples : WindowExamples
{
    private const int Gun = 0;
    private const int Charm = 7;
    private const int FramesToOpen = 40;
    private const int Parts = 2003;
    private const int Seals = 2004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<EquipmentUI>(Midway, [true], Pay, frames: 60),
        For<EquipmentUI>(Owner, then: static window => window.Get<Button>("btn_decompose").OnSubmit(), frames: 60),
        For<EquipUpLevelUI>(New, [Gun]),
        .. CreatePressExamples<EquipUpLevelUI>(Gun, Pay, "btn_upLevel"),
        For<EquipUpLevelUI>(Owner, [Charm]),
        For<EquipUpStepUI>(New, [Gun], static () => PrepareStepUp(Gun)),
        .. CreatePressExamples<EquipUpStepUI>(Charm, static () => PrepareStepUp(Charm), "btn_upStep"),
        For<EarlyUnLockTipUI>(New, [5]),
        For<EquipSuitPropUI>(Midway),
        For<EquipSuitPropUI>(Owner),
        CreateFeedingExample(New),
        CreateFeedingExample(Midway, static window => window.Get<Button>("btn_select").OnSubmit()),
        CreateFeedingExample(Owner),
        CreateConfirmationExample(New, rarity: 1),
        CreateConfirmationExample(New, rarity: 3),
        CreateConfirmationExample(Owner, rarity: 2),
        For<EquipDecomposeUI>(New),
        For<EquipDecomposeUI>(Owner),
        For<EquipDecomposeUI>(Midway, then: static window => window.Get("TogGroup").GetComponentsInChildren<Toggle>()[2].IsOn = true),
        For<EquipBookUI>(New),
        For<EquipBookUI>(Owner, frames: 60),
        For<EquipBookUI>(Owner, then: static window => window.Get<Toggle>("btn_suit").IsOn = true, frames: 60),
        CreateMergeSelectionExample(Owner),
        CreateMergeResultExample(Owner),
    ];

    private static EquipmentControl Equipment => EquipmentControl.I;

    // Three examples that show the effect of a press on the button: as it begins, at its brightest and as it fades.
    private static IEnumerable<WindowExample> CreatePressExamples<T>(int slot, Action given, string button) where T : BaseUI
    {
        return new[] { 6, 20, 45 }.Select(frames => For<T>(Midway, [slot], given, Press, FramesToOpen + frames));

        void Press(T window) => window.Run(PressOnceOpen(window.Get<Button>(button)));
    }

    private static IEnumerator PressOnceOpen(Button button)
    {
        for (var i = 0; i < FramesToOpen; i++)
            yield return null;
        button.OnSubmit();
    }

    // Puts the slot three levels below its next breakthrough, the step that costs seals, and gives the player enough for the levels until then.
    private static void Pay()
    {
        SetDataManager.Instance.SetData($"Slot_{Gun}", 17);
        UserItemControl.I.OnlyAddItem(Gold, 1_000_000);
        UserItemControl.I.OnlyAddItem(Parts, 1_000);
    }

    private static void PrepareStepUp(int slot)
    {
        Pay();
        UserItemControl.I.OnlyAddItem(Seals, 10);
        SetDataManager.Instance.SetData($"Slot_{slot}", 20);
    }

    private static WindowExample CreateFeedingExample(SamplePlayer player, Action<EquipUpgradeUI>? then = null)
    {
        var arguments = new object?[] { null, Gun };
        return For(player, arguments, () => arguments[0] = GetWornGun(), then);
    }

    private static WindowExample CreateConfirmationExample(SamplePlayer player, int rarity)
    {
        var arguments = new object?[] { null, static () => { }, rarity };
        return For<EquipUpgradeTipUI>(player, arguments, () =>
        {
            foreach (var row in EquipmentDictionary.GetParamList().FindAll(static row => row.part == Gun + 1 && row.Rare < 4).Take(7))
                Equipment.AddEquipment(row.id);
            arguments[0] = Equipment.GetSortedLstByPart(Gun + 1);
        });
    }

    private static WindowExample CreateMergeSelectionExample(SamplePlayer player)
    {
        var arguments = new object?[2];
        return For<EquipMixUI>(player, arguments, () => (arguments[0], arguments[1]) = (GetWornGun(), GetWornGun()));
    }

    private static WindowExample CreateMergeResultExample(SamplePlayer player)
    {
        var arguments = new object?[] { null, 0, new EquipmentProperties(EquipmentEnum.Atk, 40, 1) };
        return For<EquipMixWinUI>(player, arguments, () => arguments[0] = GetWornGun());
    }

    // Returns the gun that the player wears; a player without one gets one.
    private static EquipmentRunTimeData GetWornGun()
    {
        if (Equipment.CurrentEquipment[Gun] is { } worn)
            return worn;
        Equipment.AddEquipment(EquipmentDictionary.GetParamList().Find(static row => row.part == Gun + 1)!.id);
        Equipment.WearEquipment(Equipment.GetAllEquipment().Values.Last());
        return Equipment.CurrentEquipment[Gun]!;
    }
}
