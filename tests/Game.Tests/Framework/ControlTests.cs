/*
 * Checks the life of controls inside MineGameLogicModule: registration, InitCtrl, Update and
 * Shutdown. The controls write what happens to them into the shared recordedEvents list, and the
 * tests compare that list with the expected order. Init has to come first, and a control
 * registered after InitCtrl needs initialiseNow to be initialised.
 */
namespace Pavik.Game.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly MineGameLogicModule module = FerroxEntry.GetModule<MineGameLogicModule>();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, "first init, second init, late init, first 0.5, second 0.5, late 0.5, first dispose, second dispose, late dispose")]
    [InlineData(false, "late init, first 0.5, second 0.5, late 0.5, first dispose, second dispose, late dispose")]
    public void ControlsRunInTheOrderOfTheirRegistration(bool isFull, string expected)
    {
        var first = new Control("first", recordedEvents);
        module.Init([]);
        module.RegisterLogicCtr(first, initialiseNow: false);
        // The second registration of the same control is refused with a log line, and its
        // initialiseNow has no effect: with isFull false, "first init" never appears.
        module.RegisterLogicCtr(first, initialiseNow: true);
        module.RegisterLogicCtr(new Control("second", recordedEvents), initialiseNow: false);
        Assert.Contains("逻辑控制类[Control]已经被注册", game.LogLines);
        // Only a full InitCtrl initialises the controls registered so far. Updates and disposal
        // reach them in both cases.
        module.InitCtrl(isFull);
        module.RegisterLogicCtr(new Control("late", recordedEvents), initialiseNow: true);
        module.Update(0.5f, 1);
        module.Shutdown();
        Assert.Equal(expected, string.Join(", ", recordedEvents));
    }

    [Fact]
    public void AFailingControlDoesNotStopTheOthers()
    {
        module.Init([]);
        // OnInit throws here and again in InitCtrl, which explains the error marked "2 times by
        // now".
        module.RegisterLogicCtr(new FaultyControl(), initialiseNow: true);
        module.RegisterLogicCtr(new Control("second", recordedEvents), initialiseNow: false);
        module.InitCtrl(isFull: true);
        module.Update(0.5f, 1);
        module.Shutdown();
        Assert.Equal(["second init", "second 0.5", "second dispose"], recordedEvents);
        // Only the text before the first colon is compared, without the class name, so the wording
        // of the exception doesn't matter.
        Assert.Equal(
            ["OnInit", "OnInit, 2 times by now", "Updata", "OnDispose"],
            game.Errors.Select(static line => line.Split(':')[0].Replace("FaultyControl.", "")));
    }

    private sealed class FaultyControl : IControl
    {
        public bool ActiveUpdate { get; set; }

        public void OnInit() => throw new InvalidOperationException();

        public void Updata(float elapsed, float realElapsed) => throw new InvalidOperationException();

        public void OnDispose() => throw new InvalidOperationException();
    }

    private sealed class Control(string name, List<string> told) : IControl
    {
        /// <summary>
        /// The tests never set this, yet they expect Updata to be called.
        /// </summary>
        public bool ActiveUpdate { get; set; }

        public void OnInit() => told.Add(name + " init");

        public void Updata(float elapsed, float realElapsed) => told.Add($"{name} {elapsed}");

        public void OnDispose() => told.Add(name + " dispose");
    }
}
