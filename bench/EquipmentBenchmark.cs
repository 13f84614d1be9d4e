using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>Measures the equipment screen with 500 pieces in the bag.</summary>
internal static class EquipmentBenchmark
{
    private const int EquipmentCount = 500;
    private const int FramesUntilIdle = 240;

    /// <summary>Lets the player wear two guns in turn. The home screen is open behind the equipment, and updates its badges each time.</summary>
    public static Action PrepareGunSwap()
    {
        var game = StartGameWithFullBag();
        var screen = OpenEquipmentWindow(game);
        var guns = EquipmentControl.I.GetSortedLstByPart(1);
        var (one, other) = (guns[0], guns[1]);
        return () =>
        {
            screen.SwitchOrWearEquip(one.isEquip ? other : one);
            game.RunIdleFrames(1);
        };
    }

    /// <summary>Scrolls the bag in an empty scene, so that nothing else takes time.</summary>
    public static Action PrepareScrolling()
    {
        var game = StartGameWithFullBag();
        Runtime.Current.Scenes.OpenEmptyScene("Empty");
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        var bag = OpenEquipmentWindow(game).Get<LoopListView>("SlotScrollView");
        var cells = bag.Content.ChildCount;
        var row = 0;
        var step = 1;
        return () =>
        {
            row += step;
            bag.SetIndex(row);
            if (row <= 0)
                step = 1;
            else if (row >= EquipmentCount / bag.ColumnCount - 1)
                step = -1;
            game.RunIdleFrames(1);
            if (bag.Content.ChildCount != cells)
                throw new InvalidOperationException("The bag made another cell while it scrolled.");
        };
    }

    private static HeadlessGame StartGameWithFullBag()
    {
        var game = new HeadlessGame();
        SamplePlayer.Midway.LoadAndDisableSaving();
        var rows = EquipmentDictionary.GetParamList();
        for (var i = 0; EquipmentControl.I.GetSortedLstByPart(0).Count < EquipmentCount; i++)
            EquipmentControl.I.AddEquipment(rows[i % rows.Count].id);
        return game;
    }

    private static EquipmentUI OpenEquipmentWindow(HeadlessGame game)
    {
        var screen = FerroxEntry.GetModule<UIModule>().Show<EquipmentUI>()!;
        game.RunIdleFrames(FramesUntilIdle);
        return screen;
    }
}
