/*
 * Checks how RedDotModule finds trigger classes by attribute and tells red dot items whether to
 * show. The module is pointed at this assembly and at the game name "ours", then started, after
 * which an item in the scene records the states it receives. The static isDue decides what the
 * trigger of type 5 answers.
 */
using Ferrox.RedDot;

namespace Pavik.Game.Tests;

public sealed class RedDotTests : IDisposable
{
    private static bool isDue;

    private readonly GameRun game = new();
    private readonly RedDotModule module = FerroxEntry.GetModule<RedDotModule>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARedDotIsShownWhileAnyOfItsTypesIsDue()
    {
        isDue = true;
        AppSetting.MineGameName = "ours";
        Utility.AssemblyUtility.GameModuleName = typeof(RedDotTests).Assembly.GetName().Name!;
        FerroxEntry.Initialize(module, null);
        module.Start();
        // Two triggers claim type 5, which is logged once. The states recorded below follow isDue,
        // so WhenDueTrigger is the one in use.
        Assert.Single(game.LogLines, line => line.Contains("【5】"));

        var item = new SceneObject("mail").AddComponent<Item>();
        game.RunFrames();
        module.NotifyAll(3, null);
        // The item has types 3 and 5, so this call adds no state. The call for 3 gives true
        // because 5 is due.
        module.NotifyAll(7, null);
        Assert.Equal([true], item.RecordedStates);
        isDue = false;
        module.NotifyAll(3, null);
        item.CheckRedDot();
        Assert.Equal([true, false, false], item.RecordedStates);

        // Due again, so a destroyed item that still listened would record a fourth state.
        isDue = true;
        item.SceneObject.Destroy();
        module.NotifyAll(3, null);
        Assert.Equal(3, item.RecordedStates.Count);
    }

    [RedDotTrigger("ours", 3)]
    public sealed class NeverDueTrigger : RedDotTriggerBase;

    [RedDotTrigger("ours", 5)]
    public sealed class ReplacedTrigger : RedDotTriggerBase;

    [RedDotTrigger("ours", 5)]
    public sealed class WhenDueTrigger : RedDotTriggerBase
    {
        public override bool ShowRedDot(RedDotArgsBase? args) => isDue;
    }

    /// <summary>
    /// Shares type 3 with the item, so the exception would surface if triggers of another game were
    /// asked.
    /// </summary>
    [RedDotTrigger("theirs", 3)]
    public sealed class OtherGameTrigger : RedDotTriggerBase
    {
        public override bool ShowRedDot(RedDotArgsBase? args) => throw new InvalidOperationException();
    }

    public sealed class Item : RedDotItemBase
    {
        public readonly List<bool> RecordedStates = [];

        protected override void SaveRedDotTyoes() => redDotTypes = [3, 5];

        protected override void RefreshRedDot(bool shown) => RecordedStates.Add(shown);
    }
}
